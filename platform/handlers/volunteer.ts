/*
 * Serves volunteer projects from registration through audit and sign-up to rating. Everything
 * turns on ywType: -1 is a draft, 0 waits for the audit, 1 is approved before recruiting begins, 2
 * recruits and 7 was turned down; states 3 to 6 come only from the initial records, as no handler
 * sets them. Handlers change the project record that the store hands out, while lists and details
 * pass through shown, which works out the head counts afresh. Sign-ups live in the project's
 * userBmpjList and point to a post by gwId.
 */
import { plan, sampleAddress } from '../contents'
import type { Values } from '../data'
import { day, newId, now, pageOf, records, refuse, reply } from '../data'
import type { User } from '../people'
import { people } from '../people'
import { areas } from './areas'

/**
 * A project's type is written as parent and child, such as '1,11', or as the parent alone where
 * there are no children, as with '5'. The search in getZyxmcxlb depends on that form.
 */
const types = [
  { value: '1', label: '环境整治', children: [{ value: '11', label: '河道清理' }, { value: '12', label: '植树护绿' }, { value: '13', label: '垃圾分类' }] },
  { value: '2', label: '便民服务', children: [{ value: '21', label: '家电维修' }, { value: '22', label: '义诊理发' }, { value: '23', label: '代办跑腿' }] },
  { value: '3', label: '文化宣讲', children: [{ value: '31', label: '理论宣讲' }, { value: '32', label: '文艺演出' }] },
  { value: '4', label: '关爱帮扶', children: [{ value: '41', label: '敬老助残' }, { value: '42', label: '儿童托管' }] },
  { value: '5', label: '应急值守' },
]
export const getSbdProjecctFwxm = () => types

interface Post { gwid: string, gwmz: string, yzmrs: number, gwms: string }
/**
 * Posts and sign-ups belong together: each entry's gwId must match a gwid in projectGwList, or it
 * is missing from that post's count.
 */
interface Project extends Values { projectId: string, ywType: number, ownerId: string, projectGwList: Post[], userBmpjList: Values[] }

/**
 * Below zero, so that the tests for states above 0 or from 1 to 6 leave drafts out.
 */
const draft = -1
/** How many days from now: recruiting from and to, the project from and to. */
const spans: Record<number, [number, number, number, number]> = {
  [draft]: [5, 12, 14, 15],
  0: [3, 10, 12, 13],
  1: [2, 9, 11, 12],
  2: [-3, 4, 6, 7],
  3: [-9, -1, 2, 3],
  4: [-14, -4, -1, 2],
  5: [-24, -14, -10, -8],
  6: [-70, -60, -55, -54],
  7: [1, 8, 10, 11],
}

/**
 * The state picks the row of spans. Posts are written as name:places and parted by commas, so a
 * name can hold neither sign. The position gives the project its id, owner and picture and decides
 * some special cases, so new rows belong at the end.
 */
