/*
 * Keeps notices and the inbox in two stores: a notice stands once in notices, and each recipient
 * has a row of their own in messages, tied to it by businessId. Sending adds the notice first and
 * then delivers the rows; reading, answering and deleting change the recipient's row and leave the
 * notice alone. The notice lists and the inbox look at the same rows but use separate read marks,
 * readResult and isRead. Messages without a businessId belong to the inbox alone.
 */
import type { Values } from '../data'
import { idsOf, newId, pageOf, records, refuse, reply } from '../data'
import type { User } from '../people'
import { groupOf, groups, people } from '../people'
import { meetings } from './meetings'

const hours = 3_600_000
/**
 * Counts back from the moment of the call, in milliseconds, so the sample rows keep their age
 * relative to the start and not to a fixed date.
 */
const ago = (count: number) => Date.now() - count * hours

interface Notice extends Values {
  id: string
  msgType: string
  title: string
  nodeMsg: string
  createTime: number
  senderId: string
  /** Hours in which the recipients may answer. */
  laterHourFeedback: number
  feedBack: '0' | '1'
  annexList: { fileId: string, fileName: string }[]
}

/**
 * The keys are the msgType codes of the notices. In capitals they also form the inbox category,
 * see delivered.
 */
const typeNames: Record<string, string> = { tzgg: '通知公告', hjtx: '换届提醒', hytx: '会议提醒', zzsh: '会议通知', fkqk: '反馈情况', xxtz: '学习通知' }

/**
 * Ids of people. They are the senders of the sample notices and the two users whom nodeMsgPrem2
 * gives the power to write.
 */
const secretary = '1002'
const committee = '1003'
/**
 * The extra fields are spread last and replace the defaults: notice-2 is sent by the secretary and
 * not by the committee because it says so there.
 */
const notice = (id: string, hoursAgo: number, msgType: string, title: string, nodeMsg: string, more: Partial<Notice> = {}): Notice =>
  ({ id, msgType, title, nodeMsg, createTime: ago(hoursAgo), senderId: committee, laterHourFeedback: 0.5, feedBack: '0', annexList: [], ...more })

const monthly: [msgType: string, title: string, nodeMsg: string][] = [
  ['tzgg', '关于按时交纳党费的通知', '请各位党员于本月25日前通过线上渠道交纳党费，支部组织委员负责核对台账。'],
  ['hytx', '支部委员会会议提醒', '支部委员会定于本周五下午召开，请各委员提前准备分管工作汇报。'],
  ['xxtz', '本月学习篇目已更新', '请大家在“泊学习”中完成本月必学篇目，并在主题党日交流体会。'],
  ['fkqk', '关于上期意见建议办理情况的反馈', '上期主题党日收集意见建议十一条，已办结九条，其余两条正在协调，办理结果将在公示栏公布。'],
]

/**
 * Seven single notices, then the four monthly ones for twelve months, 55 in all. They stand newest
 * first, which the seeding of messages relies on when it leaves the first few unread. Month 0 lies
 * 168, 318, 468 and 618 hours back, and month 1 starts at 888, so the months don't overlap.
 */
