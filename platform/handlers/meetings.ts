/*
 * Keeps the meetings of the party branches and answers what the app asks about them: lists,
 * details, sign-in and materials. A record stores just the outcomes that time cannot tell;
 * statusOf works out the rest from the start time at each request, and stateOf turns that into
 * what one particular user has to do. The lists are built from these two through rowOf. The
 * handlers change the records in place, so a sign-in or a cancellation moves a meeting between
 * lists without further steps. The samples are dated from the present, so there are meetings in
 * each phase.
 */
import dayjs from 'dayjs'
import type { Values } from '../data'
import { idsOf, isOfYear, newId, pageOf, records, refuse, reply } from '../data'
import type { User } from '../people'
import { groupOf, groups, people } from '../people'
import { qrCode } from '../qrCode'

/** "2026-03-01 09:30", so many minutes from now. */
const time = (minutes: number) => dayjs().add(minutes, 'minute').format('YYYY-MM-DD HH:mm')
/**
 * A negative count gives a day in the past. The clock is fixed, unlike in time, which counts from
 * this minute.
 */
const days = (count: number, clock: string) => `${dayjs().add(count, 'day').format('YYYY-MM-DD')} ${clock}`

/**
 * Status is deliberately absent, as it changes with the clock; ask statusOf for it.
 */
export interface MeetingRecord extends Values {
  id: string
  /** The branch that holds it. */
  groupId: string
  /**
   * One code or several joined by commas, such as "shyk,ztdr".
   */
  type: string
  /**
   * Year first and padded with zeros, so that comparing the texts also compares the times.
   */
  startTime: string
  createUser: string
  /** Only for what time alone does not tell: "3" registered, "4" invalid, "-" cancelled. */
  settled?: '3' | '4' | '-'
  /** Who takes part, and how they signed in. */
  users: { userId: string, signFlagName: string, signFlag?: string }[]
  /**
   * The ids in here have to be unique across meetings, because meet_optDelAnnex deletes by them
   * alone.
   */
  annexes: Values[]
}

/**
 * The code of a subtype is its index. The blank at 0 serves meetings without one, since Number('')
 * is 0.
 */
const subTypes = ['', '支部党员大会', '支部委员会', '党小组会', '党课', '支部党员大会、党课', '党小组会、党课']
const typeNames: Record<string, string> = { shyk: '三会一课', ztdr: '主题党日', mzpy: '民主评议' }

const photo = (nr: number) => ({ id: newId(), fileId: `scene-${nr}`, fileName: `现场照片${nr}.JPG`, fileUrl: '', type: '3' })
const paper = (name: string) => ({ id: newId(), fileId: `${newId()}.pdf`, fileName: name, fileUrl: '', type: '2' })

/** Every month of every branch, the latest first. */
const monthly: [type: string, subType: string, theme: string, agenda: string][] = [
  ['shyk', '1', '审议支部工作报告，讨论接收预备党员', '一、支部书记作工作报告；\n二、讨论接收预备党员；\n三、民主表决。'],
  ['shyk', '2', '研究党员志愿服务队排班与困难党员走访', '一、通报上月工作；\n二、确定志愿服务排班；\n三、安排走访慰问。'],
  ['shyk', '4', '从一座桥看群众路线', '一、支部书记讲党课；\n二、党员谈体会。'],
  ['ztdr', '', '清河护岸，党员先行', '一、重温入党誓词；\n二、沿河清理垃圾；\n三、交流心得。'],
  ['ztdr', '', '走进市档案馆，读一封家书', '一、参观馆藏；\n二、诵读家书；\n三、撰写观后感。'],
]

/**
 * Builds the sample meetings of one branch, which needs at least one member: the host and the
 * recorder are taken from the list. Without a secretary the first member hosts.
 */
