import { contents } from '../contents'
import type { Values } from '../data'
import { idsOf, now, pageOf, records, refuse, reply } from '../data'
import type { User } from '../people'
import { groupOf, people } from '../people'

interface Comment extends Values {
  id: string
  /** The service and the content: their ids may be the same. */
  about: string
  text: string
  author: User
  createTime: string
  fans: string[]
  /** The comment above a reply, and whom it answers. */
  under?: string
  to?: string
}

const comments = records<Comment>(() => [])
const opened = records(() => [] as { id: string, about: string }[])

const texts = [
  '说得好！基层工作就是要把群众的小事当成自己的大事。',
  '上周我们支部组织学习了这篇文章，大家讨论得很热烈，也结合社区实际提了不少建议。',
  '第一点：楼道堆物，每月清一次；\n第二点：夜间照明，下周报修；\n第三点：独居老人，专人结对。',
  '<img src=x onerror="document.body.remove()"><b>这一条是原样的文字</b>',
  '学习了，收藏起来慢慢看。',
  '{{ 7 * 7 }} </textarea><script>alert(1)</script> &lt;i&gt;',
  'https://example.test/a-very-long-address-without-any-space/that-must-break-inside-its-card/0123456789012345678901234567890123456789',
  '向身边的榜样致敬 👍🏻👏',
  '请问志愿服务的报名什么时候开始？',
  '昨天路过望桥，新修的步道已经开放了，晚上散步的人很多，灯光也很暖。希望下一步能把桥头的公交站往前挪一点，下雨天方便大家换乘。',
  '为你们点赞',
  '已转发到支部群里。',
]
const answers = ['同感！', '已经联系过了，本周五前答复。\n谢谢你的提醒。', '<u>谢谢</u>', '报名从周一开始。', '我也去，算我一个']

/** Some contents have three pages of comments, some a few, and some none yet. */
const sizeOf = (about: string) => [27, 7, 12, 0][[...about].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 4]

function thread(about: string) {
  if (!opened.all(row => row.about === about).length) {
    opened.add({ about })
    const members = people.all(({ party }) => party)
    for (let nr = sizeOf(about); nr > 0; nr--) {
      const author = members[nr * 5 % members.length]
      const { id } = comments.add({ about, author, text: texts[(nr - 1) % texts.length], createTime: now(Math.floor(nr / 2)), fans: members.slice(nr % 4, nr * 7 % 12).map(({ id }) => id) })
      for (const text of nr % 3 === 1 ? answers.slice(0, nr % 5 + 1) : [])
        comments.add({ about, under: id, author: members[(nr + text.length) % members.length], to: author.nickname, text, createTime: now(Math.floor(nr / 2)), fans: [] })
    }
  }
  return comments.all(row => row.about === about)
}

/** The comments of a content, or the replies of one of them, the oldest reply first. */
function listed(about: string, query: Values, under: string | undefined, shape: (row: Comment) => Values) {
  const rows = thread(about).filter(row => row.under === (under || undefined))
  return reply({ data: pageOf(under ? rows.reverse() : rows, query).map(shape), count: rows.length })
}

function write(about: string, text: string, { replyToUser }: Values, under: string | undefined, author: User) {
  thread(about)
  return text.trim() ? comments.add({ about, text, author, under: under || undefined, to: replyToUser, fans: [] }) : refuse('评论内容不能为空')
}

const answersOf = (id: string) => comments.all(row => row.under === id)

function removeOwn(id: string, user: User) {
  if (comments.get(id).author.id !== user.id)
    refuse('只能删除自己的评论')
  comments.remove([id, ...answersOf(id).map(row => row.id)])
}

function like(id: string, user: User) {
  const { fans } = comments.get(id)
  if (fans.includes(user.id))
    refuse('您已点过赞')
  comments.update(id, { fans: [...fans, user.id] })
}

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

