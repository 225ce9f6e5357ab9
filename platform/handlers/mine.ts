/*
 * Answers the requests of a user's personal centre: points earned, points spent and honours.
 * Earnings are kept nowhere: they are worked out from the rules and the clock at each call, and
 * are the same for all users. Spendings and the honours members add themselves are rows in record
 * stores and belong to a userId. The detail lists of both kinds of points pass through one period
 * filter, and the total joins the two sums.
 */
import { sampleAddress } from '../contents'
import type { Values } from '../data'
import { day, now, pageOf, records, reply, visit } from '../data'
import type { User } from '../people'

// The personal centre

export const dynamicBannerList = () => [{
  id: 'sharing',
  picUrl: sampleAddress('poster-12-我的党员故事-写下你和支部的一天.svg'),
  link: `${visit().origin}/platform/story.html?user=#userId#`,
  linkType: 'outlink',
}]

// Points: what is earned by rules, and what is spent in the mall

interface Rule { pointId: string, name: string, desc: string, dayMaxScore: number, hasScore: number, url: string }

/** As they stand today. */
const rules: Rule[] = [
  { pointId: 'login', name: '登录客户端', desc: '每日首次登录，积1分', dayMaxScore: 1, hasScore: 1, url: 'url' },
  { pointId: 'read', name: '阅读文章', desc: '每有效阅读一篇文章积1分，每日上限6分', dayMaxScore: 6, hasScore: 4, url: 'mistbridgeHeadline' },
  { pointId: 'watch', name: '视听学习', desc: '每有效观看一个视频积1分，每日上限6分', dayMaxScore: 6, hasScore: 2, url: '/longVideo' },
  { pointId: 'quiz', name: '每日一答', desc: '每答对一题积1分，每日上限5分', dayMaxScore: 5, hasScore: 5, url: '/oneAnswerEveryday' },
  { pointId: 'time', name: '学习时长', desc: '累计学习三分钟积1分，多学多得', dayMaxScore: 8, hasScore: 1, url: '/special' },
  { pointId: 'comment', name: '发表观点', desc: '在岚友圈发表一条动态，积2分', dayMaxScore: 2, hasScore: 0, url: '/mistfriendscircle' },
  { pointId: 'meeting', name: '参加组织生活', desc: '每参加一次组织生活积5分，不设上限', dayMaxScore: 0, hasScore: 0, url: '/sanhuiyike' },
]

/**
 * Today's score is the sum of hasScore, here 1 + 4 + 2 + 5 + 1 = 13. It agrees with the rows
 * earnings() makes for today, which leave out no rule that has a score.
 */
export const dayDetailList = () => ({ dayScore: rules.reduce((sum, { hasScore }) => sum + hasScore, 0), list: rules })

interface Earning { name: string, createTime: string, score: number }

/** Of the last hundred days, the newest first. Nothing of today lies ahead. */
function earnings(): Earning[] {
  const time = new Date()
  const minutes = 60 * time.getHours() + time.getMinutes()
  // Gives a time of day. Past days start from a minute between 1211 and 1260, today from the
  // present minute; the factor then moves later rows earlier, which keeps the newest first. For
  // back 1 and nr 1: 1253 * 7/8 gives minute 1096, so 18:16:17.
  const at = (back: number, nr: number) => {
    const minute = Math.floor((back ? 1260 - back * 7 % 50 : minutes) * (1 - nr / 8))
    return [minute / 60, minute % 60, back * 17 % 60].map(part => String(Math.floor(part)).padStart(2, '0')).join(':')
  }
  // In the filter nr is the place among all rules, in the map the place among those kept. Past
  // days skip a rule when back + nr divides by 3: yesterday lacks 'watch' (1 + 2) and earns 11.
  return Array.from({ length: 100 }, (_, back) => rules
    .filter(({ hasScore }, nr) => hasScore && (!back || (back + nr) % 3))
    .map(({ name, hasScore: score }, nr) => ({ name, score, createTime: `${day(back)} ${at(back, nr)}` })))
    .flat()
}

/**
 * Joins the given parts and compares them with the start of createTime, so year and month select a
 * whole month. With no part given the text is empty and all rows match. Parts must be padded as in
 * createTime.
 */
const inPeriod = ({ year, month, day }: Values) => {
  const period = [year, month, day].filter(Boolean).join('-')
  return (row: { createTime: string }) => row.createTime.startsWith(period)
}

export const detailList = (query: Values) => earnings().filter(inPeriod(query))

