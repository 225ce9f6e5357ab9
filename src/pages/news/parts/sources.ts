/*
 * Gives channels and domains one common shape, so that a screen can handle either kind through the
 * same calls. `load` turns the server's rows into `Source` records, `counts` fetches the follower
 * numbers separately, and `followers` finds the number of one source in them. `follow` only tells
 * the server and leaves the given source as it is.
 */
import { fileAddress } from '@/components/frame/fileAddress'
import type { RouteName } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import { useSession } from '@/core/session'
import { $localStorage, StorageKeys } from '@/core/storage'
import { isYes, sameId } from '@/core/values'

/** Somebody who publishes articles and can be followed. */
export interface Source { id: string, name: string, picture: string, followed: boolean }

interface SourceKind {
  title: string
  /** The screen with a source's articles. */
  articles: RouteName
  load(): Promise<ApiResponse<Source[]>>
  counts(): Promise<ApiResponse>
  /** What the loaded counts say about a source. */
  followers(source: Source, counts: any[]): number | undefined
  follow(source: Source, on: boolean): Promise<ApiResponse>
}

/**
 * Read at each call, so a request carries the user of that moment; undefined while there is none.
 */
const userId = () => useSession().user?.id

interface Platform { id: string, channelName: string, pic?: string, beyond: string }

/** The channels that departments run. */
const platforms: SourceKind = {
  title: '泊岚桥联盟',
  articles: 'newsChannel',
  async load() {
    const reply = await fetchService.currentDeptUserPage<Platform[]>({ id: userId(), publicWay: '1', page: 1, limit: 100 })
    const sources = (reply.data ?? []).map(({ id, channelName, pic, beyond }) =>
      ({ id, name: channelName, picture: fileAddress(pic), followed: isYes(beyond) }))
    // Only `data` is replaced, so the code of a failed reply still reaches the caller, with an
    // empty list.
    return { ...reply, data: sources }
  },
  counts: fetchService.currentDeptUserNum,
  // Undefined if no count belongs to the channel, whereas a domain then has 0.
  followers: ({ id }, counts) => counts.find(({ groupId }) => sameId(groupId, id))?.total,
  follow: ({ id }, on) => fetchService[on ? 'addUserChannelDeptOne' : 'userChannelDeptOne'](id),
}

interface Domain { id: string, name: string, imgUrl?: string, sort: number }

/** The fields of party work, the followed ones first. */
const domains: SourceKind = {
  title: '领域党建',
  articles: 'newsDomainChannel',
  async load() {
    const [reply, mine] = await Promise.all([
      fetchService.currentDeptDomainPage<Domain[]>({ name: '', page: 1, limit: 100 }),
      fetchService.currentUserDomainPage<string[]>(userId()),
    ])
    // Both replies are needed to tell what is followed. If either fails, its code is returned with
    // an empty list, and the stored list stays untouched.
    const failed = [reply, mine].find(({ code }) => code !== 0)
    if (failed)
      return { ...failed, data: [] }
    // Followed domains come first, and within each group `sort` decides: with sorts 1, 2, 3 and
    // only the third followed, the order is 3, 1, 2.
    const rows = (reply.data ?? [])
      .map(domain => ({ ...domain, beyond: mine.data?.includes(domain.name) ? '1' : '0' }))
      .sort((a, b) => Number(b.beyond) - Number(a.beyond) || a.sort - b.sort)
    $localStorage.set(StorageKeys.HOME_PARTY_DOMAIN_LIST, rows)
    return { ...reply, data: rows.map(({ id, name, imgUrl, beyond }) => ({ id, name, picture: imgUrl ?? '', followed: beyond === '1' })) }
  },
  counts: fetchService.getDomainSubscribeCount,
  // Domains are matched by name here and in `load`, not by id, so the names must agree exactly.
  followers: ({ name }, counts) => counts.find(({ lydjName }) => lydjName === name)?.count ?? 0,
  follow: ({ name }, on) => fetchService[on ? 'domainSubscribe' : 'domainCancelSubscribe']({ lydjName: name, userId: userId() }),
}

export const sourceKinds = { otherPlatform: platforms, domainPlatform: domains }

const categories: Record<string, string> = {
  农村: '农村',
  城市: '城市社区',
  机关: '机关',
  学校: '学校',
  国企: '国有企业',
  非公: '非公',
  党员: '党员队伍建设',
  其他: '其他',
}
/** How the article service names a domain. */
export const categoryOf = (domain: string) => categories[domain] ?? ''
