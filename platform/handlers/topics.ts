/*
 * Holds the topics of a branch, the entries written under them and the flowers given to entries,
 * and leaves comments on entries to the shared threads module. Topics and entries are separate
 * records joined by topicId, and each entry keeps the ids of its fans itself. An entry's comments
 * are found by a thread key made of the word entry, a space and the entry's id, so the code that
 * lists, writes, counts or starts them must build the same key. Comments keep their own likes and
 * their own removal in threads, which is why several handlers here branch on commentId or pass the
 * call on.
 */
import type { Values } from '../data'
import { now, pageOf, records, refuse, reply } from '../data'
import type { User } from '../people'
import { people } from '../people'
import type { Comment } from '../threads'
import { answersOf, like, listed, removeOwn, sizeOf, startEmpty, unlike, write } from '../threads'

// What a branch talks about in its space

export interface Topic extends Values { id: string, groupId: string, title: string, createUser: string, createTime: string }
interface Entry extends Values { id: string, topicId: string, content: string, createUser: string, createTime: string, fans: string[] }

/**
 * A tuple for sample entries; the author is a number here and becomes text when the records are
 * built, as user ids are compared as text.
 */
type Said = [author: number, daysAgo: number, text: string, title?: string]
const talks: [title: string, author: number, daysAgo: number, content: string, entries: Said[]][] = [
  ['老旧小区加装电梯，一楼的工作怎么做？', 1002, 1, '', [
    [1001, 0, '先别谈电梯，先谈一楼的采光和噪声。把图纸带到一楼家里去，在他家的窗前讲。'],
    [1010, 0, '我们楼去年装成了。三个办法：\n一、井道改用透明玻璃；\n二、一楼院墙统一翻新，费用由楼上分摊；\n三、支部党员轮流上门，不催，不劝，只听。\n第四个月，一楼的老陈自己在同意书上签了字。'],
    [1013, 1, '坐下来，先学会不说话。'],
    [1011, 1, '建议请设计院的同志来一次“小板凳议事会”，专业的问题让专业的人当面答。', '请专业的人来答'],
    [1014, 1, '<b>一楼</b>不是阻力，一楼是邻居。'],
  ]],
  ['读完《老支书的工作笔记》，你最想抄下来的是哪一句？\n写一句，再说一件你打算做的事。', 1010, 6, '', [
    [1012, 2, '“群众的门，白天敲不开，就晚上敲；晚上敲不开，就先帮他把门口的灯修好。”\n\n我打算这周把三号楼二单元坏了的楼道灯报修，然后再去敲门。'],
    [1001, 3, '“账要算给群众听，不要算给领导看。”打算把停车费的收支做成一张大表贴在东门。'],
    [1002, 5, '“笔记本写满了，腿也就跑勤了。”'],
  ]],
  ['主题党日除了听课，还能怎么开？', 1001, 20, '形式不限，走出去、请进来都可以。', [
    [1014, 12, '去巡河。走一遍，比听三遍记得牢。'],
    [1011, 15, '和档案馆支部联合开，读一封真实的家书，然后每人给家里写一封。'],
    [1013, 19, '请社区里最年长的党员讲他入党那天的事。'],
  ]],
  ['年轻党员如何在社区找到自己的位置', 1014, 48, '', [
    [1012, 40, '从会修路由器开始。'],
  ]],
  ['给“小板凳议事会”出个新议题', 1013, 400, '', []],
]

/**
 * The ids follow the position in talks, and the entries below derive their topicId in the same
 * way. Both must use the same order.
 */
export const topics = records<Topic>(() => talks.map(([title, author, daysAgo, content], nr) =>
  ({ id: `topic-${nr + 1}`, groupId: '101', title, content, createUser: String(author), createTime: now(daysAgo) })))

/**
 * The fans are a window on five users that starts at the entry's position and is 5 - nr long, cut
 * off at the end of the list. The first topic's first entry has all five, its fourth has slice(3,
 * 8), which is 1012 and 1013, and the fourth topic's entry has two.
 */
const entries = records<Entry>(() => talks.flatMap(([,,,, said], nr) => said.map(([author, daysAgo, content, title = ''], at) => ({
  id: `entry-${nr + 1}-${at + 1}`,
  topicId: `topic-${nr + 1}`,
  title,
  content,
  createUser: String(author),
  createTime: now(daysAgo),
  fans: ['1002', '1010', '1011', '1012', '1013'].slice(at, at + 5 - nr),
}))))

