import { toOpen } from '@/components/ask/opening'
import { openAlbum, openArticle, openMedia } from '@/components/content/open'
import { openOutside } from '@/core/links'
import { tip } from '@/core/messages'
import { push } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'
import { background, fetchService } from '@/core/service'
import { settings } from '@/core/settings'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

interface Detail { newsContent: { id: string, channelId?: string } }

export interface BannerItem {
  title: string
  titlePic?: string
  titlePicUrl?: string
  /** A content's id, the beginning of one of our screens' addresses, or a page outside. */
  url: string
  /** "0": an article of the app. */
  sfwblj?: Id
  channelId?: string
  /** What a tap must know of the article, once it is here. */
  async_data?: Detail | null
}

/** What happened on this day: the same address shows another article every day. */
export const isHistory = ({ url }: BannerItem) => /\/cms\/news\/content\/history/i.test(url)

const isArticle = ({ url }: BannerItem) => !/http|longVideoList|videoDetail|^inside\/|themeActivity/.test(url)

/** Of an article a tap needs this alone, and forty whole ones would fill the phone's storage. */
function detailOf({ code, data }: ApiResponse<Detail>): Detail | null {
  if (code !== 0 || !data?.newsContent)
    return null
  const { id, channelId } = data.newsContent
  return { newsContent: { id, channelId } }
}

/** Loads what a tap will need; true when there is something new to store. */
export async function prepare(item: BannerItem) {
  if (!isArticle(item) || item.async_data)
    return false
  item.async_data = detailOf(await background.contentPageDetail(item.url))
  return !!item.async_data
}

export async function openBanner(item: BannerItem) {
  const { url, title } = item
  if (isArticle(item) || isHistory(item))
    await openDetail(item)
  else if (url.includes('http'))
    openOutside(url, { frameTitle: title })
  else if (url.includes('longVideoList'))
    push(url)
  else if (url.includes('videoDetail'))
    await openVideo(url)
  else if (url.startsWith('inside/'))
    openAlbum(url.slice('inside/'.length), '政策解读')
  else
    push({ name: 'themeActivity', query: { index: 0 } })
}

async function openDetail(item: BannerItem) {
  const { title, url, sfwblj, channelId } = item
  const ask = isArticle(item) ? fetchService.contentPageDetail : fetchService.todayPageDetail
  const reply = item.async_data ? undefined : await toOpen(() => ask(url))
  const detail = item.async_data ?? (reply && detailOf(reply))
  if (detail === null)
    tip('请重试')
  if (!detail)
    return
  if (isArticle(item))
    item.async_data = detail
  const { newsContent } = detail
  if (settings.todayChannel && newsContent.channelId === settings.todayChannel)
    push({ name: 'todayDetail', query: { channelId, channelName: '党史上的今天' } })
  else if (sameId(sfwblj, 0))
    openArticle({ id: newsContent.id, title, channelId }, { params: { channelId, title: '首页' } })
  else
    openOutside(url, { frameTitle: title })
}

/** "…videoDetail?id=…&isVideo=true": the last value tells a video from an audio. */
async function openVideo(url: string) {
  const id = /id=([^&]*)/.exec(url)?.[1] ?? ''
  const reply = await toOpen(() => fetchService.contentPageDetail(id))
  if (reply?.code === 0 && reply.data?.newsContent)
    openMedia(reply.data.newsContent, url.endsWith('=true'), [])
}