function meetingsOf(groupId: string): MeetingRecord[] {
  const members = people.all(person => person.mainGroupId === groupId)
  const secretary = members.find(({ party }) => party?.dzbzw.includes('书记')) ?? members[0]
  const recorder = members[members.length - 1]
  // Gives each member a sign-in text according to the position in the branch.
  const sign = (of: (nr: number) => string) => members.map(({ id }, nr) => ({ userId: id, signFlagName: of(nr), signFlag: of(nr) === '已签到' ? '1' : '0' }))
  /** Among them, whoever owns the chat calls meetings too. */
  const isDrivers = members.some(({ id }) => id === '1009')
  // Goes up with each call of meeting, so ids follow the order of the calls below: the nine near
  // ones are 001 to 009, and the past ones start at 010.
  let count = 0

  // The id is worked out first and raises count, so createUser further down sees the new value. In
  // the drivers' branch, the odd numbers 001, 003 and so on thus belong to user 1009 and the
  // others to the secretary. That branch also invites just its first two members, unless more
  // brings its own users.
  const meeting = (startTime: string, type: string, subType: string, theme: string, agenda: string, more: Partial<MeetingRecord> = {}): MeetingRecord => ({
    id: `${groupId}${String(++count).padStart(3, '0')}`,
    groupId,
    type,
    subType,
    theme,
    wayFlag: '1',
    startTime,
    endTime: '',
    address: `${groupOf(groupId)!.name.replace(/第.党支部|党支部/, '')}党群服务中心二楼会议室`,
    hoster: secretary.nickname,
    hosterId: secretary.id,
    recorder: recorder.nickname,
    recorderId: recorder.id,
    duration: '2',
    ext: { agenda, contents: agenda },
    createUser: isDrivers && count % 2 ? '1009' : secretary.id,
    users: sign(() => '待签到').slice(0, isDrivers ? 2 : undefined),
    annexes: [],
    ...more,
  })

  // Repeats after four members: signed in, waiting, on leave, signed in.
  const mixed = sign(nr => ['已签到', '待签到', '请假', '已签到'][nr % 4])
  // Covers the phases one by one: a start in 40 minutes gives status 0, one 25 minutes ago gives
  // 1, and yesterday's gives 2. The two with settled show a cancelled and an invalid meeting.
  const near = [
    meeting(days(6, '14:30'), 'shyk', '1', '学习贯彻市委全会精神，部署下季度支部工作', '一、传达全会精神；\n二、讨论下季度工作计划；\n三、民主表决。'),
    meeting(days(3, '09:00'), 'ztdr', '', '把服务送到家门口', '一、集中学习；\n二、入户走访独居老人；\n三、登记微心愿。'),
    meeting(time(40), 'shyk,ztdr', '3', '网格里的民情怎么办', '一、通报本周民情；\n二、逐件认领；\n三、参观议事厅。'),
    meeting(time(-25), 'shyk', '4', '读懂基层治理的“最后一米”', '一、党课辅导；\n二、分组讨论；\n三、小结。', { users: mixed }),
    meeting(days(-1, '15:00'), 'shyk', '1', '选举出席街道党代会代表', '一、宣布选举办法；\n二、投票；\n三、公布结果。', { users: sign(nr => nr === 1 ? '请假' : '已签到') }),
    meeting(days(-2, '09:00'), 'ztdr', '', '重走红色交通线', '一、集合出发；\n二、现场讲解；\n三、交流体会。', { users: sign(nr => nr ? '待签到' : '已签到') }),
    meeting(days(20, '09:30'), 'mzpy', '', '年度组织生活会和民主评议党员', '一、通报会前准备；\n二、开展批评和自我批评；\n三、民主测评。'),
    meeting(days(5, '19:00'), 'shyk', '3', '夜校课程讨论', '一、讨论课程；\n二、分工。', { settled: '-' }),
    meeting(days(-9, '14:00'), 'shyk', '2', '研究老旧小区加装电梯协调方案', '一、听取居民意见；\n二、形成方案。', { settled: '4', users: sign(() => '未参加') }),
  ]

  // One member in five is on leave, and nr shifts which one: with nr 0 it is the fifth, with nr 1
  // the fourth. An odd nr adds the minutes as a document to the two photos.
  const over = (startTime: string, [type, subType, theme, agenda]: typeof monthly[number], nr: number) => meeting(startTime, type, subType, theme, agenda, {
    settled: '3',
    endTime: dayjs(startTime).add(90, 'minute').format('YYYY-MM-DD HH:mm'),
    users: sign(member => (member + nr) % 5 === 4 ? '请假' : '已签到'),
    annexes: [photo(3 + 10 * (nr % 3)), photo(nr % 10), ...nr % 2 ? [paper(`${theme.replace(/^.*：/, '').slice(0, 12)}（会议记录）.pdf`)] : []],
  })
  // Five meetings a month, five days apart: month 0 lies 12, 17, 22, 27 and 32 days back, and
  // month 1 starts at 42.
  const past = Array.from({ length: 24 }, (_, month) => monthly.map((plan, nr) => over(days(-12 - month * 30 - nr * 5, '14:30'), plan, month + nr))).flat()
  // These fall 345 and 710 days back, so the yearly review shows up under earlier years as well.
  const yearly = [1, 2].map(year => over(days(20 - year * 365, '09:30'), ['mzpy', '', `${dayjs().year() - year}年度民主评议党员`, '一、个人述评；\n二、民主测评；\n三、支部总结。'], year))
  return [...near, ...past, ...yearly]
}

