/*
 * Links training plans to their classes, and classes to courses and students. A class points to
 * its plan through pxjhId, and courses and students point to their class through classId, so a
 * plan finds its courses and students by way of its classes. The sample records come from short
 * rows whose position sets ids, days and figures; classes and courses look back into the plan rows
 * to repeat names and places. The saving handlers tell a new record from a changed one by its id
 * and fill in starting values for new ones alone.
 */
import type { Values } from '../data'
import { day, pageOf, records } from '../data'
import type { User } from '../people'
import { people } from '../people'

interface Plan extends Values { id: string, trainingclass: string, deptname: string, trainees: string, place: string, type: string }
export interface TrainingClass extends Values { id: string, pxjhId: string, className: string, type: string, zjspzt: string }
interface Course extends Values { id: string, classId: string, name: string }
export interface Student extends Values { id: string, classId: string, userId: string, userName: string }

// Plans

type PlanRow = [type: string, name: string, unit: string, trainees: string, place: string, days: string, content?: string]
/**
 * The order matters: the id plan-N is the row's position plus one, and classRows refer to plans by
 * that number. Rows belong at the end, or classes would move to another plan.
 */
const planRows: PlanRow[] = [
  ['1', '全市基层党组织书记能力提升培训', '市委组织部', '各村、社区党组织书记', '市委党校', '5', '学习党的基层组织工作条例，交流网格党建、集体经济和矛盾调解的做法。\n第三天到望桥社区现场教学。'],
  ['4', '年轻干部基层治理专题培训', '市委组织部', '35岁以下科级干部', '澄湖街道党群服务中心', '3'],
  ['2', '驻村第一书记示范培训', '市委组织部', '新一轮选派的第一书记和工作队员', '松溪村乡村振兴讲习所', '4', '乡村振兴政策解读、村级财务管理、群众工作方法，分组到示范村跟班一天。'],
  ['2', '机关党务干部业务培训', '市直机关工委', '市直机关党组织专职副书记、组织委员', '市委党校', '2'],
  ['7', '新任科级领导干部任职培训', '市委组织部', '上半年新提拔的科级领导干部', '市委党校', '10'],
  ['0', '两新组织党组织书记培训', '市委两新工委', '非公企业和社会组织党组织书记', '创新产业园党群服务中心', ''],
  ['3', '宣传干部新媒体能力培训', '市委宣传部', '各单位宣传委员、信息员', '市融媒体中心', '2'],
  ['5', '城市社区工作者应急处置培训', '市民政局', '社区工作者', '市消防训练基地', '2'],
  ['6', '纪检监察干部业务培训', '市纪委监委', '派驻纪检监察组、乡镇纪委干部', '市廉政教育中心', '3'],
  ['7', '春季处级干部进修班', '市委党校', '市直单位处级干部', '市委党校', '30'],
  ['7', '统战干部专题培训', '市委统战部', '乡镇、街道统战委员', '市社会主义学院', '3'],
  ['7', '档案工作人员岗位培训', '市档案馆', '各单位档案员', '市档案馆', '1'],
  ['7', '新录用公务员初任培训', '市委组织部', '新录用公务员', '市委党校', '15'],
]

/**
 * A row without content takes the standard text. An empty string would be kept, as defaults
 * replace undefined alone.
 */
const plans = records<Plan>(() => planRows.map(([type, trainingclass, deptname, trainees, place, days, trainingcontent = '专题讲授、现场教学与分组研讨相结合，结业时提交一份工作思考。'], nr) => {
  // Those on their way lie ahead, the finished ones back.
  const start = type === '7' ? nr * 20 : nr * 7 - 60
  // The last day is inclusive: plan 1 starts at day(-60), sixty days ahead, runs for 5 days and
  // ends at day(-64). Empty days count as 1, so both ends are the same day. The department number
  // runs from 1 to 5 in turn.
  return {
    id: `plan-${nr + 1}`,
    trainingclass,
    deptid: `dept-${nr % 5 + 1}`,
    deptId: `dept-${nr % 5 + 1}`,
    deptname,
    institutionsId: 'school-1',
    institutionsName: '中共雾桥市委党校',
    trainees,
    number: String(40 + nr * 5),
    numberofperiods: String(nr % 3 + 1),
    days,
    place,
    time: `${day(start)} - ${day(start - Number(days || 1) + 1)}`,
    trainmoney: (1.2 + nr * 0.3).toFixed(1),
    jsje: '0.5',
    teachersmoney: '0.4',
    trainingcontent,
    type,
    state: '0',
    sfzc: '0',
  }
}))