const notices = records<Notice>(() => [
  notice('notice-1', 2, 'tzgg', '关于召开全市基层党建工作推进会的通知', '各党（工）委：\n\n定于下周三上午9时在市行政中心二号会议室召开全市基层党建工作推进会，请各党（工）委书记和组织委员参加，并于本周五前报送参会名单。\n\n会议期间请将手机调至静音。', {
    feedBack: '1',
    laterHourFeedback: 72,
    annexList: [
      { fileId: 'poster-3-参会须知-请提前十五分钟入场.svg', fileName: '会场指引.JPG' },
      { fileId: 'agenda.pdf', fileName: '推进会议程及分组安排（征求意见稿）.pdf' },
      { fileId: 'scene-13', fileName: '会场外景.png' },
      { fileId: 'names.xlsx', fileName: '参会回执.xlsx' },
    ],
  }),
  notice('notice-2', 5, 'zzsh', '组织生活会议通知：学习贯彻市委全会精神', '兹定于下周召开支部党员大会，请全体党员准时参加。因故不能参加的，请在反馈中说明原因。', { senderId: secretary, feedBack: '1', laterHourFeedback: 0 }),
  notice('notice-3', 20, 'hjtx', '支部委员会即将任期届满', '本支部委员会任期将于三个月后届满，请按照换届流程做好准备。'),
  notice('notice-4', 30, 'hytx', '主题党日集合时间调整为上午八点半', '因天气原因，本周主题党日集合时间调整为上午八点半，地点不变。', { senderId: secretary }),
  notice('notice-5', 50, 'fkqk', '“微心愿”认领结果', '本月共收到群众微心愿二十六个，已全部由党员认领。', { senderId: secretary }),
  notice('notice-6', 75, 'xxtz', '请完成“每日一答”本周题目，名称较长的学习通知在列表里这样换行', '请在周日前完成本周题目。'),
  notice('notice-7', 100, 'tzgg', '关于报送志愿服务时长的通知', '请各支部汇总本季度志愿服务时长并上报。', { feedBack: '1', laterHourFeedback: 24 }),
  ...Array.from({ length: 12 }, (_, month) => monthly.map(([msgType, title, text], nr) =>
    notice(`notice-${month + 1}-${nr}`, 168 + 720 * month + 150 * nr, msgType, title, text, { senderId: nr % 2 ? secretary : committee }))).flat(),
])

/** What one user has received: a notice, which stands in the inbox too, or another message of the inbox. */
interface Message extends Values {
  recId: string
  /**
   * A user's id, or for the volunteer service the id made by ofVolunteers.
   */
  recUserId: string
  /** The notice. */
  businessId?: string
  category: string
  /**
   * The read mark of the inbox. Opening a notice through optNodeMsgRead sets readResult and leaves
   * this one as it is.
   */
  isRead: '0' | '1'
  createTime: number
  /** Of a notice: read, answered, and deleted from the notices. */
  readResult?: '0' | '1'
  /**
   * The answer given, as a key of feedNames.
   */
  feedType?: string
  /**
   * Hides the row from myReceiveList and countUnRead; the inbox goes on showing it.
   */
  isGone?: boolean
}

/**
 * Gives an empty text when nobody has the id.
 */
const nameOf = (id: unknown) => people.find(id)?.nickname ?? ''

/**
 * Makes one recipient's row from a notice. Both read marks start alike and the answer starts as
 * '0', not yet given. The category comes from the type: 'tzgg' becomes PARTY_NODE_TZGG.
 */
const delivered = ({ id, msgType, title, nodeMsg, createTime, senderId }: Notice, recUserId: string, isRead: '0' | '1' = '0'): Message => ({
  recId: newId(),
  recUserId,
  businessId: id,
  category: `PARTY_NODE_${msgType.toUpperCase()}`,
  msgTitle: title,
  content: nodeMsg,
  sender: nameOf(senderId),
  createTime,
  isRead,
  readResult: isRead,
  feedType: '0',
})

const others: [hoursAgo: number, category: string, msgTitle: string, content: string, sender?: string][] = [
  [1, '1', '本年度学时还差12学时', '您本年度已完成28学时，距离40学时的要求还差12学时。\n请在年底前完成网络课程或参加集中培训。', '培训中心'],
  [28, '2', '基层治理能力提升班开始报名', '培训班定于下月中旬开班，共三天，请在本周内完成报名。', '市委党校'],
  [52, '3', '您报名的清河护岸活动已通过审核', '请于周六上午八点在澄湖绿道西门集合，自带水杯。', '望桥志愿服务队'],
  [90, 'SYSTEM', '', '系统将于本周日凌晨维护，届时部分功能暂停使用。'],
]

/** What the volunteer service sends. It has an inbox of its own, under another receiver. */
const ofVolunteers = (userId: unknown) => `volunteer-${userId}`
const volunteering: typeof others = [
  [3, '3', '清河护岸行动集合地点调整', '本周六的清河护岸行动改在澄湖绿道西门集合，请自带水杯。', '志愿服务平台'],
  [26, '3', '您报名的“银龄课堂”即将开课', '请于周四下午两点到柳岸社区党群服务中心二楼，提前十分钟签到。', '志愿服务平台'],
  [71, '3', '志愿服务时长已登记', '您在社区义诊活动中的四小时服务时长已登记，感谢您的付出。', '志愿服务平台'],
  [120, 'OTHER', '志愿者意外保险说明', '凡通过平台报名的志愿者，活动期间均由社区统一投保。', '志愿服务平台'],
  ...Array.from({ length: 8 }, (_, nr): typeof others[number] => [160 + nr * 70, '3', `第${'八七六五四三二一'[nr]}期志愿服务简报`, '本期简报汇总了各社区志愿项目的开展情况和优秀志愿者事迹。', '志愿服务平台']),
]

