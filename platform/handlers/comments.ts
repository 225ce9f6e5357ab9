/*
 * Serves comments on articles, bulletin issues and branch spaces, and the likes, collections and
 * shares of the contents themselves. Comments live in common threads, told apart by a prefix in
 * the thread's name; each kind has a row function that renames the fields for its screens. Marks
 * on contents are separate records that mark and unmark change, and their results decide whether a
 * like count moves. Items shared into the circle or a branch space are stored here for other
 * screens to read.
 */
import { contents } from '../contents'
import type { Values } from '../data'
import { idsOf, records } from '../data'
import type { User } from '../people'
import { groupOf, people } from '../people'
import type { Comment } from '../threads'
import { answersOf, comments, like, listed, removeOwn, sizeOf, write } from '../threads'

// Articles, videos and audio

const newsRow = ({ id, text, author, createTime, fans, to }: Comment) => ({
  commentId: id,
  commentContent: text,
  commentUser: author.nickname,
  commentUserId: author.id,
  commentTime: createTime,
  replyToUser: to,
  ups: fans.length,
  commentTotal: answersOf(id).length,
})

/**
 * The prefix keeps an article and a bulletin entry with the same id in separate threads. Reading,
 * counting and writing must use the same one. The third argument names the comment whose answers
 * are wanted.
 */
export const commentPage = (query: Values) => listed(`news ${query.contentId}`, query, query.commentId, newsRow)
export const getCommentCount = ({ id }: Values) => sizeOf(`news ${id}`)
export function commentAdd(values: Values, user: User) {
  // Two fields change their names in the answer to a new comment: commentContent becomes content
  // and commentUserId becomes userId. The rows of commentPage keep the longer names.
  const { commentContent: content, commentUserId: userId, ...row } = newsRow(write(`news ${values.contentId}`, values.content, values, values.supCommentId, user))
  return { ...row, content, userId }
}
export const commentDeleteCommentByNews = ({ commentId }: Values, user: User) => removeOwn(commentId, user)
export const upsAndDowns = ({ commentId }: Values, user: User) => like(commentId, user)
export const commentGetSfdz = ({ id }: Values, user: User) => comments.get(id).fans.includes(user.id)

// The organisation-work bulletin

const bulletinRow = (user: User) => ({ id, text, author, createTime, fans, to }: Comment) => ({
  commentId: id,
  content: text,
  userName: author.nickname,
  userId: author.id,
  commentTime: createTime,
  replyToUser: to,
  ups: fans.length,
  isUp: fans.includes(user.id) ? '1' : '0',
  commentTotal: answersOf(id).length,
})

export const groupInfoCommentInfoPage = (query: Values, user: User) => listed(`bulletin ${query.contentId}`, query, query.commentId, bulletinRow(user))
/**
 * The row function needs the user as well, because isUp tells whether this member likes the
 * comment.
 */
export const groupInfoCommentInfo = (values: Values, user: User) =>
  bulletinRow(user)(write(`bulletin ${values.contentId}`, values.content, values, values.supCommentId, user))
export const groupInfoCommentInfoDelete = ({ id }: Values, user: User) => removeOwn(id, user)
export const groupInfoCommentInfoUps = ({ commentId }: Values, user: User) => like(commentId, user)

// The records of a branch space

const spaceRow = (user: User) => ({ id, text, author, createTime, fans, to }: Comment) => ({
  id,
  optContent: text,
  userName: author.nickname,
  userId: author.id,
  createTime,
  replyToUser: to,
  supportTotal: fans.length,
  selfSupport: fans.includes(user.id),
  commentTotal: answersOf(id).length,
})

/**
 * Passes undefined as the parent, while the variant by log passes the record whose answers are
 * wanted.
 */
export const topic_commentList = (query: Values, user: User) => listed(`space ${query.spaceId}`, query, undefined, spaceRow(user))
export const topic_commentListByLog = (query: Values, user: User) => listed(`space ${query.spaceId}`, query, query.optLogId, spaceRow(user))
export function topic_saveComment(values: Values, user: User) {
  // A new record is returned with its id as optLogId and selfSupport as the string '0'. Rows from
  // the lists, and answers to a record, have id and a boolean instead.
  const { id: optLogId, ...row } = spaceRow(user)(write(`space ${values.spaceId}`, values.optContent, values, undefined, user))
  return { ...row, optLogId, selfSupport: '0' }
}
export const topic_saveCommentByLog = (values: Values, user: User) =>
  spaceRow(user)(write(`space ${values.spaceId}`, values.optContent, values, values.optLogId, user))
export const topic_commentDelete = ({ id }: Values, user: User) => removeOwn(id, user)
export const topic_opt_subSupport = ({ id }: Values, user: User) => like(id, user)

// Likes and collections of the contents themselves

/** Who likes, collected or shared what. */
interface Mark { id: string, kind: 'like' | 'collect' | 'share', contentId: string, userId: string }
/**
 * Both sample members collect the same nine contents, but only 1001 starts with likes. Bulletin
 * articles and spaces are marked in these records too, by their own ids.
 */