export const trainingPlanInfoList = (query: Values) => pageOf(plans.all(), query)
export function trainingPlanInfo({ id }: Values) {
  const { trainees, place, ...plan } = plans.get(id)
  // classes, courses and students are declared further down. That works because they are read when
  // a request comes in, after the module has loaded.
  const classList = classes.all(({ pxjhId }) => pxjhId === id)
  const isHere = ({ classId }: Values) => classList.some(({ id }) => id === classId)
  // text and div repeat trainees and place under second names. A plan without classes gets empty
  // lists, since isHere then matches nothing.
  return { ...plan, trainees, place, text: trainees, div: place, classList, curriculumList: courses.all(isHere), userContactList: students.all(isHere) }
}
/**
 * A plan with an id is saved as sent. A new one takes its department from the user, whatever the
 * form contains, and starts in state 0.
 */
export const trainingPlanInfoSaveOrUpdate = (plan: Values, { mainGroupId, mainGroupName }: User) =>
  void plans.save(plan.id ? plan : { ...plan, deptid: mainGroupId, deptname: mainGroupName, state: '0' })

// Classes, their courses and students

type ClassRow = [plan: number, type: string, zjspzt: string, className: string]
/**
 * The first number is the plan's, counted from 1. The third value, zjspzt, is '1' for the classes
 * whose sfpj is set to '1' as well.
 */
const classRows: ClassRow[] = [
  [3, '1', '', '驻村第一书记示范培训第一期'],
  [5, '5', '0', '新任科级领导干部任职培训（乡镇班）'],
  [5, '5', '', '新任科级领导干部任职培训（街道班）'],
  [10, '5', '1', '春季处级干部进修班'],
  [11, '5', '2', '统战委员政策理论班'],
  [12, '5', '', '档案员数字化整理班'],
  [13, '2', '', '新录用公务员初任培训一班'],
  [13, '2', '', '新录用公务员初任培训二班'],
  [13, '3', '', '新录用公务员初任培训三班'],
  [10, '5', '1', '处级干部进修班读书会'],
  [3, '1', '', '驻村第一书记示范培训第二期'],
  [12, '5', '1', '档案安全与保密班'],
]

export const classes = records<TrainingClass>(() => classRows.map(([planNr, type, zjspzt, className], nr) => {
  // The gaps skip the plan's type and trainees; name, unit and place are copied, so a later change
  // to the plan does not reach the class.
  const [, trainingclass, deptname, , place] = planRows[planNr - 1]
  // The school changes after every two classes: positions 0 and 1 give 0, 2 and 3 give 1, 4 and 5
  // give 0 again.
  const school = Math.floor(nr / 2) % 2
  // deptid repeats the formula of the plans with planNr - 1, so a class of plan 5 has dept-5 just
  // as its plan does. The five report texts exist for type 5 alone; other types lack these fields.
  return {
    id: `class-${nr + 1}`,
    pxjhId: `plan-${planNr}`,
    trainingclass,
    className,
    deptid: `dept-${(planNr - 1) % 5 + 1}`,
    deptId: `dept-${(planNr - 1) % 5 + 1}`,
    deptname,
    institutionsId: `school-${school + 1}`,
    institutionsName: ['中共雾桥市委党校', '雾桥市社会主义学院'][school],
    numberofperiods: String(nr % 2 + 1),
    place,
    type,
    sfzc: '1',
    zjspzt,
    sfpj: zjspzt === '1' ? '1' : '0',
    ...type === '5' && {
      pxzjJbqk: `${className}按计划完成全部课程，学员到课率98%，结业考核全部合格。`,
      pxzjZyzf: '一是课程跟着需求走，开班前向学员征集问题四十余条；二是把课堂搬到现场，安排两次跟班学习；三是结业前每人提交一份可落地的工作清单。',
      pxzjCzwt: '个别课程理论偏多，案例更新不够及时。',
      pxzjJycx: '现场教学最受欢迎，学员之间建立了长期联系，已有三个村结成共建对子。',
      pxzjGzjy: '建议把跟班学习延长到两天，并为学员建立训后辅导群。',
    },
  }
}))