const titles: [name: string, type: string, area: string, state: number, posts: string, text: string][] = [
  ['清河护岸：澄湖绿道周末清洁行动', '1,11', '望桥社区', 2, '河岸清理:12,物资保障:3', '沿澄湖绿道西段清理岸边垃圾和水面漂浮物。\n请穿防滑鞋，手套和工具由社区统一准备。'],
  ['“银龄课堂”手机教学', '2,23', '柳岸社区', 2, '授课老师:2,一对一辅导员:8', '教老年居民使用手机挂号、缴费和视频通话，每人结对辅导一至两位老人。'],
  ['小区充电桩安全巡查', '5', '望桥社区', 2, '巡查员:1', '晚间巡查电动自行车充电区域，劝导飞线充电。'],
  ['端午包粽子，送给独居老人', '4,41', '灯市社区', 2, '包粽能手:6,入户慰问:6', '上午集中包粽子，下午分组送到三十二位独居老人家中，陪老人聊聊天。'],
  ['岭上茶园采收帮工', '1,12', '岭上社区', 2, '采茶:20', '春茶抢收期人手不足，请党员志愿者到茶园帮工半天。'],
  ['社区图书角整理开放', '3,31', '书院社区', 1, '图书编目:4', '为新到的六百册图书编目上架，并排好每周开放值班表。'],
  ['暑期“四点半课堂”', '4,42', '望桥社区', 1, '作业辅导:6,安全员:2', '放学后陪伴双职工家庭的孩子完成作业，组织阅读和手工活动。'],
  ['便民集市：家电免费维修', '2,21', '莲塘社区', 3, '维修师傅:5,登记引导:3', '为居民免费检修小家电，更换零件只收成本费。'],
  ['老街夜游文明引导', '3,32', '灯市社区', 3, '引导员:10', '夜游高峰时段引导游客、提供问询和应急药品。'],
  ['防汛值守：临江堤段巡查', '5', '江堤社区', 4, '巡堤员:16,后勤:4', '按班次巡查堤段，发现渗漏、塌陷立即上报。'],
  ['“红色故事”进校园', '3,31', '书院社区', 4, '宣讲员:4', '老党员和青年党员搭档，把身边的故事讲给孩子们听。'],
  ['社区义诊与理发日', '2,22', '望桥社区', 5, '义诊医生:4,理发师:4,秩序维护:4', '量血压、测血糖、免费理发，行动不便的老人由志愿者上门接送。'],
  ['松溪村道两旁植树', '1,12', '岭上社区', 5, '植树:15', '在进村道路两旁补种桂花和香樟一百二十株。'],
  ['垃圾分类入户宣传', '1,13', '柳岸社区', 5, '宣传员:10', '逐户发放分类指南，解答投放疑问。'],
  ['迎新春写春联送祝福', '3,32', '望桥社区', 6, '书写春联:6,分发:4', '现场写春联三百副，送给居民和环卫工人。'],
  ['冬日暖阳：困难家庭走访', '4,41', '云栖社区', 6, '走访员:8', '走访十六户困难家庭，送去棉被和取暖器，记录需求清单。'],
  ['老旧小区楼道清理', '1,13', '莲塘社区', 0, '清理员:12', '清理楼道堆物，疏通消防通道。'],
  ['盲人影院：为您讲电影', '4,41', '渡口社区', 0, '讲述人:3,接送陪护:10', '为视障居民讲述一部电影，并负责往返接送。'],
  ['共享雨伞点位维护', '2,23', '柳岸社区', 7, '维护员:3', '每周检查六个共享雨伞点位，修补破损雨伞。'],
  ['深夜食堂志愿服务', '2,23', '灯市社区', 7, '帮厨:4', '为夜班环卫工人和司机准备热餐。'],
  ['邻里节场地布置', '3,32', '望桥社区', draft, '布置:6', '搭建舞台、悬挂横幅、摆放桌椅。'],
  ['楼栋长结对认亲', '4,41', '江堤社区', draft, '楼栋长:8', '楼栋长与高龄老人结对，每周至少探望一次。'],
]

/**
 * Spans count forward from today, so the sign is turned for day.
 */
const at = (days: number, time: string) => `${day(-days)} ${time}`
/**
 * At most 1 + 3 + 4 = 8 of these ids are reached by the slice below, and each must be known to
 * people.
 */
const cycle = ['1001', '1010', '1011', '1002', '1012', '1016', '1018', '1004', '1014', '1020', '1024']

/**
 * The ratings start at zero, and more comes last so that it can replace them. Anyone who is not a
 * probationary member counts as a full one, even without party data.
 */
function participant({ id: userId, nickname: userName, party, mainGroupName: mainDepName, mobile }: User, { gwid: gwId, gwmz }: Post, more: Values = {}) {
  const partyType = party?.dzbzw === '预备党员' ? '预备党员' : '正式党员'
  return { id: newId(), userId, userName, gwId, gwmz, phpto: Number(userId) % 3 ? '1' : '', partyType, mainDepName, mobile, sscd: 0, fwtd: 0, zysp: 0, pjnr: '', ...more }
}

/** The fields of a project that tell where it is. */
function placed(community: string) {
  // Climbs from community to town to district. The name must exist in areas with both parents
  // above it; otherwise reading the next property throws.
  const area = areas.find(({ lwName }) => lwName === community)!
  const town = areas.find(({ groupId }) => groupId === area.parentId)!
  const district = areas.find(({ groupId }) => groupId === town.parentId)!
  return {
    ssqy: district.lwName,
    ssqyId: district.groupId,
    ssxzjd: town.lwName,
    ssxzjdId: town.groupId,
    sssq: community,
    sssqId: area.groupId,
    path: [area.path.replace(/\.$/, '')],
  }
}

