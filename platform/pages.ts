import { scene } from './pictures'

const titles: Record<string, string> = {
  news: '分享的文章',
  video: '分享的视频',
  audio: '分享的音频',
  group: '分享的组工信息',
  brc: '泊人才',
  bms: '泊民生',
  redLanping: '红色澜坪',
  distanceLearning: '远程教育',
  chat: '司机党员群聊',
  monthCalendar: '我的答题日历',
  paper: '澜坪日报电子版',
  exhibition: '网上红色展馆',
}

const text = (value: string) => value.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`)

/** From a chat of drivers, its members reach the meetings of their branch. */
const meetingsLink = (token: string) =>
  `<p><a href="/?#/driverShyk?isOwner=1&amp;access_token=${encodeURIComponent(token)}">群内“三会一课”</a>`

/** A page outside the app: what it was called with is what it shows. The session token is named, not shown. */
export function pageAt({ pathname, searchParams }: URL) {
  const name = /([^/]*)\.html$/.exec(pathname)![1]
  const rows = [...searchParams].map(([key, value]) => `<dt>${text(key)}<dd>${/token/i.test(key) ? '（已带登录凭证）' : text(value)}`)
  return `<!doctype html><html lang="zh-CN"><meta charset="UTF-8"><meta name="viewport" content="width=device-width">
<title>${titles[name] ?? '应用外的页面'}</title>
<style>body{margin:0;font:16px/1.6 sans-serif;color:#333}svg{display:block;width:100%;height:auto}main{padding:20px}h1{font-size:20px;margin:0 0 12px}dt{color:#999;font-size:13px}dd{margin:0 0 8px;word-break:break-all}</style>
${scene(name.length)}<main><h1>${titles[name] ?? '应用外的页面'}</h1><dl>${rows.join('')}</dl>${name === 'chat' ? meetingsLink(searchParams.get('token') ?? '') : ''}</main>`
}
