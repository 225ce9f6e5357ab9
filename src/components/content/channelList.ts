import type { PagedList, PagedListOptions } from '@/components/lists/pagedList'
import { usePagedList } from '@/components/lists/pagedList'
import { fetchService } from '@/core/service'
import type { Placed } from './channelRows'
import { channelRows, excludedIds } from './channelRows'

type Options = NonNullable<Parameters<typeof channelRows>[0]> & Partial<PagedListOptions<Placed>>

/** The content of a channel. Where some is pinned, the server leaves out of a page what already stands above it. */
export function useChannelList(request: object, { pinnedFrom, recommendLimit, keepAlbum, ...options }: Options = {}) {
  const list: PagedList<Placed> = usePagedList({
    load: pageNo => fetchService[recommendLimit ? 'recommendPage' : 'specialList']({
      pageNo,
      pageSize: 10,
      ...pinnedFrom && { summary: '', title: '', excludeIds: excludedIds(list.rows.value) },
      ...request,
    }),
    ...channelRows({ pinnedFrom, recommendLimit, keepAlbum }),
    fail: 'alert',
    ...options,
  })
  return list
}