export const commentPage = (query: Values) => listed(`news ${query.contentId}`, query, query.commentId, newsRow)
export const getCommentCount = ({ id }: Values) => thread(`news ${id}`).filter(row => !row.under).length
export function commentAdd(values: Values, user: User) {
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

export const topic_commentList = (query: Values, user: User) => listed(`space ${query.spaceId}`, query, undefined, spaceRow(user))
export const topic_commentListByLog = (query: Values, user: User) => listed(`space ${query.spaceId}`, query, query.optLogId, spaceRow(user))
export function topic_saveComment(values: Values, user: User) {
  const { id: optLogId, ...row } = spaceRow(user)(write(`space ${values.spaceId}`, values.optContent, values, undefined, user))
  return { ...row, optLogId, selfSupport: '0' }
}
export const topic_saveCommentByLog = (values: Values, user: User) =>
  spaceRow(user)(write(`space ${values.spaceId}`, values.optContent, values, values.optLogId, user))
export const topic_commentDelete = ({ id }: Values, user: User) => removeOwn(id, user)
export const topic_opt_subSupport = ({ id }: Values, user: User) => like(id, user)

// Likes and collections of the contents themselves

/** Who likes, collected or shared what. */
export const marks = records(() => [] as { id: string, kind: 'like' | 'collect' | 'share', contentId: string, userId: string }[])

const marked = (kind: string, contentId: string, userId?: string) =>
  marks.all(row => row.kind === kind && row.contentId === String(contentId) && (!userId || row.userId === userId))

/** Whether this is a new mark, which nobody can set twice. */
function mark(kind: 'like' | 'collect' | 'share', contentId: string, { id: userId }: User) {
  const isNew = kind === 'share' || !marked(kind, contentId, userId).length
  if (isNew)
    marks.add({ kind, contentId: String(contentId), userId })
  return isNew
}
function unmark(kind: string, contentId: string, user: User) {
  const mine = marked(kind, contentId, user.id)
  marks.remove(mine.map(row => row.id))
  return mine.length > 0
}

function countLike(contentId: string, by: number) {
  const content = contents.find(contentId)
  if (content)
    contents.update(contentId, { ups: (content.ups ?? 0) + by })
}

export const newsUpsAndDowns = ({ contentId }: Values, user: User) => mark('like', contentId, user) && countLike(contentId, 1)
export const cancelUpsAndDowns = ({ contentId }: Values, user: User) => unmark('like', contentId, user) && countLike(contentId, -1)
export const getgroupInfoUps = ({ contentId }: Values, user: User) => mark('like', contentId, user)
export const saveSpaceInfoSupport = ({ spaceId }: Values, user: User) => mark('like', spaceId, user)
export const contentGetSfdz = ({ id }: Values, user: User) => marked('like', id, user.id).length
export const contentGetSfsc = ({ id }: Values, user: User) => marked('collect', id, user.id).length
export const addCollection = ({ contentId }: Values, user: User) => mark('collect', contentId, user)
export const deleteMultiple = ({ ids }: Values, user: User) => idsOf(ids).forEach(id => unmark('collect', id, user))

// Sharing

export const shareRecord = ({ newsId }: Values, user: User) => mark('share', newsId, user)
export const getShareCount = ({ id }: Values) => marked('share', id).length
export const linkShare = () => null

/** What was shared into branch spaces and into the circle, for the screens that show it there. */
export const sharedMaterials = records(() => [] as { id: string, groupId: string, userId: string, externalUrl: string, title: string }[])
export const sharedPosts = records(() => [] as { id: string, userId: string, shareContent: string, friendShare: Values }[])

export const topic_shareToZl = (material: Values, { id: userId, mainGroupId: groupId }: User) =>
  void sharedMaterials.add({ ...material, userId, groupId })
export const actionFriendShare = ({ shareContent, ...friendShare }: Values, { id: userId }: User) =>
  void sharedPosts.add({ userId, shareContent, friendShare })

/** The chat groups of the drivers' branches, which only some members have. */
export const getIMGroup = ({ userNo }: Values) => people.all(user => user.username === userNo && user.isIm === '1')
  .flatMap(({ mainGroupId }) => [`${groupOf(mainGroupId)?.name}工作群`, '公交集团司机党员之家', '澄湖片区货车司机互助群', '雾桥物流园夜班群', '红色车队学习交流群（三季度）'])
  .map((name, nr) => ({ groupId: `@TGS#${nr + 1}`, name }))