const lessons: [name: string, modular: string, lecturer: string][] = [
  ['新时代基层党建重点任务', '党的创新理论', '闻人语'],
  ['网格化治理与矛盾调解', '基层治理', '祝南星'],
  ['乡村振兴政策解读', '政策法规', '谢春池'],
  ['现场教学：望桥社区党群议事会', '现场教学', '戚望山'],
  ['公文写作与信息报送', '业务能力', '阮清禾'],
  ['应急处置桌面推演', '业务能力', '褚云飞'],
]
export const courses = records<Course>(() => classRows.flatMap(([planNr, , , className], nr) => [0, 1, 2].map((at) => {
  // Three lessons in a row, starting one further for each class: the fifth class (nr 4) takes
  // indexes 4, 5 and 0. The lecturer's id uses the same index and so stays with the name.
  const [name, modular, lecturerName] = lessons[(nr + at) % lessons.length]
  // Successive courses fall on successive days, as subtracting at moves forward. The first class
  // has its courses today, tomorrow and the day after, and the middle one takes the afternoon.
  const date = day(nr * 12 - at)
  return {
    id: `course-${nr + 1}-${at + 1}`,
    classId: `class-${nr + 1}`,
    className,
    trainingclass: planRows[planNr - 1][1],
    name,
    modular,
    lecturerId: `lecturer-${(nr + at) % lessons.length + 1}`,
    lecturerName,
    beginData: `${date} ${at % 2 ? '14:00' : '09:00'}`,
    endData: `${date} ${at % 2 ? '16:30' : '11:00'}`,
    classHour: at % 2 ? '2.50' : '2.00',
    state: 0,
  }
})))

/**
 * Every third party member joins, with the start moved by class: the first class takes positions
 * 0, 3, 6 and the second 2, 5, 8. In the map at counts the chosen ones anew, and scores stay
 * between 77 and 96.
 */
export const students = records<Student>(() => classRows.flatMap((_, nr) => people
  .all(({ party }) => party)
  .filter((__, at) => (at + nr) % 3 === 0)
  .map(({ id: userId, nickname: userName, mainGroupId: groupId, mainGroupName: groupName }, at) => ({
    id: `student-${nr + 1}-${userId}`,
    classId: `class-${nr + 1}`,
    userId,
    userName,
    groupId,
    groupName,
    state: '0',
    sfdy: '1',
    score: String(96 - (nr * 3 + at * 5) % 20),
  }))))

export const trainingplanClassList = (query: Values) => pageOf(classes.all(), query)
export const trainingplanClassSelectAll = ({ id }: Values) => {
  const isHere = ({ classId }: Values) => classId === id
  return { ...classes.get(id), curriculumList: courses.all(isHere), userContactList: students.all(isHere) }
}
/**
 * A new class takes its place from the plan, or undefined if the plan is not found, and starts
 * with an empty zjspzt and no evaluation. An existing one is saved as sent.
 */
export const trainingplanClassSave = (values: Values) =>
  classes.save(values.id ? values : { ...values, place: plans.find(values.pxjhId)?.place, zjspzt: '', sfpj: '0' })
/**
 * Both fields are written on each call as text, so a caller who changes one has to send the other
 * too.
 */
export const trainingplanClassUpdateById = ({ id, type, sfzc }: Values) => void classes.update(id, { type: String(type), sfzc: String(sfzc) })

/**
 * Pages through courses in spite of its name; without a classId it covers the courses of all
 * classes.
 */
export const classList = ({ classId, ...query }: Values) => pageOf(courses.all(course => !classId || course.classId === classId), query)
/**
 * Each row needs a class that is already stored, because the name of the training is read from it.
 * A trainingclass in the row itself wins, as the row is spread last.
 */
export const trainingplanCurriculumSave = (rows: Values[]) => rows.forEach(row =>
  courses.save({ trainingclass: classes.get(row.classId).trainingclass, ...row }))
export const TrainingplanUserContactSave = (rows: Values[]) => rows.forEach(row => students.save(row))

const logs = records(() => [])
export const trainingplanInfoLogSaveOrUpdateOfAll = (log: Values) => void logs.add(log)
