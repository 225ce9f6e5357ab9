/*
 * Lets village workers put questions to tutors of city and county departments, and turns the
 * answers and ratings into figures. Departments form a tree through parentId, and tutors are not
 * stored: they are worked out again on each call from a department's position, with matching
 * people placed first. A question goes from asked to answered to rated through isReply and
 * isComment, and the rates are computed from these flags whenever they are requested. New
 * questions are checked against the same computed tutors, so the ids must come out the same each
 * time.
 */
import { plan } from '../contents'
import type { Values } from '../data'
import { day, newId, now, pageOf, records, refuse } from '../data'
import type { User } from '../people'
import { people } from '../people'

// Departments and their tutors

interface Dept { groupId: string, name: string, rankLevel: '1' | '2' | '9', parentId?: string }

/**
 * The position in this list decides the ids and names of the tutors, so a department put in the
 * middle shifts those of all later ones. Level 9 marks the departments that have tutors, under the
 * city or a county.
 */
const depts: Dept[] = [
  { groupId: 'city', name: '雾桥市', rankLevel: '1' },
  ...['301:市档案馆', 'farm:市农业农村局', 'civil:市民政局', 'house:市住房和城乡建设局', 'law:市司法局', 'tour:市文化和旅游局', 'health:市卫生健康委员会', 'road:市交通运输局']
    .map((entry): Dept => ({ groupId: entry.split(':')[0], name: entry.split(':')[1], rankLevel: '9', parentId: 'city' })),
  ...['澄湖区', '北岭县', '松溪县', '茶坪县', '柳岸区'].flatMap((name, nr): Dept[] => [
    { groupId: `county-${nr}`, name, rankLevel: '2' },
    ...['农业农村局', '民政局', '司法局', '乡村振兴服务中心'].map((dept, at): Dept => ({ groupId: `county-${nr}-${at}`, name: name + dept, rankLevel: '9', parentId: `county-${nr}` })),
  ]),
]

/**
 * Without a parentId the whole level is returned. Ids made of digits leave as numbers: '301'
 * becomes 301, while 'farm' gives NaN and stays text. coachSuggest turns them back with String.
 */
export const queryList = ({ rankLevel, parentId }: Values) =>
  depts.filter(dept => dept.rankLevel === String(rankLevel) && (!parentId || dept.parentId === parentId))
    // Some ids are numbers.
    .map(dept => ({ ...dept, groupId: Number(dept.groupId) || dept.groupId }))

const tutorNames = ['闻人语', '祝南星', '俞伯牙', '谢春池', '戚望山', '柏舟', '阮清禾', '褚云飞', '简宁', '霍青山', '钟灵秀', '裴知秋']
interface Tutor { userId: string, fullname: string, mobile: string, email: string, userNo: string }
const tutorsOf = (groupId: string): Tutor[] => {
  const at = depts.findIndex(dept => dept.groupId === groupId)
  // Three numbers per department keep the ids apart: 301 stands at position 1 and gets 2103 to
  // 2105, and the next department begins at 2106. The names repeat after twelve, and the third
  // tutor has no mobile number.
  const invented = [0, 1, 2].map((nr): Tutor => {
    const id = `${2100 + at * 3 + nr}`
    return { userId: id, fullname: tutorNames[(at * 3 + nr) % tutorNames.length], mobile: nr === 2 ? '' : `1390000${id}`, email: `${id}@example.com`, userNo: id }
  })
  const known = people.all(({ type, mainGroupId }) => type === '7' && mainGroupId === groupId)
  // Known people come first because the sample questions go to the first tutor, so a real user of
  // type 7 finds questions waiting.
  return [...known.map(({ id, fullname, mobile }): Tutor => ({ userId: id, fullname, mobile, email: `${id}@example.com`, userNo: id })), ...invented]
}
/** Those of one group, or a page of all. */
export const usersQueryList = ({ groupId, ...query }: Values) =>
  groupId ? tutorsOf(groupId) : pageOf(depts.filter(({ rankLevel }) => rankLevel === '9').flatMap(dept => tutorsOf(dept.groupId)), query)

// Questions and answers

interface Question extends Values { coachId: string, deptId: string, coachTeacherId: string, isReply: '0' | '1', isComment: '0' | '1', clickNum: number }

/**
 * A row without an answer becomes an open question. Each deptId must occur in depts, since the
 * lookup below does not allow for a missing one.
 */