/**
 * The first two rows are unread, the rest read. Without businessId and readResult they stay out of
 * the notice lists and counts.
 */
const plain = (rows: typeof others, recUserId: string) => rows.map(([hoursAgo, category, msgTitle, content, sender], nr): Message =>
  ({ recId: newId(), recUserId, category, msgTitle, content, sender, createTime: ago(hoursAgo), isRead: nr < 2 ? '0' : '1' }))

/**
 * Nobody receives a notice they sent, and nr counts what is left, so rows 0, 1, 2 and 4 are
 * unread. Some are then marked read and answered: notice-7, and the first two for ids that divide
 * by 3. An id like 1005, being odd, answers the second with '2', leave. A member who sent none and
 * whose id doesn't divide by 3 starts with 4 in countUnRead and 4 + 2 = 6 in
 * getCurrentUserInfoNum.
 */
const messages = records<Message>(() => people.all(({ party }) => party).flatMap(({ id }) => [
  ...notices.all(({ senderId }) => senderId !== id).map((row, nr) => ({
    ...delivered(row, id, nr < 5 && nr !== 3 ? '0' : '1'),
    ...(row.id === 'notice-7' || (nr < 2 && Number(id) % 3 === 0)) && { readResult: '1' as const, feedType: nr === 1 && Number(id) % 2 ? '2' : '3' },
  })),
  ...plain(others, id),
  ...plain(volunteering, ofVolunteers(id)),
]), 'recId')

const latestFirst = (a: { createTime: number }, b: { createTime: number }) => b.createTime - a.createTime
/**
 * Finds the row that ties a user to a notice, or undefined when there is none, which callers must
 * handle. Both ids are compared as text, so a number from a request matches too.
 */
const received = (msgId: unknown, userId: unknown) =>
  messages.all(({ businessId, recUserId }) => businessId === String(msgId) && recUserId === String(userId))[0]

// Notices

const rowOf = ({ id: msgId, msgType, title, createTime }: Notice) => ({ msgId, msgType, msgTypeName: typeNames[msgType], title, createTime })

/**
 * Title and type are filtered after the join, since they are read from the notice and not from the
 * recipient's row. An empty title, readResult or msgType filters nothing.
 */
export function myReceiveList({ title = '', readResult = '', msgType, ...page }: Values, user: User) {
  const rows = messages
    .all(row => row.recUserId === user.id && row.businessId && !row.isGone && (!readResult || row.readResult === readResult))
    .map(row => ({ ...rowOf(notices.get(row.businessId)), readResult: row.readResult }))
    .filter(row => row.title.includes(title) && (!msgType || row.msgType === msgType))
  // The count covers all matches, not just the page, and sorting comes before paging so that the
  // pages follow on from one another.
  return reply({ data: pageOf(rows.sort(latestFirst), page), count: rows.length })
}
export const mySendList = (page: Values, user: User) =>
  pageOf(notices.all(({ senderId }) => senderId === user.id).sort(latestFirst).map(rowOf), page)

export function nodeMsgDetail({ msgId, viewType }: Values, user: User) {
  const { senderId, ...row } = notices.get(msgId)
  // In the view of sent notices the user must be the sender, in any other view a recipient. A
  // sender who isn't a recipient thus needs viewType 'mySendList'. A row hidden by isGone still
  // counts as received.
  if (viewType === 'mySendList' ? senderId !== user.id : !received(msgId, user.id))
    return refuse('您不在该通知的接收范围内')
  return { ...row, senderName: nameOf(senderId) }
}

/**
 * Other inbox messages have no readResult and so are not counted.
 */
