/*
 * Keeps one report per user, in which a party member reports in to a home community, and carries
 * it through its states. A submission makes it pending, an audit approves or rejects it, and a new
 * submission makes it pending again. The sample reports are derived from each member's position in
 * a list, joined with data from people and areas. The form view merges the report with the
 * person's own data and with project counts that are asked from the volunteer handler on each
 * call, not stored here.
 */
import type { Values } from '../data'
import { pageOf, records, refuse, reply } from '../data'
import type { User } from '../people'
import { people } from '../people'
import { areas } from './areas'
import { getSbdDycyxm } from './volunteer'

const weekdays = ['周一', '周二', '周三', '周四', '周五', '周六', '周日']
const skills = ['医疗急救', '法律咨询', '家电维修', '文艺辅导', '心理疏导', '书法绘画', '园艺养护', '电脑网络']
const services = [['1,11', '河道清理'], ['1,13', '垃圾分类'], ['2,22', '义诊理发'], ['3,31', '理论宣讲'], ['4,41', '敬老助残'], ['5', '应急值守']]
const communities = areas.filter(({ lwLx }) => lwLx === 8)
/**
 * Whatever is not 预备党员 counts as 正式党员, a user without party included.
 */
const typeOf = ({ party }: User) => party?.dzbzw === '预备党员' ? '预备党员' : '正式党员'

/** Weekday and part of the day, and as some old entries are: without the words. */
const time = (day: number, part: number) => ({ weekDay: day, type: part, ...day !== 6 && { xqAndSjdText: `${weekdays[day - 1]}-${['上午', '下午', '晚上'][part - 1]}` } })

const [pending, rejected, approved] = [0, 1, 2]
/**
 * Members missing here start as approved. As pending is 0, the lookup below needs ??: with || a
 * pending member would become an approved one.
 */
const states: Record<string, number> = { 1001: approved, 1002: pending, 1004: rejected, 1010: pending, 1013: pending, 1015: rejected }
const causes: Record<string, string> = { 1004: '居住地社区与网格登记不一致，请核对后重新提交；如近期搬家，请在变更原因中说明，并携带居住证明到社区党群服务中心更新网格信息。' }

const members = ['1001', '1002', '1004', ...Array.from({ length: 14 }, (_, nr) => String(1010 + nr))]
const reports = records(() => members.map((userId, nr) => {
  const { nickname, mobile, sex, qq, birthday, party } = people.get(userId)
  // The members are dealt out over four communities in turn, so areas must hold at least four
  // entries with lwLx 8; with fewer, this destructuring throws.
  const { groupId, pathName } = communities[nr % 4]
  // The position nr spreads gaps and lists over the members. For 1011 it is 4: slice(1) leaves
  // steps 1, 2 and 3, which pick services 5, 0 and 1 after the modulo, and the skills are (4, 7,
  // 9) % 8 = 4, 7, 1 with ids 5, 8, 2. The member at 8 has no skills, which the form view turns
  // into null.
  return {
    userId,
    fullname: nickname,
    mobile: nr === 7 ? '' : mobile,
    address: nr % 3 ? '' : `幸福里${nr + 3}幢${nr % 4 + 1}0${nr % 3 + 1}室`,
    gzdw: party?.gzdw,
    gzzw: '',
    sssqId: groupId,
    sssq: pathName,
    sex,
    qq,
    birthday,
    auditStatus: states[userId] ?? approved,
    cause: causes[userId] ?? '',
    userFwsjs: [time(6, 1), time(6, 2), ...nr % 2 ? [] : [time(3, 3), time(7, 1)]],
    userFwxmList: [0, 1, 2, 3].slice(nr % 3).map(step => services[(nr + step) % 6]).map(([fwxmId, name]) => ({ fwxmId, name })),
    userZytcList: nr === 8 ? [] : [0, 3, 5].slice(nr % 2).map(step => (nr + step) % 8).map(index => ({ zytcId: index + 1, name: skills[index] })),
  }
}), 'userId')

const joined = (ywType: unknown, user: User): number => getSbdDycyxm({ ywType }, user).envelope.count

/** Who has not reported in to a community gets an empty answer. */
export const partyMemberIsReport = ({ id }: Values) => reports.find(id) ? { userId: id } : null
export const partyMemberDetail = ({ id }: Values) => ({ gzdw: people.get(id).party?.gzdw, gzzw: people.get(id).party?.dzbzw })

export function partyMemberFormInfo({ id }: Values) {
  const report = reports.get(id)
  const user = people.get(id)
  const isApproved = report.auditStatus === approved
  // skill is joined from the report's own list, so it is '' where userZytcList goes out as null.
  // Scores are added for approved reports alone; yhxj lies between 3 and 5, as 1001 gets 3 + 1001
  // % 3 = 5.
  return {
    ...report,
    userZytcList: report.userZytcList.length ? report.userZytcList : null,
    photo: Number(id) % 3 ? user.photo : '',
    mz: user.party?.mz,
    rdsj: user.party?.rdsj,
    qrzxl: '大学本科',
    skill: report.userZytcList.map(({ name }) => name).join('、'),
    ...isApproved && { yhxj: 3 + Number(id) % 3, totalTime: '46小时30分钟', zjf: 328, sscd: 4.9, fwtd: 5, zysp: 4.7 },
    wksProject: joined('B', user),
    jxzProject: joined(4, user),
    yjsProject: joined(5, user),
    ygdProject: joined(6, user),
  }
}

export function partyMemberReport(values: Values, user: User) {
  if (!values.sssqId)
    refuse('请选择居住地社区')
  const report = reports.find(user.id) ?? reports.add({ userId: user.id })
  // A repeated submission reuses the member's row, and what values leaves out keeps its old
  // content. The fixed fields come last, so values cannot choose the user or the outcome, and an
  // earlier cause is cleared.
  Object.assign(report, values, { userId: user.id, auditStatus: pending, cause: '' })
  return reply({ data: { userId: user.id }, message: '提交成功，请等待社区审核' })
}

export function partyMemberList({ auditStatus, keyWord, partyType, ...query }: Values) {
  const types = ['正式党员', '预备党员', '发展对象', '入党积极分子']
  // auditStatus 10 selects every report that is no longer pending; another number must equal the
  // state itself. partyType counts from 1, so 2 means 预备党员, while 3 and 4 match nobody because
  // typeOf knows two kinds.
  const rows = reports.all(report => (Number(auditStatus) === 10 ? report.auditStatus !== pending : report.auditStatus === Number(auditStatus))
    && (!keyWord || report.fullname.includes(keyWord))
    && (!partyType || typeOf(people.get(report.userId)) === types[Number(partyType) - 1])
    // All of them reported in this year.
    && (!query.dataYear || Number(query.dataYear) === new Date().getFullYear()))
  // count is taken before paging, so it is the number of all matches and not of the rows sent.
  return reply({
    count: rows.length,
    data: pageOf(rows, query).map(({ userId, fullname, auditStatus, mobile }) => {
      const user = people.get(userId)
      return { userId, fullname, auditStatus, mobile, photo: Number(userId) % 3 ? user.photo : '', partyType: typeOf(user), mainDepName: user.mainGroupName }
    }),
  })
}

export function partyMemberAudit({ userId, auditStatus, cause = '' }: Values) {
  // An audit decides pending reports alone. A decided one opens again through partyMemberReport.
  if (reports.get(userId).auditStatus !== pending)
    refuse('该申请已审核')
  reports.update(userId, { auditStatus: Number(auditStatus), cause })
  return reply({ message: Number(auditStatus) === approved ? '审核通过' : '已退回该申请' })
}