const texts: [deptId: string, question: string, answer?: string][] = [
  ['301', '村里的老档案受潮发霉，请问应该怎样抢救？'],
  ['farm', '枇杷树今年落果严重，是缺肥还是虫害？', '从时间看，多半是花后低温造成的生理落果。建议现在补施一次钾肥，疏掉过密的果穗，并在树盘覆草保温。'],
  ['301', '合作社的年度账目需要保存多少年？电子版可以代替纸质材料吗？'],
  ['civil', '村里几位独居老人申请低保，材料应该怎样准备？', '请准备户口簿、身份证、收入证明和家庭经济状况核查授权书。行动不便的老人可以由村委会代办，我们上门核查。'],
  ['301', '土地确权档案找不到了，村民来查询时应该怎样答复？', '可以先到县自然资源局不动产登记中心查询存档副本，凭介绍信免费复制。\n\n复制件加盖查询专用章后，与原件具有同等效力。村里要把复制件重新编号归档，并在台账里注明来源。'],
  ['county-1-2', '邻里因为排水沟起了纠纷，调解协议怎样写才有效？', '写明双方身份、争议事实、达成的约定和履行期限，双方签字并加盖人民调解委员会印章。三十日内可以共同申请司法确认。'],
  ['301', '我们村正在整理村史，散落在各家的老照片、旧契约怎样征集比较稳妥，需要签订什么手续，以后展出时又要注意哪些问题？'],
  ['house', '老屋翻修的补助还能申请吗？', '可以。危房改造补助每年三月和九月集中受理，先由村委会评议公示，再报乡镇审核。'],
  ['301', '驻村工作队的工作日志由谁保管？', '工作日志属于驻村工作档案，任期结束前由工作队整理，移交村党支部保管，同时向派出单位交一份电子版。'],
  ['tour', '想把废弃的小学改成民宿，需要办哪些手续？', '先确认房屋权属和用途，再办理改建审批、消防验收和特种行业许可。我局可以安排专人到现场指导。'],
  ['county-2-0', '冬闲田适合种什么？村里劳动力不多。'],
  ['301', '修族谱时想引用县志里的内容，需要授权吗？', '已公开出版的县志可以适当引用，注明出处即可；整页复制用于出版的，请先联系县地方志办公室。'],
  ['health', '村卫生室的常用药可以网上采购吗？', '须通过省级药品集中采购平台采购，由乡镇卫生院统一配送。'],
  ['road', '进村公路边坡塌方，应该向哪个部门报修？', '县道、乡道由县公路段负责，请拨打养护热线；村道先报乡镇，由乡镇组织抢修。险情紧急时请先设置警示标志。'],
  ['301', '村务公开栏的材料撤下以后，要不要归档？'],
  ['county-0-3', '电商直播间的设备能申请补助吗？', '被评为区级示范点的可以申请，上限为设备费用的一半。'],
  ['law', '村规民约里可以写罚款条款吗？', '不可以。村规民约不能设定罚款，可以约定公开表扬、积分奖励、限期整改等方式。'],
  ['farm', '稻田养鱼，打药的时候怎么办？', '先把水位放低，让鱼进入鱼沟，选用对鱼低毒的药剂，隔天再回灌。'],
  ['301', '乡贤捐赠的书籍怎样登记？', '建立捐赠登记簿，写明书名、数量、捐赠人和日期，由村文书和捐赠人共同签字。'],
  ['civil', '留守儿童的信息多久更新一次？', '每月走访一次，每季度在系统里更新。'],
  ['county-3-0', '茶园套种什么品种的树遮荫效果好？'],
  ['county-4-1', '社区食堂的老年人补贴怎样结算？', '每月五日前报送就餐台账，审核后十五日内拨付。'],
  ['house', '村里建公厕有统一的图纸吗？', '有三种通用图集，可到乡镇规划所免费领取。'],
  ['tour', '古戏台想申报文物保护单位，第一步做什么？', '先由村委会向县文物部门提出申请，附照片和简要历史，我们会安排专家实地踏勘。'],
]

const askers = [{ id: '1004', nickname: '秦晓禾' }, { id: '1021', nickname: '罗向阳' }, { id: '1019', nickname: '方守正' }]

const questions = records<Question>(() => texts.map(([deptId, questionContext, replayContext], nr) => {
  const dept = depts.find(({ groupId }) => groupId === deptId)!
  const [tutor] = tutorsOf(deptId)
  const { id, nickname } = askers[nr % askers.length]
  // One in four positions stays unrated even when answered: position 3 has an answer but 3 % 4 is
  // 3, so isComment is '0' and its comment empty.
  const isRated = !!replayContext && nr % 4 !== 3
  // The reply is dated one day after the question, 1 + nr * 2 against nr * 2 days back. clickNum
  // stays between 41 and 240: position 4 gives 240 - 212 % 200 = 228. The reply fields are absent,
  // not empty, on open questions.
  return {
    coachId: `coach-${nr + 1}`,
    coachLevle: dept.parentId === 'city' ? '0' : '1',
    deptId,
    depetName: dept.name,
    coachTeacherId: tutor.userId,
    coachTeacherName: tutor.fullname,
    questionContext,
    questionerId: id,
    questionerName: nickname,
    createTime: now(1 + nr * 2),
    clickNum: 240 - (nr * 53) % 200,
    isReply: replayContext ? '1' : '0',
    ...replayContext && { replyId: `reply-${nr + 1}`, replayUserName: tutor.fullname, replyCreateTime: now(nr * 2), replayContext },
    isComment: isRated ? '1' : '0',
    comment: isRated ? String(nr % 3) : '',
  }
}), 'coachId')

