import { openArticle, openMedia, openVideoPopup } from '@/components/content/open'
import type { ContentRecord } from '@/components/content/records'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'

/** A content that the user has read or kept. */
export interface Entry extends ContentRecord {
  contentId: string
  /** 0 article, 1 video, 2 audio, 3 short video. */
  newsType: number
}

interface EntryList {
  title: string
  load(query: { pageNo: string, pageSize: string }): Promise<ApiResponse<Entry[]>>
  openArticle(content: ContentRecord): void
  /** What the list knows no kind of is an article. */
  mixed?: boolean
  /** Deletes entries, by their content's id. */
  remove?(ids: string[]): Promise<ApiResponse>
}

export const entryLists: Record<'browseHistory' | 'myCollection', EntryList> = {
  browseHistory: {
    title: '浏览历史',
    load: query => fetchService.browseHistoryPage(query),
    openArticle: content => openArticle(content, { params: { channelName: '浏览历史' } }),
  },
  myCollection: {
    title: '我的收藏',
    load: query => fetchService.myCollectionPage(query),
    openArticle: content => openArticle(content, { route: 'myCollectionDetail' }),
    mixed: true,
    remove: ids => fetchService.deleteMultiple({ ids }),
  },
}

export function openEntry(entry: Entry, list: EntryList) {
  const kind = Number(entry.newsType)
  // Its time is that of the reading, not of the content.
  const content = { ...entry, id: entry.contentId, createTime: undefined }
  if (kind === 1 || kind === 2)
    openMedia(content, kind === 1)
  else if (kind === 3)
    openVideoPopup(content)
  else if (kind === 0 || list.mixed)
    list.openArticle(content)
}
