import type { PagedListOptions } from '@/components/lists/pagedList'
import { isYes } from '@/core/values'
import type { ContentRecord } from './records'

export type Placed = ContentRecord & { place: 'pinned' | 'recommended' | 'plain' }

const places = ['pinned', 'recommended', 'plain'] as const
const at = (place: Placed['place'], items: ContentRecord[]) => items.map((item): Placed => ({ ...item, place }))

/**
 * How a channel's reply becomes rows: pinned, recommended, then albums and articles. Without `pinnedFrom` there are
 * only these, in the server's order. `recommendLimit` is for the recommendation channel, whose pages overlap.
 */
export function channelRows({ pinnedFrom, recommendLimit, keepAlbum = () => true }: {
  pinnedFrom?: 'isTop' | 'top'
  recommendLimit?: number
  keepAlbum?: (album: ContentRecord) => boolean
} = {}): Required<Pick<PagedListOptions<Placed>, 'rows' | 'isEnd' | 'merge'>> {
  const once = (rows: Placed[]) => {
    const seen = new Set<string>()
    let recommended = 0
    return rows.filter((row) => {
      const key = row.place + row.id
      return !seen.has(key) && seen.add(key) && (row.place !== 'recommended' || ++recommended <= recommendLimit!)
    })
  }
  return {
    rows({ data }) {
      const list = (name: string): any[] => data?.[name] ?? []
      const albums = recommendLimit ? [] : list('album').map(entry => ({ ...entry, title: entry.channelName, listPic: entry.pic, zhuanji: 1 }))
      const isPinned = (item: ContentRecord) => pinnedFrom === 'isTop' && isYes(item.isTop)
      return [
        ...at('pinned', pinnedFrom === 'top' ? list('top') : list('page').filter(isPinned)),
        ...at('recommended', pinnedFrom ? list('recommend') : []),
        ...at('plain', [...albums.filter(keepAlbum), ...list('page').filter(item => !isPinned(item))]),
      ]
    },
    isEnd: ({ data }) => recommendLimit === undefined && !data?.album?.length && !data?.page?.length,
    merge(old, fresh) {
      const rows = places.flatMap(place => [...old, ...fresh].filter(row => row.place === place))
      return recommendLimit === undefined ? rows : once(rows)
    },
  }
}

/** What the next request leaves out, since it is shown already. */
export const excludedIds = (rows: Placed[]) => rows.filter(row => row.place !== 'plain').map(row => row.id)