export const coachSuggestList = ({ queryType, ...query }: Values) => {
  // Query type 1 puts the most clicked first, and equal numbers keep their stored order. Other
  // types leave the rows as they are.
  const rows = questions.all()
  return pageOf(queryType === '1' ? rows.sort((a, b) => b.clickNum - a.clickNum) : rows, query)
}
export const getCocachSuggestInfo = ({ id }: Values) => questions.get(id)
export const coachSuggestNum = ({ id }: Values) => void questions.update(id, { clickNum: questions.get(id).clickNum + 1 })

export function coachSuggest(values: Values) {
  // deptId becomes text before the check, because tutorsOf compares it strictly with the ids in
  // depts.
  const question = { ...values, deptId: String(values.deptId) }
  if (!tutorsOf(question.deptId).some(({ userId }) => userId === values.coachTeacherId))
    refuse('该辅导师不属于所选部门')
  // The counter and the flags follow the spread, so a new question starts unread, unanswered and
  // unrated whatever was sent.
  questions.add({ coachId: newId(), ...question, clickNum: 0, isReply: '0', isComment: '0' })
}

/**
 * isReply is compared as text, '0' for open and '1' for answered; without it the list is empty.
 */
export const coachTeacherSuggest = ({ isReply, ...query }: Values, user: User) =>
  questions.page(query, question => question.coachTeacherId === user.id && question.isReply === isReply)
/**
 * Answering again replaces the earlier text, along with its id, name and time. The name is that of
 * the user who answers, not of the tutor who was asked.
 */
export const replayContext = ({ coachId, replayContext }: Values, user: User) =>
  void questions.update(coachId, { isReply: '1', replyId: newId(), replayUserName: user.nickname, replyCreateTime: now(), replayContext })
export const replayComment = ({ coachId, comment }: Values) => void questions.update(coachId, { isComment: '1', comment })

// Figures

function figuresOf(rows: Question[]) {
  // Ratings count on answered questions alone, so pleasedRate is a share of the rated ones and not
  // of all.
  const answered = rows.filter(({ isReply }) => isReply === '1')
  const rated = answered.filter(({ isComment }) => isComment === '1')
  const rate = (part: number, whole: number) => `${whole ? Math.round(part / whole * 100) : 0}%`
  // replyNum is the number of questions, answered or not. A comment of 2 is the one rating that
  // does not count as pleased. The sample questions of 301 give 8 in all, 4 answered, so 50%, and
  // 2 of 3 rated as pleased, so 67%. Without questions or ratings a rate is 0%, not a division by
  // zero.
  return {
    replyNum: rows.length,
    doReplyNum: answered.length,
    noReplyNum: rows.length - answered.length,
    replyRate: rate(answered.length, rows.length),
    pleasedRate: rate(rated.filter(({ comment }) => comment !== '2').length, rated.length),
  }
}

export const coachDeptInfo = ({ deptId }: Values) => figuresOf(questions.all(question => question.deptId === deptId))
export function coachTeacherInfo({ coachTeacherId, deptId }: Values) {
  // deptId wins over coachTeacherId and gives a row for each tutor of the department. A single
  // tutor is looked up in people, not in tutorsOf, and an id not found there gives an empty list.
  const tutors = deptId ? tutorsOf(deptId) : people.all(({ id }) => id === coachTeacherId).map(({ id, fullname, mobile }) => ({ userId: id, fullname, mobile }))
  return tutors.map(({ userId, fullname, mobile }) => ({
    coachTeacherName: fullname,
    telephone: mobile,
    ...figuresOf(questions.all(question => question.coachTeacherId === userId)),
  }))
}

// The titles are plain text here, and the year in the last one is set when the module loads.
plan(['tutoring-policies', '驻村辅导政策', 'help', {
  titles: ['驻村第一书记和工作队选派管理办法', '乡村振兴衔接资金使用问答', '村级档案管理办法', '农村低保申请审核流程', '宅基地审批办事指南', `${day().slice(0, 4)}年农村危房改造补助标准`],
}])
