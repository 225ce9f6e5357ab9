/*
 * Answers requests about channels, article lists, single articles, reading history and followed
 * authors. Channel lists start from `search`, are cut by `pageOf` and shaped by `listed`, while
 * article requests go through `detailOf`. Visits and follows are kept in record stores here and
 * hold ids, so titles, pictures and names are looked up afresh when a list is asked for. The
 * requesting user arrives as a second argument where a handler needs one.
 */
import type { Content } from '../contents'
import { channels, contents, detailOf, listed, pageOfContents, podcastChannel, search, todayChannel } from '../contents'
import type { Values } from '../data'
import { idsOf, now, pageOf, records, refuse } from '../data'
import type { User } from '../people'
import { people } from '../people'
import { marks } from './comments'

// Channels and their lists

const albumRow = ({ id, channelName, pic, picOssUrl }: Values) => ({ id, channelName, pic, picOssUrl })
/** Some cards stand in two channels. */
const inside = (id: string) => channels.all(({ parentId }) => parentId.split(' ').includes(id))

export const channel = ({ id }: Values) => channels.get(id)
export const currentChannel = ({ id }: Values) => inside(id).map(({ id, channelName }) => ({ id, channelName }))

/**
 * A channel marked broken is refused before the search runs. A channel id that is not found passes
 * this check and goes on to `search`.
 */
function rowsOf(query: Values) {
  if (channels.find(query.channelId)?.broken)
    refuse('该栏目正在维护，请稍后再试')
  return search(query).map(listed)
}

export function contentPage(query: Values) {
  const rows = rowsOf(query)
  // The total counts the rows before paging, so it stays the same from page to page.
  return { page: pageOf(rows, query), total: rows.length }
}

/** Tabs find their pinned items in the first page, albums beside it. */
export function specialList(query: Values) {
  // `pageNo` may arrive as text, hence the conversion. Without one the result is NaN, which counts
  // as a later page: no pinned items and no albums.
  const isFirst = Number(query.pageNo) === 1
  // The pattern must match the whole `parentId`, so a channel standing in two places, such as "1
  // theme", is not treated as a tab.
  const isTab = channels.find(query.channelId)?.parentId.match(/^(1|theme|help)$/)
  const rows = rowsOf(query)
  const pinned = isFirst ? rows.filter(row => row.isTop) : []
  // Pinned rows are left out on later pages too, which keeps the page boundaries fixed. The first
  // page of a tab can therefore exceed the page size: with 2 pinned rows and a size of 10 it can
  // hold 12.
  const page = pageOf(rows.filter(row => !row.isTop), query)
  return {
    album: isFirst ? inside(query.channelId).filter(({ isAlbum, channelName }) => isAlbum && channelName.includes(query.title ?? '')).map(albumRow) : [],
    page: isTab ? [...pinned, ...page] : page,
    top: isTab ? [] : pinned,
  }
}

/**
 * A row that is both pinned and recommended appears in both short lists, but in neither case in
 * `page`. Later pages send the short lists empty.
 */
export function recommendPage(query: Values) {
  const rows = search(query)
  const isFirst = Number(query.pageNo) === 1
  return {
    top: isFirst ? rows.filter(row => row.isTop).map(listed) : [],
    recommend: isFirst ? rows.filter(row => row.recommended).map(listed) : [],
    page: pageOf(rows.filter(row => !row.isTop && !row.recommended), query).map(listed),
  }
}

/**
 * Without a title the answer is an empty page, not the whole stock of contents.
 */
export const appIndexSearch = (query: Values) => ({ page: query.title ? pageOfContents(query) : [] })

// One content

