// The comments of everything that can be commented on, as people would have written them.
import type { Values } from './data'
import { now, pageOf, records, refuse, reply } from './data'
import type { User } from './people'
import { people } from './people'

export interface Comment extends Values {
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

export const comments = records<Comment>(() => [])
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
const startOf = (about: string) => [27, 7, 12, 0][[...about].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 4]

function thread(about: string) {
  if (!opened.all(row => row.about === about).length) {
    opened.add({ about })
    const members = people.all(({ party }) => party)
    for (let nr = startOf(about); nr > 0; nr--) {
      const author = members[nr * 5 % members.length]
      const { id } = comments.add({ about, author, text: texts[(nr - 1) % texts.length], createTime: now(Math.floor(nr / 2)), fans: members.slice(nr % 4, nr * 7 % 12).map(({ id }) => id) })
      for (const text of nr % 3 === 1 ? answers.slice(0, nr % 5 + 1) : [])
        comments.add({ about, under: id, author: members[(nr + text.length) % members.length], to: author.nickname, text, createTime: now(Math.floor(nr / 2)), fans: [] })
    }
  }
  return comments.all(row => row.about === about)
}

/** Nobody has said anything yet. */
export const startEmpty = (about: string) => void opened.add({ about })

/** How many comments there are, without their replies. */
export const sizeOf = (about: string) => thread(about).filter(row => !row.under).length

/** The comments of a content, or the replies of one of them, the oldest reply first. */
export function listed(about: string, query: Values, under: string | undefined, shape: (row: Comment) => Values) {
  const rows = thread(about).filter(row => row.under === (under || undefined))
  return reply({ data: pageOf(under ? rows.reverse() : rows, query).map(shape), count: rows.length })
}

export function write(about: string, text: string, { replyToUser }: Values, under: string | undefined, author: User) {
  thread(about)
  return text.trim() ? comments.add({ about, text, author, under: under || undefined, to: replyToUser, fans: [] }) : refuse('评论内容不能为空')
}

export const answersOf = (id: string) => comments.all(row => row.under === id)

export function removeOwn(id: string, user: User) {
  if (comments.get(id).author.id !== user.id)
    refuse('只能删除自己的评论')
  comments.remove([id, ...answersOf(id).map(row => row.id)])
}

export function like(id: string, user: User) {
  const { fans } = comments.get(id)
  if (fans.includes(user.id))
    refuse('您已点过赞')
  comments.update(id, { fans: [...fans, user.id] })
}

export const unlike = (id: string, user: User) => comments.update(id, { fans: comments.get(id).fans.filter(fan => fan !== user.id) })
