import { showFailure } from '@/components/ask/failure'
import { toOpen } from '@/components/ask/opening'
import { shareTypes } from '@/components/comments/shareLinks'
import { $createVideoPlayerComponent } from '@/components/media/dialogs'
import { openOutside, withToken } from '@/core/links'
import { tip } from '@/core/messages'
import { callNative } from '@/core/native'
import type { RouteName } from '@/core/navigation'
import { push } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import { useSession } from '@/core/session'
import { handOver } from '@/core/store'
import type { Id } from '@/core/values'
import { isYes } from '@/core/values'
import type { ContentDetail, ContentRecord } from './records'

type Values = Record<string, unknown>

/** Opens an article, by default with the common detail screen. */
export function openArticle(item: ContentRecord, { route = 'mistbridgeNewsDetail', query, params }: { route?: RouteName, query?: Values, params?: Values } = {}) {
  handOver('newsDetail').put(item)
  push({ name: route, params: { id: item.id, ...params }, query })
}

/** Opens an album, or any other channel, as a list. */
export const openAlbum = (id: string, channelName: string, route: RouteName = 'mistbridgeHeadlineList') =>
  push({ name: route, query: { id, channelName } })

/** Opens a video or an audio. With an album, its entries play on one after the other. */
export function openMedia(item: ContentRecord, isVideo: boolean, album?: ContentRecord[], { query, params }: { query?: Values, params?: Values } = {}) {
  handOver('newsDetail').put(item)
  push({ name: 'videoDetail', query: { id: item.id, ...album && { zhuanji: 1 }, ...query }, params: { isVideo, album, ...params } })
}

/**
 * An item with its files and what the user did with it; without data when the item itself can't be had. What is known of
 * it already stands in for a refused one.
 */
export async function askDetail(id: string, client = fetchService, known?: ContentRecord): Promise<ApiResponse<ContentDetail | null>> {
  const replies = await Promise.all([
    client.contentDetailNew(id),
    client.newsFiles(id),
    client.contentGetSfdz(id),
    client.contentGetSfsc(id),
  ])
  // A film without its file never plays, and what the user likes would look new to them.
  const lost = replies.find(reply => reply.lost)
  if (lost)
    return { ...lost, data: null }
  const [detail, files, liked, collected] = replies
  const newsContent = (detail.code === 0 && detail.data?.newsContent) || known
  if (!newsContent)
    return { ...detail, data: null }
  return {
    ...detail,
    data: {
      ...detail.data,
      newsContent,
      files: files.code === 0 ? files.data ?? [] : [],
      upOrDown: liked.code === 0 && isYes(liked.data),
      collected: collected.code === 0 && isYes(collected.data),
    },
  }
}

/** Plays a short video over the screen that lists it. */
export async function openVideoPopup(item: ContentRecord) {
  const reply = await toOpen(() => askDetail(item.id, fetchService, item))
  if (reply?.data?.files?.length)
    $createVideoPlayerComponent({ content: reply.data, item })
  else if (reply && !reply.lost)
    tip('播放出错啦！')
}

/** Follows a link that the server has set: one of ours behind its mark, or a bare address. */
export function openLink(link = '', options: { frameTitle?: string, token?: false } = {}) {
  if (!link)
    return console.info('没有配置链接')
  const [, mark, rest] = /^(outlink|inlink|browerLink)\|(.*)/.exec(link) ?? []
  if (mark === 'inlink')
    push(rest.startsWith('/') ? rest : { name: rest as RouteName })
  else if (mark === 'browerLink' && withToken(rest))
    callNative('browerOpenUrl', withToken(rest))
  else if (mark === 'outlink' || link.includes('http'))
    openOutside(rest ?? link, options)
  else if (link.includes('inside'))
    push({ name: 'mistbridgeNewsDetail', params: { id: link.slice(link.lastIndexOf('/') + 1) } })
}

/** A content item as somebody noted it: on a post of the circle, or as the link of a branch's material. */
export interface Reference { source?: Id, newsType?: Id, id?: string, link?: string }

const byNewsType: Record<Id, 'video' | 'audio' | undefined> = { 1: 'video', 2: 'audio' }

/** The record that a tap is to open. Where there is none, the user is told. */
async function recordToOpen(ask: () => Promise<ApiResponse>) {
  const reply = await toOpen(ask)
  if (reply && reply.code !== 0)
    showFailure(reply)
  else if (reply && !reply.data)
    tip('暂无数据')
  return reply?.code === 0 ? reply.data : undefined
}

/** Opens it. Behind a link stands the item alone, without comments and counts. */
export async function openReference({ source = '', newsType, id = '', link }: Reference) {
  if (link) {
    const [, field, code] = /(source|newsType)=(\w+)$/.exec(link) ?? []
    source = field === 'source' ? code : ''
    newsType = field === 'newsType' ? code : undefined
    id = /(?:[?&]id=|Detail\/|^)([^/?&]+)/.exec(link)?.[1] ?? ''
  }
  const params = link ? { title: '学习资料', isComment: false, isUpsComponent: false, allowProhibit: false } : {}
  const kind = (newsType === undefined ? shareTypes[source]?.kind : byNewsType[newsType]) ?? 'article'

  if (kind === 'bulletin')
    return void push({ name: 'groupInfoDetail', query: { id }, params })
  if (kind === 'album' || kind === 'branch')
    return link ? openBranchRecord(id, kind, String(source)) : openSharedRecord(id, kind)
  if (link && kind === 'article')
    return void push({ name: 'mistbridgeNewsDetail', params: { id, ...params } })

  const data = await recordToOpen(() => fetchService.contentPageDetail(id))
  if (!data)
    return
  const query = link ? {} : { id, channelName: '岚友圈分享' }
  // Some videos are shared as news; they have hardly any text.
  if (!link && data.newsContentExt?.contents?.length > 100)
    openArticle(data.newsContent, { query })
  else
    openMedia(data.newsContent, kind !== 'audio', undefined, { query, params })
}

const openBranchRecord = (id: string, kind: string, index: string) => void push(kind === 'album'
  ? { name: 'albumsDetail', query: { id, index: -1 } }
  : `/branchMemorabiliaDetail/${id}/${index === '4' ? -1 : index}`)

async function openSharedRecord(spaceId: string, kind: string) {
  const loginId = useSession().user?.id
  const record = await recordToOpen(() => fetchService.spaceInfoDetail({ loginId, spaceId }))
  if (!record)
    return
  const { id, externalUrl } = record
  if (kind === 'album' || !externalUrl)
    return openBranchRecord(id, kind, '-1')
  openOutside(externalUrl, { token: false })
  const read = await fetchService.saveSpaceInfoRead({ loginId, spaceId: id })
  if (read.code !== 0)
    showFailure(read)
}