/**
 * An author who is not found yields undefined instead of an error, so the lists still work.
 */
const nameOf = (id: string) => people.find(id)?.nickname

/**
 * participantsTotal counts people and not entries: the Set keeps an author who wrote several times
 * once. Paging comes first, so the entries are searched just for the topics on the page.
 */
export const topic_selectListByUserOrg = ({ orgId, ...query }: Values) => pageOf(topics.all(({ groupId }) => groupId === orgId), query).map(topic => ({
  ...topic,
  createUserName: nameOf(topic.createUser),
  participantsTotal: new Set(entries.all(({ topicId }) => topicId === topic.id).map(({ createUser }) => createUser)).size,
}))

/** A topic is changed through the record that the space has of it. */
export const topic_launch = ({ spaceId, title, content }: Values, { id: createUser, mainGroupId: groupId }: User) =>
  void (spaceId ? topics.update(spaceId, { title }) : topics.add({ title, content, createUser, groupId }))

/**
 * Shared by topics and entries, which is why it asks for no more than get and remove. The owner is
 * compared strictly, so createUser has to be the user's id as text.
 */
function removeTheirs<T extends Values>(rows: { get(id: unknown): T, remove(id: unknown): void }, id: string, user: User) {
  if (rows.get(id).createUser !== user.id)
    refuse('只能删除自己发布的内容')
  rows.remove(id)
}
export const topic_delTopic = ({ id }: Values, user: User) => removeTheirs(topics, id, user)

// Who took part

export function topic_selectListByTopic({ topicId, ...query }: Values, user: User) {
  // All entries of the topic are collected first, because count needs the full number. The fans
  // are taken out of each row, so the reader learns how many there are and whether they are one of
  // them, but not who they are.
  const found = entries.all(row => row.topicId === topicId)
  return reply({
    count: found.length,
    data: pageOf(found, query).map(({ fans, ...row }) => ({
      ...row,
      createUserName: nameOf(row.createUser),
      supportTotal: fans.length,
      selfSupport: fans.includes(user.id),
      commentTotal: sizeOf(`entry ${row.id}`),
    })),
  })
}

export function topic_addXdByTopic({ content, topicId }: Values, { id: createUser }: User) {
  // The topic is looked up so that the entry carries the id of a found record. The thread can be
  // started only afterwards, since its key needs the id that add returns.
  const { id } = entries.add({ topicId: topics.get(topicId).id, title: '', content, createUser, fans: [] })
  startEmpty(`entry ${id}`)
}
export const topic_delXd = ({ id }: Values, user: User) => removeTheirs(entries, id, user)

// What others say to an entry, and their flowers

const commentRow = (user: User) => ({ id, about, text, author, createTime, fans, to }: Comment) => ({
  id,
  comment: text,
  createUser: author.id,
  createUserName: author.nickname,
  createTime,
  supportTotal: fans.length,
  selfSupport: fans.includes(user.id),
  commentTotal: answersOf(id).length,
  xdId: about.split(' ')[1],
  replyToUser: to,
})

/**
 * For the entry entry-1-2 the key is "entry entry-1-2", and commentRow gets xdId back by taking
 * the part after the space. An id with a space in it would break that.
 */
export const topic_selectCommentListByXd = (query: Values, user: User) => listed(`entry ${query.xdId}`, query, query.commentId, commentRow(user))
export const topic_subComment = (values: Values, user: User) =>
  commentRow(user)(write(`entry ${values.xdId}`, values.comment, values, values.commentId, user))
export const topic_delXdOpt = ({ id }: Values, user: User) => removeOwn(id, user)

const withFlower = (id: string, user: User, given: boolean) => {
  const { fans } = entries.get(id)
  // The user is filtered out before being added again, so giving twice still counts once and
  // taking back a flower never given changes nothing. With fans 1010 and 1002, a flower from 1010
  // gives 1002, 1010.
  entries.update(id, { fans: [...fans.filter(fan => fan !== user.id), ...given ? [user.id] : []] })
}
/**
 * A commentId decides where the flower goes; xdId is then ignored. Cancelling must branch in the
 * same way, or it would reach a different record.
 */
export const topic_subSupport = ({ commentId, xdId }: Values, user: User) => void (commentId ? like(commentId, user) : withFlower(xdId, user, true))
export const topic_cancelSupport = ({ commentId, xdId }: Values, user: User) => void (commentId ? unlike(commentId, user) : withFlower(xdId, user, false))
