/*
 * Runs the daily quiz, the making up of missed days, the questions that members set and a monthly
 * ranking of the user's group. Answers are stored under a key of user and group, and both the
 * daily and the make-up path go through submit, so a group is answered once per user whichever way
 * it came. The calendar and the search for a missed day share answerDay, which mixes stored
 * answers with figures derived from the date. A missed day can be answered against an order from
 * the mall or bought with points, which leaves an entry in spendings. The ranking is computed from
 * positions and month numbers, not from stored answers.
 */
import type { Values } from '../data'
import { day, newId, now, records, refuse } from '../data'
import type { User } from '../people'
import { people } from '../people'
import { contributions, groupOfDay } from '../quiz'
import { orders } from './mall'
import { spendings } from './mine'

// The daily quiz

/** Each submission has the id of its user and its group. */
const submissions = records<Values>(() => [])
/**
 * The group id has the form quiz- plus the day. rateOf and answerDay build this key themselves, so
 * a change of form has to reach them too.
 */
const submissionId = ({ id }: User, groupId: string) => `${id} ${groupId}`

export function findGroupTopicFlag(_: Values, user: User) {
  const { id } = groupOfDay(day())
  const submission = submissions.find(submissionId(user, id))
  return { id, subResult: submission ? '1' : '0', subResultId: submission?.id ?? '' }
}

/**
 * Stored topics go along when the submission is found; otherwise undefined is passed and the group
 * comes without the user's answers.
 */
export const findGroup = ({ groupId, subResultId }: Values) => groupOfDay(groupId.replace('quiz-', ''), submissions.find(subResultId)?.topics)

/** The share of this month's groups that somebody has answered. */
const rateOf = (user: User) => submissions.find(submissionId(user, `quiz-${day()}`)) ? 90 : 86
export const userDtlInfo = (_: Values, user: User) => ({ dtl: rateOf(user) })

function submit({ groupId, subTopics }: Values, user: User) {
  const id = submissionId(user, groupId)
  // refuse has to end the call here: past it, a second set of answers would be added under the
  // same id.
  if (submissions.find(id))
    refuse('这组题目已经答过了')
  submissions.add({ id, topics: JSON.parse(subTopics) })
  return id
}
export function saveGroupSubResult(values: Values, user: User) {
  // The answers are stored before rateOf runs, so finishing today's group already raises dtl from
  // 86 to 90 in this reply.
  const subResultId = submit(values, user)
  return { dtl: rateOf(user), subResultId }
}

/**
 * Keyed by the type that the page sends; an unknown type yields undefined. The limit of one
 * question a day in text 2 is enforced by saveUserExam, so the two must agree.
 */
const hints: Record<string, Values> = {
  1: {
    hint: '<p>每天<b style="color:#e20001">5道题</b>，答完得2积分，全部答对再加1积分。</p>',
    bulletBoxHint: '<p>欢迎来到“泊学习”！</p><p>每天零点更新5道题目，当天有效。错过的日子，可以在积分商城兑换<b style="color:#e20001">补答题</b>机会。</p>',
  },
  2: { hint: '<p>每位党员每天可以出<b style="color:#e20001">1道题</b>。题目被采用后，会出现在全市党员的每日问答中，并署上您的姓名。</p><p>请务必写明资料来源。</p>' },
  3: { hint: '<p>一周一记，记下支部这一周的学习和行动。</p>' },
}
export const findHints = ({ type }: Values) => hints[type]

/** Monday is 0. */
const weekday = (date = new Date()) => (date.getDay() + 6) % 7
/**
 * day(n) lies n days back and a negative n ahead. On a Wednesday weekday() is 2, so the week
 * starts at day(2), Monday, and ends at day(-4), Sunday.
 */
