import type { PagedListOptions } from '@/components/lists/pagedList'
import { usePagedList } from '@/components/lists/pagedList'
import { fetchService } from '@/core/service'
import type { Placed } from './channelRows'
import { channelRows, excludedIds } from './channelRows'

type Options = NonNullable<Parameters<typeof channelRows>[0]> & Partial<PagedListOptions<Placed>> & {
  /** On a screen of its own it ends with its articles, and shows nothing that the server recommends. */
  album?: boolean
}

/** The content of a channel. Where some is pinned, the server leaves out of a page what it has given already. */
export function useChannelList(request: object, { album, pinnedFrom = album ? 'top' : undefined, recommendLimit, keepAlbum, ...options }: Options = {}) {
  let unseen: string[] = []
  return usePagedList<Placed>({
    load(pageNo, before) {
      if (pageNo === 1)
        unseen = []
      return fetchService[recommendLimit ? 'recommendPage' : 'specialList']({
        pageNo,
        pageSize: 10,
        ...pinnedFrom && { summary: '', title: '', excludeIds: [...excludedIds(before), ...unseen] },
        ...request,
      })
    },
    ...channelRows({ pinnedFrom, recommendLimit, keepAlbum }),
    ...album && {
      isEnd: ({ data }) => !data?.page?.length,
      skip: ({ place, id }) => place === 'recommended' && unseen.push(id) > 0,
    },
    fail: 'alert',
    ...options,
  })
}