export const countUnRead = (_: Values, user: User) =>
  messages.all(row => row.recUserId === user.id && row.readResult === '0' && !row.isGone).length
/**
 * Without a row for this user the mark lands on a throwaway object and nothing changes.
 */
export const optNodeMsgRead = ({ msgId }: Values, user: User) => void Object.assign(received(msgId, user.id) ?? {}, { readResult: '1' })
/**
 * Sets a flag where updateReadByBusinessId removes the row, so the recipient still appears in
 * assignUserList.
 */
export const delMsgMyReceive = ({ msgId, userId }: Values) => void Object.assign(received(msgId, userId) ?? refuse('通知不存在'), { isGone: true })
/** Secretaries write to their members, a committee to its branches as well. */
export const nodeMsgPrem2 = (_: Values, { id }: User) =>
  ({ power: id === secretary || id === committee, userType: id === secretary ? 'dzb' : 'dgw' })

export const getUserResultInfo = ({ msgId, userId }: Values) => ({ feedType: received(msgId, userId)?.feedType })
export const optResult = ({ msgId }: Values, user: User) => getUserResultInfo({ msgId, userId: user.id })
/**
 * An empty answer is stored as '3', taken note of. The read mark is not touched.
 */
export const optSaveNodeMsg = ({ msgId, feedType }: Values, user: User) =>
  void Object.assign(received(msgId, user.id) ?? refuse('通知不存在'), { feedType: feedType || '3' })

const feedNames: Record<string, string> = { 0: '未反馈', 1: '按时参加', 2: '请假', 3: '已知悉' }
/**
 * One line per recipient, whether or not they have hidden the notice. The id is that of the
 * recipient's row, not of the person.
 */
export const assignUserList = ({ msgId, ...page }: Values) => pageOf(messages.all(({ businessId }) => businessId === msgId), page)
  .map(({ recId, recUserId, readResult, feedType = '0' }) => ({ id: recId, userName: nameOf(recUserId), readResult: readResult === '1' ? '已读' : '未读', feedResult: feedNames[feedType] }))

export function optSaveNodeMsgAdd({ annexInfo, assignUserIds, dataScope, ...values }: Values, user: User) {
  // Parsed before anything is stored, so text that isn't valid JSON throws and leaves no notice
  // behind. The keys change from fileid and filename to the spelling used in annexList.
  const annexList = JSON.parse(annexInfo).map(({ fileid: fileId, filename: fileName }: Values) => ({ fileId, fileName }))
  const row = notices.add({ ...values, msgType: 'tzgg', senderId: user.id, createTime: Date.now(), annexList })
  // May mix ids of people and of branches. The walk goes over the people, so somebody named both
  // directly and through a branch gets one message.
  const ids = idsOf(assignUserIds)
  people
    .all(({ id, party, mainGroupId }) => party && (dataScope === 'all_user' || ids.includes(id) || ids.includes(mainGroupId)))
    .forEach(({ id }) => messages.add(delivered(row, id)))
}

/** Tells those who take part in a meeting. */
export function optSendNodeMsg({ orgInfoId, title, nodeMsg, laterHourFeedback }: Values, user: User) {
  // The meeting's id is kept on the notice, from where meet_getMeetIdByMsgId reads it back. The
  // notice comes first because the recipients' rows need its id.
  const row = notices.add({ orgInfoId, title, nodeMsg, laterHourFeedback, feedBack: '1', msgType: 'zzsh', senderId: user.id, createTime: Date.now(), annexList: [] })
  meetings.get(orgInfoId).users.forEach(({ userId }) => messages.add(delivered(row, userId)))
}

/** Without one of its own: the next meeting of the sender's branch. */
export function meet_getMeetIdByMsgId({ msgId }: Values) {
  const { orgInfoId, senderId } = notices.get(msgId)
  const branch = people.get(senderId).mainGroupId
  return { entityId: orgInfoId ?? meetings.all(({ groupId }) => groupId === branch)[0]?.id }
}

/** What moves across the home screen. */
export const tzggAppShowView = () => ({ id: 'notice-1', title: '关于召开全市基层党建工作推进会的通知：请各党（工）委于本周五前报送参会名单', pmdsd: '30' })