const projects = records<Project>(() => titles.map(([projectName, projectType, community, ywType, posts, projectDes], nr) => {
  const place = placed(community)
  const ownerId = nr % 2 ? '1004' : '1003'
  const owner = people.get(ownerId)
  const projectId = `project-${nr + 1}`
  const [zmStart, zmEnd, start, end] = spans[ywType]
  // '河岸清理:12,物资保障:3' in the first project becomes project-1-1 with 12 places and project-1-2 with
  // 3.
  const projectGwList = posts.split(',').map((post, index): Post => {
    const [gwmz, count] = post.split(':')
    return { gwid: `${projectId}-${index + 1}`, gwmz, yzmrs: Number(count), gwms: `负责${gwmz}，服从现场负责人安排，提前十分钟签到。` }
  })
  // Nobody can have signed up for a draft, a project still waiting or one turned down.
  const hasMembers = ywType >= 2 && ywType <= 6
  // Two projects that recruit wait for the first member.
  const members = hasMembers && nr !== 0 && nr !== 4 ? cycle.slice(nr % 2, nr % 2 + 3 + nr % 5) : []
  const picture = sampleAddress(`scene-${nr * 3 + 5}.svg`)
  // Members are cut to the sum of all places and dealt to the posts in turn. The third project has
  // one place, so only one of its five candidates stays. In pjzt, 0 marks a rated member and 1 one
  // still to be rated.
  return {
    projectId,
    ownerId,
    projectName,
    projectType,
    projectDes,
    // Two have no picture.
    projectFjList: nr === 2 || nr === 12 ? [] : [{ fjId: `scene-${nr * 3 + 5}`, url: picture, fjName: '活动现场.jpg', projectId }],
    projectGwList,
    userBmpjList: members.slice(0, projectGwList.reduce((sum, { yzmrs }) => sum + yzmrs, 0)).map((id, index) => participant(
      people.get(id),
      projectGwList[index % projectGwList.length],
      ywType === 6 || (ywType === 5 && index === 1) ? { pjzt: 0, sscd: 5, fwtd: 5, zysp: 4, pjnr: '准时到岗，耐心细致，居民评价很好。' } : { pjzt: 1 },
    )),
    ...place,
    address: `${place.ssxzjd}${community}党群服务中心`,
    fwsc: String(2 + nr % 4),
    projectStartTime: at(start, nr % 3 ? '09:00:00' : '14:30:00'),
    projectEndTime: at(end, '17:30:00'),
    zmStartTime: at(zmStart, '08:00:00'),
    zmEndTime: at(zmEnd, '18:00:00'),
    serviceObj: '社区居民',
    lxr: owner.nickname,
    lxdh: owner.mobile,
    sfzc: ywType === draft ? 0 : 1,
    ywType,
    cause: ywType === 7 ? '活动时间与街道统一安排冲突，请调整后重新申报。' : ywType > 0 ? '方案可行，请做好安全保障。' : '',
    wcqk: ywType === 6 ? '活动顺利完成，服务居民一百二十余人次。' : '',
    zlscsfwc: ywType === 6 ? 0 : 1,
  }
}), 'projectId')

/** A project as a user sees it. An empty list is sent as null, or not at all. */
function shown(project: Project, user: User) {
  const { projectGwList, userBmpjList, projectFjList } = project
  // The counts come after the spread so that they replace anything stored under the same names.
  // Number is needed because posts are stored as the form sent them, and adding text would join
  // digits instead of summing. bmcs counts the asking user's own sign-ups.
  return {
    ...project,
    projectFjList: projectFjList.length ? projectFjList : null,
    userBmpjList: userBmpjList.length ? userBmpjList : undefined,
    projectGwList: projectGwList.length ? projectGwList.map(post => ({ ...post, szmrs: userBmpjList.filter(({ gwId }) => gwId === post.gwid).length })) : null,
    szmrs: userBmpjList.length,
    yzmrs: projectGwList.reduce((sum, { yzmrs }) => sum + Number(yzmrs), 0),
    bmcs: userBmpjList.filter(({ userId }) => userId === user.id).length,
  }
}