export const findWeekDiary = () => ({
  id: 'week',
  startTime: day(weekday()).replace(/-/g, '.'),
  endTime: day(weekday() - 6).replace(/-/g, '.'),
  content: '<p>本周，全市各支部围绕“我为群众办实事”开展主题党日。望桥社区第一党支部把会场搬到河边，党员们一边清理河道，一边商量怎样让步道夜里更亮。</p><p>请党员同志们记下自己办成的一件小事，在下周的党小组会上分享。</p>',
})
export const weekDiaryView = () => {}
export const findLatestLotteryResult = () => ({
  remarks: '<p><b>上月答题抽奖结果已经揭晓</b></p><p>连续答题满20天的党员中，共有30名同志获得“学习之星”纪念书签，请到所在街道党群服务中心领取。</p>',
  resultPic: 'scene-6',
})

// Missed days: on weekends there is no quiz, and some days cannot be made up for.

function answerDay(date: string, user: User) {
  // Days in year-month-day form compare correctly as text, and today itself is left out. Noon is
  // added because a bare date is read as UTC, which can shift the weekday in local time.
  if (date >= day() || weekday(new Date(`${date}T12:00`)) > 4)
    return undefined
  const number = Number(date.replace(/-/g, ''))
  const isMadeUp = !!submissions.find(submissionId(user, `quiz-${date}`)) || number % 11 === 3
  // sfdt and sfbdt are never both 1, and length 0 means a day without questions. A number that
  // divides by 4, leaves 5 on division by 11 and 2 by 13 gives sfdt 0, sfbdt 0 and length 5, which
  // getLatelyWeiDaMonth takes as missed. Once an answer is stored for it, sfbdt becomes 1.
  return { day: Number(date.slice(8)), sfdt: number % 4 && !isMadeUp ? 1 : 0, sfbdt: isMadeUp ? 1 : 0, length: number % 13 ? 5 : 0 }
}

export function orderForMonthDtCalendar({ year, month }: Values, user: User) {
  // month counts from 1 while Date counts from 0, so day 0 of this month index is the last day of
  // the month wanted: 2 gives 28 or 29 days.
  const days = Array.from({ length: new Date(year, month, 0).getDate() }, (_, at) => String(at + 1).padStart(2, '0'))
  return days.map(date => answerDay(`${year}-${String(month).padStart(2, '0')}-${date}`, user)).filter(Boolean)
}

export function getLatelyWeiDaMonth(_: Values, user: User) {
  const isMissed = (date: string) => {
    const found = answerDay(date, user)
    return found?.length && !found.sfdt && !found.sfbdt
  }
  // The search runs from today backwards, so the latest missed day wins. If none turns up within
  // 60 days, today is returned.
  return Array.from({ length: 60 }, (_, back) => day(back)).find(isMissed) ?? day()
}

export const orderApplyGetDtInfo = ({ groupTime }: Values) => ({ ...groupOfDay(groupTime), pointExchangeId: `exchange-${groupTime}` })
export function saveOrderApplyDt(values: Values, user: User) {
  // Submitting comes first: if the group was already answered, the refusal leaves the order
  // unused.
  submit(values, user)
  if (orders.find(values.orderId))
    orders.update(values.orderId, { status: 2, useDate: now(), bdtData: values.groupId.replace('quiz-', '') })
}

// Points buy a missed day: the server picks it.
export function pointConvertId(query: Values, user: User) {
  // The day is chosen before the spending is added, and a day named in the query plays no part in
  // the choice.
  const id = `quiz-${getLatelyWeiDaMonth(query, user)}`
  spendings.add({ userId: user.id, mallName: '岚桥超市', name: '补答题', score: 150 })
  return { id, pointExchangeId: `exchange-${id}` }
}
export const pointConvertInfo = ({ groupId, pointExchangeId }: Values) => ({ ...groupOfDay(groupId.replace('quiz-', '')), pointExchangeId })

// Questions that members set

const questions = records<Values>(() => people.all().flatMap(({ id }) => [2, 2, 9, 16, 33, 40].map((back, at) => {
  // The contributions are used in turn for six questions per user. The youngest is two days old,
  // so nobody starts with today's question spent, and the oldest reach into earlier months for the
  // calendar.
  const [topicType, title, answers, learnTxt] = contributions[at % contributions.length]
  return {
    id: `topic-${id}-${at + 1}`,
    createUser: id,
    createTime: `${day(back)} 10:2${at}:00`,
    title,
    topicType,
    learnTxt,
    fileId: at % 3 ? '' : `scene-${at * 7 + 1}`,
    handleFlag: String(at % 3),
    originFlag: at % 2 ? '4' : '2',
    adoptFlag: at % 4 === 1 ? '1' : '0',
    answerList: answers.map(([text, isRight], nr) => ({ id: `option-${id}-${at + 1}-${nr + 1}`, title: text, right: isRight ? '1' : '0' })),
  }
})))
/**
 * Ids arrive as numbers or text, hence String on both sides. hasAskedToday compares strictly and
 * depends on createUser being stored as text.
 */