export const hjtxInfo = (_: Values, user: User) => ({
  nodeMsg: `${user.mainGroupName}：\n\n本届支部委员会任期将于三个月后届满。请对照下面的流程图，提前向上级党组织书面请示，并做好党员大会的筹备工作。`,
  annexList: [
    { fileId: 'page-5-换届选举流程-请示.准备.选举.报批.svg' },
    { fileId: 'poster-2-换届纪律-严守纪律风清气正.svg' },
  ],
})

/** What a branch has on its own board. */
export const branchNotices = records<Values>(() => [
  { id: 'board-1', title: '本月党员先锋岗名单公示', createTime: ago(30), nodeMsg: '经支部委员会研究，本月党员先锋岗为：苏晚晴、程远舟。\n公示期五个工作日。', annexList: [{ fileId: 'scene-2', fileName: '公示现场.jpg' }, { fileId: 'names.docx', fileName: '先锋岗事迹材料.docx' }] },
  { id: 'board-2', title: '支部图书角本周更新二十册新书', createTime: ago(80), nodeMsg: '欢迎大家借阅，借期一个月。', annexList: [] },
  { id: 'board-3', title: '关于推荐优秀志愿者的通知', createTime: ago(200), nodeMsg: '请各党小组于月底前推荐一至二名优秀志愿者。', annexList: [] },
])
export const branchNodeDetail = ({ nodeId }: Values) => branchNotices.get(nodeId)

// The inbox

export const pageMsg = ({ recUserId, msgId, page, limit }: Values) => pageOf(
  messages.all(row => row.recUserId === recUserId && (!msgId || row.recId === msgId)).sort(latestFirst),
  { page, limit },
)
export function sbdProjectMsgList({ recUserId, ...query }: Values) {
  // The request names the plain user id, while the rows lie under the other receiver: 1001 is
  // looked up as volunteer-1001.
  const rows = messages.all(row => row.recUserId === ofVolunteers(recUserId)).sort(latestFirst)
  return reply({ data: pageOf(rows, { page: query.page, limit: query.limit }), count: rows.length })
}
/**
 * Counts notices and other messages alike, also notices hidden by isGone. Those of the volunteer
 * service have another receiver and don't count.
 */
export const getCurrentUserInfoNum = (_: Values, { id }: User) => messages.all(row => row.recUserId === id && row.isRead === '0').length
/**
 * Changes the inbox mark alone, so a notice read here is still unread for countUnRead. An unknown
 * recId has no effect.
 */
export const updateBox = ({ recId, isRead }: Values) => void Object.assign(messages.find(recId) ?? {}, { isRead })
export function updateReadByBusinessId({ businessId, recUserId, isRead, isDel }: Values) {
  const row = received(businessId, recUserId)
  // Removing the row takes the notice out of the inbox and the received notices at once. After
  // that nodeMsgDetail refuses it to this user, unless they open it as its sender.
  if (row && isDel === '1')
    messages.remove(row.recId)
  else if (row)
    row.isRead = isRead
}
export const innerMsg = ({ id }: Values) => void messages.remove(messages.get(id).recId)

// Who can be written to

const personRow = ({ id, nickname: userName, mainGroupName: orgName }: User) => ({ id, userName, orgName })

/** The members of a branch, by default the user's own. */
export const findDzbUserList = ({ mainDepId }: Values, user: User) => people
  .all(({ party, mainGroupId }) => party && mainGroupId === (mainDepId ?? user.mainGroupId))
  .map(member => ({ ...personRow(member), partyId: member.userNo, position: member.party?.dzbzw, mobile: Number(member.id) % 7 ? member.mobile : '', imageUrl: Number(member.id) % 4 ? member.photo : '' }))
/**
 * Without a name the search text is empty, which every nickname contains, so all party members are
 * listed.
 */
export const findNextAllUserList = ({ userName = '' }: Values) =>
  people.all(({ party, nickname }) => party && nickname.includes(userName)).map(personRow)
/**
 * Takes the groups directly beneath the one found for the user's branch, not those further down.
 */
export const findNextOrgUserList = (_: Values, user: User) => groups
  .filter(({ parentId }) => parentId === groupOf(user.mainGroupId)?.id)
  .map(({ id, name: orgName }) => ({ id, orgName }))