function list(query: Values, user: User, where: (project: Project) => unknown) {
  const rows = projects.all(project => where(project) && (!query.keyWord || `${project.projectName}${project.sssq}`.includes(query.keyWord)))
  // The count is taken before paging, so it covers all matches and not just the page.
  return reply({ data: pageOf(rows, query).map(project => shown(project, user)), count: rows.length })
}

const isOpen = ({ ywType }: Project) => ywType >= 1 && ywType <= 6

export const getSbdProjecct = ({ id }: Values, user: User) => shown(projects.get(id), user)
export const getJqxmLb = (query: Values, user: User) => list(query, user, ({ ywType }) => ywType >= 1 && ywType <= 4)
export const getZyxmlb = (query: Values, user: User) => list(query, user, isOpen)

/** Whether the project begins at one of the times of the week. */
function isAt({ projectStartTime }: Project, times: Values[]) {
  const start = new Date(projectStartTime)
  // Morning is 1, from 12 to before 18 is 2, later is 3. A project on Sunday at 14:30 matches
  // weekDay 7 and type 2, since getDay gives 0 for Sunday.
  const type = start.getHours() < 12 ? 1 : start.getHours() < 18 ? 2 : 3
  return times.some(time => Number(time.weekDay) === (start.getDay() || 7) && Number(time.type) === type)
}
/**
 * Filters left empty are skipped. The added comma makes whole parts match: '1' finds '1,11'
 * because '1,11,' begins with '1,', and '1,11' finds just that child type.
 */
export const getZyxmcxlb = (query: Values, user: User) => list(query, user, project => isOpen(project)
  && (['ssqyId', 'ssxzjdId', 'sssqId'] as const).every(field => !query[field] || project[field] === String(query[field]))
  && (!query.projectType || `${project.projectType},`.startsWith(`${query.projectType},`))
  && (!query.fwsjList?.length || isAt(project, query.fwsjList)))

/** The letters stand for several states. */
const isIn = ({ ywType }: Project, filter: unknown) =>
  filter === 'A' ? ywType > 0 : filter === 'B' ? ywType >= 1 && ywType <= 3 : ywType === Number(filter)
/**
 * Without ywType no state matches and the list is empty, unlike in getMyXmlb, where leaving it out
 * shows all states.
 */
export const getSbdDycyxm = (query: Values, user: User) => list(query, user, project =>
  isIn(project, query.ywType) && project.userBmpjList.some(({ userId }) => userId === user.id))
export const getSbdProjecctXmshlb = (query: Values, user: User) => list(query, user, project => isIn(project, query.ywType))
export const getMyXmlb = ({ ywType, keyYear, keyMonth, keyDay, ...query }: Values, user: User) => list(query, user, (project) => {
  // As numbers, a month asked for as '03' or 3 finds the same projects.
  const [year, month, date] = project.projectStartTime.slice(0, 10).split('-').map(Number)
  return project.ownerId === user.id
    && (ywType === undefined || isIn(project, ywType))
    && (!keyYear || Number(keyYear) === year) && (!keyMonth || Number(keyMonth) === month) && (!keyDay || Number(keyDay) === date)
})

// Taking part

const recruiting = (id: unknown) => {
  // Joining and leaving both pass through here, so sign-ups change only in state 2. The record
  // itself is returned, as the callers change it.
  const project = projects.get(id)
  return project.ywType === 2 ? project : refuse('该项目不在招募期内')
}

export function sbdProjecctXmbm({ projectId, gwId }: Values, user: User) {
  const { projectGwList, userBmpjList } = recruiting(projectId)
  const post = projectGwList.find(({ gwid }) => gwid === gwId) ?? refuse('岗位不存在')
  // One sign-up per project, whatever the post. This and the next check rely on refuse ending the
  // call, or the entry would be added all the same.
  if (userBmpjList.some(({ userId }) => userId === user.id))
    refuse('您已报名该项目')
  // A post with 12 places takes its twelfth member while 11 are entered and refuses the next.
  if (userBmpjList.filter(entry => entry.gwId === gwId).length >= Number(post.yzmrs))
    refuse('该岗位已招满，请选择其他岗位')
  userBmpjList.push(participant(user, post, { pjzt: 1 }))
  return reply({ message: '报名成功' })
}
export function sbdProjecctQxbm({ projectId, gwId }: Values, user: User) {
  const project = recruiting(projectId)
  // The filtered list is a new array, so it has to be set on the project. Only the user's entry
  // for this very post goes; if there is none, the answer is still a success.
  project.userBmpjList = project.userBmpjList.filter(entry => entry.userId !== user.id || entry.gwId !== gwId)
  return reply({ message: '已取消报名' })
}