const isOf = ({ createUser }: Values, row: Values) => String(row.createUser) === String(createUser)
const hasAskedToday = ({ id }: User) => questions.all(row => row.createUser === id && row.createTime.startsWith(day())).length > 0

export const findUserQuestion = (_: Values, user: User) => hasAskedToday(user) ? refuse('今日已出题') : undefined
export const examUserTopicDetail = ({ id }: Values) => questions.get(id)
/**
 * This list is asked for with pages counted from 0, so page 0 becomes 1; examQuestionList passes
 * its page number on unchanged.
 */
export const getProblemList = (query: Values) => questions.page({ ...query, pageNo: Number(query.pageNo) + 1 }, row => isOf(query, row))
export const examQuestionList = (query: Values) => questions.page(query, row => isOf(query, row) && row.createTime.startsWith(query.createDay))
export const examUserTopicMonthCalendar = (query: Values) =>
  questions.all(row => isOf(query, row) && row.createTime.startsWith(query.dataMonth)).map(({ createTime }) => createTime)

export function saveUserExam({ loginId, addItems, topicType, ...values }: Values, user: User) {
  // addItems is JSON text. Options that already have an id keep it through an edit, and new ones
  // receive one.
  const answerList = JSON.parse(addItems).map((option: Values) => ({ ...option, id: option.id ?? newId() }))
  const question = { ...values, topicType: String(topicType), answerList }
  // An edit returns before the daily limit is checked, so the limit applies to new questions
  // alone.
  if (values.id)
    return void questions.update(values.id, question)
  if (hasAskedToday(user))
    refuse('每人每天只能出一道题，请明天再来')
  // The empty fileId stands before the spread, so a given one replaces it. The flags stand after
  // it, so a new question starts unhandled and not adopted whatever was sent.
  questions.add({ fileId: '', ...question, createUser: String(loginId), handleFlag: '0', originFlag: '2', adoptFlag: '0' })
}

export function countMonthAchievement({ year, month }: Values, { mainGroupId }: User) {
  const members = people.all(({ mainGroupId: group }) => group === mainGroupId)
  // A running number of months, despite the name; it shifts the figures from one month to the
  // next.
  const days = Number(year) * 12 + Number(month)
  // The months are compared as text, so month needs two digits. A month still ahead has no
  // figures, just the number of members.
  if (`${year}-${month}` > day().slice(0, 7))
    return { userTotal: members.length, wdtTotal: 0, averageDtl: 0, averageBfb: 0, userList: [] }
  const rows = members
    .map(({ nickname }, nr) => ({ userName: nickname, wdtNum: (nr * 5 + days * 3) % 11, right: 100 - (nr * 13 + days * 7) % 41 }))
    .sort((a, b) => a.wdtNum - b.wdtNum || b.right - a.right)
  // Worked out after the sort, so answered[nr] belongs to rows[nr]. The month is taken as 30 days:
  // 3 missed days give 100 - 3 / 0.3 = 90.
  const answered = rows.map(({ wdtNum }) => Math.round(100 - wdtNum / 0.3))
  return {
    userTotal: rows.length,
    wdtTotal: rows.reduce((sum, { wdtNum }) => sum + wdtNum, 0),
    averageDtl: Math.round(answered.reduce((sum, rate) => sum + rate, 0) / rows.length),
    averageBfb: Math.round(rows.filter(({ right }) => right > 90).length / rows.length * 100),
    userList: rows.map(({ userName, wdtNum, right }, nr) => ({ rank: nr + 1, userName, wdtNum, dtl: `${answered[nr]}%`, zql: `${right}%` })),
  }
}