export const meetings = records<MeetingRecord>(() => groups
  .filter(({ kind }) => kind === 'branch')
  .flatMap(({ id }) => meetingsOf(id)))

/**
 * The true keeps the fraction. Without it, half a minute before the start would be cut to 0, and
 * the meeting would count as begun.
 */
const minutesSince = (startTime: string) => dayjs().diff(startTime, 'minute', true)

/**
 * A settled outcome beats the clock. Otherwise a meeting runs for two hours from its start: after
 * 119 minutes it is still 1, from 120 on it is 2.
 */
function statusOf({ settled, startTime }: MeetingRecord) {
  const since = minutesSince(startTime)
  return settled ?? (since < 0 ? '0' : since < 120 ? '1' : '2')
}

/** What a user still has to do with a meeting, or has done. */
function stateOf(meeting: MeetingRecord, user: User) {
  const status = statusOf(meeting)
  if (status === '-' || status === '3' || status === '4')
    return { '-': '80', 3: '40', 4: '90' }[status]
  if (status === '0')
    return '00'
  // Anything but "待签到" counts, so a member on leave or signed in by hand has nothing left to do
  // either.
  const isSigned = meeting.users.some(({ userId, signFlagName }) => userId === user.id && signFlagName !== '待签到')
  if (status === '1')
    return isSigned ? '20' : '50'
  // The meeting is over but not registered yet. That is a task for the one who called it, and the
  // others are done.
  return meeting.createUser === user.id ? '30' : '60'
}
/**
 * The states in which something is left to do. A state missing here lands in the done list, so a
 * new one has to be considered for both.
 */
const todo = ['00', '20', '30', '50']

const rowOf = (meeting: MeetingRecord, user: User) => {
  const { id, theme, startTime, address, createUser } = meeting
  const createUserName = people.find(createUser)?.nickname
  return { id, theme, startTime, address, createUserName, stateFlag: stateOf(meeting, user), status: statusOf(meeting), initiatorFlag: createUser === user.id ? '1' : '0' }
}

/**
 * The type is looked for inside the text, so "shyk,ztdr" is found under either code, and an empty
 * type matches every meeting. The latest come first.
 */
function search({ type, dataYear, theme = '' }: Values, where: (meeting: MeetingRecord) => unknown) {
  return meetings
    .all(row => row.type.includes(type) && row.theme.includes(theme) && isOfYear(row.startTime, dataYear) && where(row))
    .sort((a, b) => a.startTime < b.startTime ? 1 : -1)
}

const isIn = ({ users, createUser }: MeetingRecord, { id }: User) => createUser === id || users.some(({ userId }) => userId === id)

/**
 * The state depends on the user and the hour, so rows are built before they can be filtered by it.
 * The comparison with isDone sends each row to exactly one of the two lists.
 */
function listOf(query: Values, user: User, isDone: boolean) {
  const rows = search(query, row => isIn(row, user)).map(row => rowOf(row, user))
    .filter(({ stateFlag }) => todo.includes(stateFlag) !== isDone && (!query.stateFlag || stateFlag === query.stateFlag))
  return reply({ data: pageOf(rows, query), count: rows.length })
}
export const meet_todoList = (query: Values, user: User) => listOf(query, user, false)
export const meet_doneList = (query: Values, user: User) => listOf(query, user, true)
/**
 * Shows what the branch holds, whether or not the user takes part. Here the filter is the status
 * of the meeting, not the user's own state.
 */
export function meet_selfListOfGroupId(query: Values, user: User) {
  const rows = search(query, row => row.groupId === String(query.orgId)).map(row => rowOf(row, user))
    .filter(({ status }) => !query.status || status === query.status)
  return reply({ data: pageOf(rows, query), count: rows.length })
}

/**
 * Finds the word inside the title, so a deputy ("副书记") qualifies as well. People without party
 * data do not.
 */