export const sbdProjecctMemberList = ({ projectId, ...query }: Values) => {
  const rows = projects.get(projectId).userBmpjList
  // The entries keep the picture under phpto, and the client gets it as photo; the stored rows
  // stay as they are.
  return reply({ data: pageOf(rows, query).map(({ phpto: photo, ...row }) => ({ ...row, photo })), count: rows.length })
}

// Owners and auditors

export function sbdProjecctXmdj(values: Values, { id: ownerId }: User) {
  // The lists stand in the address too, field by field.
  const sent = Object.fromEntries(Object.entries(values).filter(([name]) => !name.includes('[')))
  const isDraft = Number(sent.sfzc) === 0
  // A gwid of 1 is replaced by a new id, so that posts of different projects don't share it. Other
  // ids stay, which keeps existing sign-ups tied to their posts.
  const projectGwList = (sent.projectGwList ?? []).map((post: Post) => ({ ...post, gwid: String(post.gwid) === '1' ? newId() : post.gwid }))
  // The form knows no area: a new project belongs to the community of who registers it.
  const place = sent.sssqId ? {} : placed('望桥社区')
  // The order of the spreads is the rule: defaults give way to what was sent, while place, posts,
  // owner and state override it. Saving an existing project therefore sends it back to draft or to
  // the audit.
  const project = projects.save({ userBmpjList: [], zlscsfwc: 1, projectFjList: [], ...sent, ...place, projectGwList, ownerId, ywType: isDraft ? draft : 0 })
  const { projectId } = project
  // The files can be tied to the project only now, because a new project has its id only after
  // save.
  project.projectFjList = project.projectFjList.map((file: Values) => ({ ...file, projectId }))
  return reply({ data: projectId, message: isDraft ? '暂存成功' : '提交成功，请等待审核' })
}
export const deleteSbdProjecct = ({ id }: Values) => {
  projects.remove(projects.get(id).projectId)
  return reply({ message: '删除成功' })
}
export function sbdProjecctXmSh({ projectId, sftg, cause }: Values) {
  const { zmStartTime } = projects.get(projectId)
  // A nonzero sftg turns the project down. Otherwise it waits in state 1 if recruiting starts
  // later than now, or recruits at once in state 2.
  projects.update(projectId, { ywType: Number(sftg) ? 7 : zmStartTime > now() ? 1 : 2, cause })
  return reply({ message: '审核完成' })
}
export function sbdProjecctXmpj({ projectId, wcqk, projectFjList = [] }: Values) {
  const project = projects.get(projectId)
  // New files are added to those already there, and the state stays as it was.
  Object.assign(project, { wcqk, zlscsfwc: 0, projectFjList: [...project.projectFjList, ...projectFjList.map((file: Values) => ({ ...file, projectId }))] })
  return reply({ message: '提交成功' })
}
export function sbdProjecctDypj({ projectId, userId, sscd, fwtd, zysp, pjnr }: Values) {
  const entry = projects.get(projectId).userBmpjList.find(entry => entry.userId === userId) ?? refuse('该党员未参加此项目')
  // Changes the sign-up in place; pjzt 0 marks it as rated, as in the initial records. Rating
  // again overwrites the earlier values.
  Object.assign(entry, { sscd, fwtd, zysp, pjnr, pjzt: 0 })
  return reply({ message: '评价成功' })
}

// Runs once, when the module is loaded, not on a request.
plan(['volunteer-news', '服务动态', 'volunteer', {
  titles: ['望桥社区：周末河岸来了八十双手', '“银龄课堂”第三期结业，老人们学会了视频通话', '十二支志愿队伍签下暑期值守表', '一把剪刀十五年：理发师傅的义剪故事', '茶园帮工日，党员采下春天第一筐茶', '防汛夜，他们守在江堤上', '社区图书角新增六百册图书', '共享雨伞背后的维护员', '邻里节筹备：把广场还给街坊', '志愿时长可以兑换什么', '老街引导员的一个晚上', '给盲人讲电影的人'],
}])