/** What the mall adds when somebody buys there. */
export const spendings = records(() => [
  ['澄湖书房', '阅读月卡', 120, 0],
  ['松溪村合作社', '山茶油一瓶', 260, 3],
  ['望桥社区食堂', '双人早餐券', 60, 9],
  ['岚桥便民服务站', '理发券', 80, 34],
  ['雾桥公交', '一日畅行券', 40, 41],
].map(([mallName, name, score, back], nr) => ({
  id: `spending-${nr}`,
  userId: '1001',
  mallName,
  mallPic: sampleAddress(`scene-${nr + 21}.svg`),
  name,
  score: Number(score),
  createTime: now(Number(back)),
})))

export const subDetail = (query: Values, user: User) =>
  spendings.all(row => row.userId === user.id).filter(inPeriod(query))

/**
 * An empty list sums to 0, so a user without spendings keeps the full total.
 */
const sum = (rows: { score: number }[]) => rows.reduce((total, { score }) => total + score, 0)
/** A thousand are left from the years before. */
export const myIntegral = ({ id }: Values) => ({ totalScore: 1000 + sum(earnings()) - sum(spendings.all(({ userId }) => userId === id)) })

// Honours: those of the system, and those that members add themselves

const awards: [summary: string, level?: number][] = [
  ['全国优秀共产党员', 1],
  ['全省优秀党务工作者', 2],
  ['全省“最美基层干部”', 2],
  ['全省防汛救灾先进个人', 2],
  ['市直机关岗位能手', 3],
  ['雾桥市“身边好党员”', 4],
  ['雾桥市志愿服务标兵', 4],
  ['澄湖街道先锋党员', 5],
  ['“三十年党龄”纪念'],
  ['红色讲解员聘书', 6],
]

/**
 * User 1007 has no honours. The others share one list, with their own nickname written into the
 * summary; an award without a level leaves it undefined.
 */
export const getPersonSysHonor = (query: Values, { id, nickname }: User) => id === '1007'
  ? []
  : pageOf(awards, query).map(([title, level], nr) => ({
      id: `award-${nr}`,
      level,
      honorPicUrl: sampleAddress(`scene-${nr + 3}.svg`),
      summary: `<p>${nickname}同志被授予“${title}”称号。</p><p>长期扎根一线，把群众的小事当作自己的大事，在平凡岗位上作出了突出成绩。</p>`,
    }))

interface OwnHonor extends Values { id: string, honorName: string, awardCompany: string, awardTime: string, files: string, filesOssUrl: string }

const titles = ['年度优秀党员', '社区“金牌调解员”', '岗位技能比武一等奖', '无偿献血奉献奖', '“书香雾桥”读书标兵', '抗洪抢险突击队员', '党史知识竞赛二等奖', '优秀志愿者', '在澄湖街道“走流程、解难题、优服务、促发展”专项行动中表现突出的先进个人']
/**
 * The nine titles repeat after nine rows, and from then on carry their year. Repeats lie 9 * 97 =
 * 873 days apart, so their years differ.
 */
const ownHonors = records<OwnHonor>(() => Array.from({ length: 26 }, (_, nr) => ({
  id: `honor-${nr}`,
  userId: '1001',
  honorName: `${titles[nr % titles.length]}${nr < titles.length ? '' : `（${day(40 + 97 * nr).slice(0, 4)}年）`}`,
  awardCompany: ['澄湖街道党工委', '望桥社区第一党支部', '中共雾桥市委组织部'][nr % 3],
  awardTime: day(40 + 97 * nr),
  files: ['certificate-1,certificate-2', ''][nr % 2],
  filesOssUrl: nr % 3 ? '' : Array.from({ length: 4 }, (_, file) => sampleAddress(`scene-${nr + file}.svg`)).join(),
})))

export const honorInfoOwn = (query: Values, user: User) => ownHonors.page(query, row => row.userId === user.id)
/**
 * The form sends awardTimeStr, the row keeps it as awardTime. userId stands after the values and
 * so wins over one in the request; limit is dropped before storing.
 */
export const honorInfo = ({ awardTimeStr, limit: _, ...values }: Values, { id: userId }: User) =>
  void ownHonors.add({ ...values, userId, awardTime: awardTimeStr })
export const putHonor = ({ awardTimeStr, ...values }: Values) => void ownHonors.update(values.id, { ...values, awardTime: awardTimeStr })
export const deleteHonor = ({ id }: Values) => {
  ownHonors.remove(id)
  return reply({ message: '删除成功' })
}