const isSecretary = ({ party }: User) => party?.dzbzw.includes('书记')
export const prem = (_: Values, user: User) => isSecretary(user) ? null : refuse('您没有发起会议的权限')

/**
 * Participants and materials are left out because participateUserList and annexList deliver them.
 */
export function orgLifeDetail({ orgLifeId }: Values, user: User) {
  const { users: _, annexes: __, ...meeting } = meetings.get(orgLifeId)
  return {
    ...meeting,
    typeName: meeting.type.split(',').map(type => typeNames[type]).join(),
    subTypeName: subTypes[Number(meeting.subType)] ?? '',
    status: statusOf(meetings.get(orgLifeId)),
    createUserName: people.find(meeting.createUser)?.nickname,
    editPower: meeting.createUser === user.id,
  }
}

/**
 * The id made here, meeting and user joined by a hyphen, comes back to meet_manualSign, which
 * reads the user from its end.
 */
export const participateUserList = ({ orgInfoId }: Values) => meetings.get(orgInfoId).users.map(({ userId, ...sign }) => {
  const { nickname: userName, photo: imageUrl, mobile } = people.get(userId)
  // Some have no picture.
  return { id: `${orgInfoId}-${userId}`, orgLifeId: orgInfoId, userId, userName, imageUrl: Number(userId) % 4 ? imageUrl : '', mobile, ...sign }
})
export const annexList = ({ orgInfoId }: Values) => meetings.get(orgInfoId).annexes

export function meet_updateUndo({ id }: Values, user: User) {
  const meeting = meetings.get(id)
  if (meeting.createUser !== user.id)
    return refuse('只能取消本人发起的会议')
  // The record stays, with status "-" and state 80, so it moves to the done list instead of
  // vanishing.
  meeting.settled = '-'
}

export const signCode = ({ orgLifeId }: Values) => ({
  codeTxt: qrCode(JSON.stringify({ orgLifeId, timestamp: Date.now() })),
  explanation: '请参会人员打开“泊岚桥”，点击右上角“扫一扫”签到。会议开始两小时后停止签到。',
})
/** What the scanner of a participant sends. */
export function meet_sign({ orgLifeId }: Values, user: User) {
  // An unknown meeting and a user who is not invited end in the same refusal.
  const row = meetings.find(orgLifeId)?.users.find(({ userId }) => userId === user.id)
  if (!row)
    return refuse('您不在本次会议的参会人员名单中')
  row.signFlagName = '已签到'
  return reply({ message: '签到成功' })
}
export function meet_manualSign({ orgLifeId, id }: Values) {
  // The hyphen belongs to the comparison: without it, a userId that is the tail of a longer one
  // would match too.
  const row = meetings.get(orgLifeId).users.find(({ userId }) => String(id).endsWith(`-${userId}`))
  if (!row)
    return refuse('参会人员不存在')
  row.signFlagName = '手动签到'
  return reply({ message: '手动签到成功' })
}

/** Materials count only for a meeting that most came to. */
export function verifySignInRate({ orgInfoId }: Values) {
  const { users } = meetings.get(orgInfoId)
  const here = users.filter(({ signFlagName }) => signFlagName !== '待签到').length
  // More than half is needed: 3 of 5 pass, as 6 > 5, while 2 of 5 are refused with 40%.
  return here * 2 > users.length ? null : refuse(`签到率${Math.round(100 * here / users.length)}%，未达到50%，暂不能添加会议资料`)
}

const newAnnexes = (annexVoList: Values[] = []) => annexVoList.map(annex => ({ ...annex, id: annex.id || newId() }))

/** Registers a meeting with its pictures. */
export function meet_optSaveOver({ id, endTime, annexVoList }: Values) {
  const meeting = meetings.get(id)
  // New materials are added to those already there, whereas meet_edit replaces the lot. Status 3
  // then takes the meeting off the author's tasks.
  Object.assign(meeting, { endTime, settled: '3', annexes: [...meeting.annexes, ...newAnnexes(annexVoList)] })
}
export const meet_optAddAnnex = ({ orgLifeId, annexVoList }: Values) => void meetings.get(orgLifeId).annexes.push(...newAnnexes(annexVoList))
export function meet_optDelAnnex({ ids }: Values) {
  const gone = idsOf(ids)
  // The request does not name a meeting, so each one is searched. Ids that match nothing change
  // nothing.
  meetings.all().forEach((meeting) => { meeting.annexes = meeting.annexes.filter(({ id }) => !gone.includes(id)) })
}