export const marks = records<Mark>(() => ['1001', '1002'].flatMap(userId =>
  ['5003', 'video002', 'grassroots004', 'audio003', '5008', 'theory001', 'video005', 'silent001', '5011']
    .map((contentId): Mark => ({ id: `${userId}-${contentId}`, kind: 'collect', contentId, userId }))).concat(
  ['005', '008', '012', '014'].map(nr => ({ id: `liked-${nr}`, kind: 'like', contentId: `41d29e${nr}`, userId: '1001' })),
))

/**
 * Ids are compared as strings, and mark stores them as strings, so a number sent by a client finds
 * its mark again. Without a user, the marks of all members are returned.
 */
const marked = (kind: string, contentId: string, userId?: string) =>
  marks.all(row => row.kind === kind && row.contentId === String(contentId) && (!userId || row.userId === userId))

/** Whether this is a new mark, which nobody can set twice. */
function mark(kind: 'like' | 'collect' | 'share', contentId: string, { id: userId }: User) {
  // Shares may repeat and are added each time; likes and collections are added once for each
  // member and content.
  const isNew = kind === 'share' || !marked(kind, contentId, userId).length
  if (isNew)
    marks.add({ kind, contentId: String(contentId), userId })
  return isNew
}
function unmark(kind: string, contentId: string, user: User) {
  const mine = marked(kind, contentId, user.id)
  marks.remove(mine.map(row => row.id))
  // False when there was nothing to remove, which keeps cancelUpsAndDowns from lowering the count
  // of a content the member never liked.
  return mine.length > 0
}

/**
 * Changes the count kept on the content itself, starting from 0 if it has none. For an id that is
 * not among the contents just the mark remains.
 */
function countLike(contentId: string, by: number) {
  const content = contents.find(contentId)
  if (content)
    contents.update(contentId, { ups: (content.ups ?? 0) + by })
}

/**
 * The count moves only when the mark is new: a second like makes mark return false, and countLike
 * is not called.
 */
export const newsUpsAndDowns = ({ contentId }: Values, user: User) => mark('like', contentId, user) && countLike(contentId, 1)
export const cancelUpsAndDowns = ({ contentId }: Values, user: User) => unmark('like', contentId, user) && countLike(contentId, -1)
/**
 * Leaves countLike out because the bulletin works out its likes from the marks whenever an article
 * is read.
 */
export const getgroupInfoUps = ({ contentId }: Values, user: User) => mark('like', contentId, user)
export const saveSpaceInfoSupport = ({ spaceId }: Values, user: User) => mark('like', spaceId, user)
/**
 * Answers with a number, 0 or 1, unlike commentGetSfdz, which gives a boolean.
 */
export const contentGetSfdz = ({ id }: Values, user: User) => marked('like', id, user.id).length
export const contentGetSfsc = ({ id }: Values, user: User) => marked('collect', id, user.id).length
export const addCollection = ({ contentId }: Values, user: User) => mark('collect', contentId, user)
/**
 * Expects the ids of contents, not of marks. Ids that the member has not collected are passed over
 * without an error.
 */
export const deleteMultiple = ({ ids }: Values, user: User) => idsOf(ids).forEach(id => unmark('collect', id, user))

// Sharing

export const shareRecord = ({ newsId }: Values, user: User) => mark('share', newsId, user)
/**
 * Counts shares, not members: someone who shares the same content three times adds three.
 */
export const getShareCount = ({ id }: Values) => marked('share', id).length
export const linkShare = () => null

/** What was shared into branch spaces and into the circle, for the screens that show it there. */
export const sharedMaterials = records(() => [] as { id: string, groupId: string, userId: string, externalUrl: string, title: string }[])
/**
 * The circle reads these and puts shareContent back into friendShare, where its sample posts carry
 * it too.
 */
export const sharedPosts = records(() => [] as { id: string, userId: string, shareContent: string, friendShare: Values }[])

/**
 * The user's id and main group come after the spread, so they replace values of the same name in
 * the material.
 */
export const topic_shareToZl = (material: Values, { id: userId, mainGroupId: groupId }: User) =>
  void sharedMaterials.add({ ...material, userId, groupId })
/**
 * Separates the member's own words from the rest, which describes the shared item and is kept
 * together as friendShare.
 */
export const actionFriendShare = ({ shareContent, ...friendShare }: Values, { id: userId }: User) =>
  void sharedPosts.add({ userId, shareContent, friendShare })

/** The chat groups of the drivers' branches, which only some members have. */
export const getIMGroup = ({ userNo }: Values) => people.all(user => user.username === userNo && user.isIm === '1')
  .flatMap(({ mainGroupId }) => [`${groupOf(mainGroupId)?.name}工作群`, '公交集团司机党员之家', '澄湖片区货车司机互助群', '雾桥物流园夜班群', '红色车队学习交流群（三季度）'])
  .map((name, nr) => ({ groupId: `@TGS#${nr + 1}`, name }))