export const contentPageDetail = ({ id }: Values) => detailOf(contents.get(id))
export const contentDetailNew = contentPageDetail
export const newsFiles = ({ id }: Values) => contents.get(id).files
export const contentHistory = ({ id: today }: Values) => {
  const found = search({ channelId: todayChannel })
  // The number after the first three characters of the id picks the article, wrapped to the list
  // length: 12 with 5 articles found gives index 2. The same id thus keeps its article as long as
  // the list is unchanged.
  const content = found[parseInt(today.slice(3)) % found.length]
  return detailOf({ ...content, title: `${today}：${content.title}` })
}
/** The fixed articles of some menus, by their kind. */
export const contentCarousel = ({ id: type }: Values) => detailOf(contents.all()[Number(type) || 0] ?? refuse('暂无内容'))

/**
 * An unknown id is passed over silently. A content without `views` counts from zero, so its first
 * call stores 1.
 */
export const updateCount = ({ contentId }: Values) => {
  const content = contents.find(contentId)
  if (content)
    contents.update(contentId, { views: (content.views ?? 0) + 1 })
}

// What the user read, and the points for it

const points = () => null
export const getcontentRead = points
export const getstudyTime = points
export const getwatchVideo = points
export const getwatchVideoTime = points

interface Visit extends Values { id: string, contentId: string, newsType: number, userId: string }
/**
 * Both users start with the contents at index 3, 10, 17 and so on, at most 44 each. The argument
 * of `now` grows by a third per row, so three neighbouring visits lie one unit apart.
 */
const visits = records<Visit>(() => ['1001', '1002'].flatMap(userId =>
  contents.all().filter((_, nr) => nr % 7 === 3).slice(0, 44).map(({ id: contentId, contentType, channelId }, back) =>
    ({ id: `${userId}-${contentId}`, contentId, newsType: channelId === podcastChannel ? 3 : contentType, userId, createTime: now(1 + back / 3) }))))

/** A content as an entry of the user's own lists. */
const entry = (id: string, contentId: string, newsType: number, createTime: string) =>
  ({ ...listed(contents.find(contentId) ?? {} as Content), id, contentId, newsType, createTime })

/**
 * Earlier visits to the same content go first, so a content appears once per user, with its latest
 * visit. Adding before removing would delete the new row as well.
 */
export function historyAdd({ contentId, newsType }: Values, { id: userId }: User) {
  visits.remove(visits.all(row => row.userId === userId && row.contentId === contentId).map(row => row.id))
  visits.add({ contentId, newsType, userId })
}
/**
 * A visit outlives its content: `entry` then falls back to an empty content but keeps the id, type
 * and time of the visit.
 */
export const browseHistoryPage = (query: Values, user: User) =>
  pageOf(visits.all(row => row.userId === user.id), query).map(row => entry(row.id, row.contentId, row.newsType, row.createTime))
export const browseHistoryDeleteMultiple = ({ ids }: Values) => visits.remove(idsOf(ids))
/**
 * Marks whose content is gone are dropped before paging, so pages stay full and the later
 * `contents.get` has something to find.
 */
export const myCollectionPage = (query: Values, user: User) =>
  pageOf(marks.all(row => row.kind === 'collect' && row.userId === user.id && contents.find(row.contentId)), query)
    .map(({ id, contentId, createTime }: Values) => entry(id, contentId, contents.get(contentId).contentType, createTime ?? now(12)))

// Authors whom the user follows

const followed = records(() => ['1002', '1003'].map(author => ({ id: author, userId: '1001', author })))

export const smallVideoWatch = ({ id: author }: Values, { id: userId }: User) =>
  author === userId ? refuse('不能关注自己') : void followed.add({ userId, author })
/**
 * The id is that of the followed author, not of the follow record, so the records are searched by
 * user and author first.
 */
export const smallVideoCancelWatch = ({ id }: Values, user: User) =>
  followed.remove(followed.all(({ userId, author }) => userId === user.id && author === id).map(row => row.id))
/**
 * A `userId` in the query takes precedence over the requesting user, which lets one person's list
 * be shown to another.
 */
export const listInterestedUser = (query: Values, user: User) =>
  pageOf(followed.all(({ userId }) => userId === String(query.userId ?? user.id)), query).map(({ author }) => {
    const { id, photo, qq, fullname } = people.get(author)
    return { userId: id, photo, qq, fullname }
  })
