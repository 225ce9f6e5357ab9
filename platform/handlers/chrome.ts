import type { Values } from '../data'
import { day, refuse, reply, visit } from '../data'
import { contents, sampleAddress, todayChannel } from '../contents'
import type { User } from '../people'

// The banners of the home screen: one for each thing that a banner can point at

const article = (channelId: string) => contents.all(row => row.channelId === channelId)[0].id

export const bannerQuery = () => [
  { title: '市委召开常委会会议 研究部署基层党建重点任务', url: article('2'), sfwblj: '0', channelId: '2' },
  { title: '党史上的今天', url: `${visit().origin}/platform/cms/news/content/history/${day()}`, channelId: todayChannel },
  { title: '微视频｜支部的一天', url: `/videoDetail?id=${article('video')}&isVideo=true` },
  { title: '政策解读：组织生活怎么开', url: 'inside/silent', titlePic: 'banner-silent' },
  { title: '有声党史第一集：星火', url: `/videoDetail?id=${article('audio')}&isVideo=false` },
  { title: '主题活动：把支部建在网格上', url: '/themeActivity', titlePic: 'banner-activity' },
  { title: '岚桥视听 党建视频全集', url: '/longVideoList?id=video&pageTitle=党建视频&videoType=1' },
  { title: '岚桥红色地图上线了，名字长到一行放不下的专题页面在这里打开', url: `${visit().origin}/platform/map.html?from=banner`, sfwblj: '1' },
  { title: '这篇文章已经下架', url: 'gone', sfwblj: '0' },
].map(({ titlePic = '', ...banner }, nr) => {
  const picture = titlePic || `banner-${nr}`
  return { ...banner, titlePic: picture, titlePicUrl: nr % 3 === 2 ? sampleAddress(`${picture}.jpg`) : '' }
})

// The tab bar

/** Guests are no members. */
export const partyPrem = (_: Values, user: User) => user.party ? null : refuse('没有党务权限')

/** Nobody's: the card would open over whatever is being tried, and all members here joined on the same day. */
export const birthday = () => ({ todayIsBirthDay: '0', url: '' })

// Scanned codes

export const submitQrCodeKey = ({ qrCodeKey, token }: Values) =>
  qrCodeKey && token ? reply({ message: '登录成功' }) : refuse('二维码已失效')

// Small dialogs

/** Bulletins come out twelve times a year, this year's until this month. */
export function groupInfoYear({ id: year, type }: Values) {
  const [thisYear, month] = day().split('-').map(Number)
  const count = Number(year) < thisYear ? 12 : Number(year) === thisYear ? month : 0
  return Array.from({ length: count }, (_, nr) => ({ number: nr + 1, numberStr: String(nr + 1), groupId: `${year}-${type}-${nr + 1}` }))
}
