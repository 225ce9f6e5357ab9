/*
 * Records and summarises the scoring of training classes, and adds study hours, leave and a
 * cadre's personal file. An evaluation points to a class and, through `userContactId`, to one
 * student's place in it. `completed` fills in institution, unit and criterion for both the initial
 * and the submitted rows, so the rankings can group them alike. `ofPlace` separates the scores a
 * student gave from those received. Leave is not stored but derived from students and courses on
 * each request.
 */
import type { Values } from '../data'
import { day, now, pageOf, records, refuse, reply } from '../data'
import type { User } from '../people'
import { people } from '../people'
import type { Student, TrainingClass } from './training'
import { classes, courses, students } from './training'

/**
 * `userContactId` is the id of a student's place in a class, not of the person, who may hold
 * several places.
 */
interface Evaluation extends Values { type: string, score: number, userId: string, classId: string, userContactId: string }

// By type: 1 the institution, 2 the unit that holds the class, 3 a teacher; 4 and 5 the student.
const criteria: Record<string, [code: string, name: string, score: number, basis: string][]> = {
  1: [
    ['JG01', '办学条件', 30, '教室、食宿和网络是否满足培训需要'],
    ['JG02', '教学管理', 40, '课程衔接、考勤和班级管理是否规范'],
    ['JG03', '服务保障', 30, '学员提出的问题是否得到及时回应'],
  ],
  2: [
    ['DW01', '需求调研', 40, '开班前是否了解学员需要，课程是否对路'],
    ['DW02', '组织实施', 60, '计划、通知和现场组织是否周到'],
  ],
  3: [
    ['JS01', '教学内容', 50, '观点准确，案例新，联系工作实际'],
    ['JS02', '教学方法', 30, '讲解清楚，互动充分'],
    ['JS03', '教学态度', 20, '准备充分，遵守时间'],
  ],
  4: [['XY01', '政治素质和学习态度', 100, '课堂表现、考勤和作业']],
  5: [['XY02', '学习纪律和结业成绩', 100, '班委意见和结业考核']],
}
/**
 * `type` must be 1 to 5. The maximum scores within each type add up to 100.
 */
export const trainingplanEvaluationCriterion = ({ type }: Values) =>
  criteria[type].map(([xmbm, pfxm, score, pfbz]) => ({ id: xmbm, xmbm, pfxm, score, pfbz }))

/**
 * The criterion rotates with `nr`: for type 3, with three criteria, 4 gives index 1, "JS02". The
 * row is spread last, so values it brings along win over those derived from the class.
 */
const completed = (row: Values, nr: number) => {
  const { deptid, deptname, institutionsId, institutionsName } = classes.get(row.classId)
  const [evaluationCriterionXmbm, evaluationCriterionPfxm] = criteria[row.type][nr % criteria[row.type].length]
  return { institutionsId, institutionsName, zbdwId: deptid, zbdwName: deptname, sfdy: '1', evaluationCriterionXmbm, evaluationCriterionPfxm, ...row }
}

/**
 * Only classes marked with `sfpj` "1" start with scores. Each student has one row for the
 * institution, one for the unit, one per lesson and two about the student, so six lessons make ten
 * rows.
 */
const evaluations = records<Evaluation>(() => classes.all(({ sfpj }) => sfpj === '1').flatMap(({ id: classId, className }, classNr) =>
  students.all(student => student.classId === classId).flatMap(({ id: userContactId, userId, userName }, nr) => {
    const lessons = courses.all(course => course.classId === classId)
    const objects = [{ type: '1' }, { type: '2' }, ...lessons.map(({ lecturerId, lecturerName, name }) => ({ type: '3', lecturerId, lecturerName, curriculumName: name })), { type: '4' }, { type: '5' }]
    // Scores lie between 82 and 98. The second student of the first class gets 98 - (3 + 2) = 93
    // for the second object. `at` keeps the ids of one student's rows apart.
    return objects.map((about, at) => completed({
      id: `${userContactId}-${at}`,
      userContactId,
      userId,
      userName,
      classId,
      className,
      score: 98 - (classNr * 5 + nr * 3 + at * 2) % 17,
      createTime: now(classNr * 9 + 2),
      ...about,
    }, nr) as unknown as Evaluation)
  })))

const byStudent = ['1', '2', '3']
/**
 * Comparing with `isByStudent` lets one filter serve both sides: true gives types 1 to 3, false
 * gives 4 and 5.
 */
const ofPlace = ({ id }: Student, isByStudent: boolean) =>
  evaluations.all(({ userContactId, type }) => userContactId === id && byStudent.includes(type) === isByStudent)

/** The classes a student was in. Only one that has begun can be scored. */
export function findPjOfGr({ userId, ...page }: Values) {
  return pageOf(students.all(student => student.userId === userId).map((place) => {
    const { className, deptid, deptname, institutionsId, institutionsName, type } = classes.get(place.classId)
    const pjList = ofPlace(place, true)
    // `type` in the answer tells whether the student has given a score yet, so the type of the
    // class travels as `classType`, left empty for "1".
    return { ...place, className, deptid, deptname, institutionsId, institutionsName, classType: type === '1' ? '' : type, type: pjList.length ? '1' : '0', pjList }
  }), page)
}

/**
 * Classes are paged first, so students and scores are gathered only for the classes shown.
 */
export const findZbdwPjOfApp = (page: Values) => pageOf(classes.all(), page).map(row => ({
  ...row,
  userContactList: students.all(({ classId }) => classId === row.id).map(place => ({ ...place, pjList: ofPlace(place, false) })),
}))

export function trainingplanpjSaveOrUpdateOfAll(rows: Values[]) {
  // The whole batch is checked before anything is added, so one refused score leaves no part of it
  // stored.
  if (rows.some(({ score }) => typeof score !== 'number' || score > 100))
    return refuse('评分应为不超过100的整数')
  rows.forEach((row, nr) => {
    evaluations.add(completed(row, nr))
    // Scores about a student (types 4 and 5) also mark the class as scored; those given by a
    // student do not.
    if (!byStudent.includes(row.type))
      classes.update(row.classId, { sfpj: '1' } satisfies Partial<TrainingClass>)
  })
  return reply({ message: '评价成功' })
}

// Statistics

/** Whoever was scored in one way, the best first. */
function ranking(type: string, id: string, name: string) {
  // `id` and `name` are field names, not values: type "3" groups by `lecturerId`, and the answers
  // carry that same field. Rows without the field would share one group.
  const groups = new Map<string, Evaluation[]>()
  for (const row of evaluations.all(row => row.type === type))
    groups.set(row[id], [...groups.get(row[id]) ?? [], row])
  const mean = (rows: Evaluation[]) => rows.reduce((sum, { score }) => sum + score, 0) / rows.length
  // A group exists only once it has a row, so the mean never divides by zero. Means are rounded to
  // text, 90, 91 and 91 giving "90.7", so sorting converts them back; as text "100.0" would rank
  // below "98.0".
  return [...groups.values()]
    .map(rows => ({ [id]: rows[0][id], [name]: rows[0][name], score: mean(rows).toFixed(1) }))
    .sort((a, b) => Number(b.score) - Number(a.score))
}
export const findCountOfPxjg = (page: Values) => pageOf(ranking('1', 'institutionsId', 'institutionsName'), page)
export const findCountOfXy = (page: Values) => pageOf(ranking('4', 'userId', 'userName'), page)
export const findCountOfJsjkc = (page: Values) => pageOf(ranking('3', 'lecturerId', 'lecturerName'), page)
export const findCountOfZbdw = (page: Values) => pageOf(ranking('2', 'zbdwId', 'zbdwName'), page)
/**
 * Whatever remains besides `limit` and `page` is a filter on the field of that name. Both sides
 * are compared as text, so 3 finds "3".
 */
export const trainingplanpjList = ({ limit, page, ...wanted }: Values) =>
  pageOf(evaluations.all(row => Object.entries(wanted).every(([field, value]) => String(row[field]) === String(value))), { limit, page })

/** This year and the three before. */
export function countXs({ year, ...page }: Values) {
  const age = Number(day().slice(0, 4)) - year
  // A year more than three back yields an empty list. Past years reach at least `ywcxs`: index 4
  // gets 50 + 8 = 58. The current year stays below it through the remainder: the same person gets
  // 40 % 50 = 40.
  return pageOf(people.all(({ party }) => party && age <= 3).map(({ id, nickname }, nr) => {
    const ywcxs = nr % 3 ? 50 : 110
    return { userId: id, userName: nickname, ywcxs, hours: age ? ywcxs + nr % 5 * 2 : (nr * 7 + 12) % ywcxs }
  }), page)
}

// Leave

const remarks = ['情况属实，注意补学录播课程。', '课程为必修内容，请协调好工作安排。', '']
/**
 * `nr` counts the students picked by `leaves`, so those at 0, 5 and 10 arrive as 0, 1 and 2. It
 * chooses among the first three lessons, so a class needs at least three.
 */
const leaveOf = ({ id, userId, userName, classId }: Student, nr: number) => {
  const { trainingclass } = classes.get(classId)
  const { name: curriculumName, beginData } = courses.all(course => course.classId === classId)[nr % 3]
  const type = nr % 3 === 2 ? '1' : '0'
  // Type "0" rows have an answer unless `nr % 4` is 3: 0 is turned down with the first remark, 1
  // is approved with the second, 3 is still open. Spreading `false` adds no fields.
  const answer = type === '0' && nr % 4 < 3 && { sftg: nr % 4 === 1 ? '1' : '0', spyj: remarks[nr % 4] }
  return { id: `leave-${id}`, type, userId, classId, userName, trainingclass, curriculumName, beginTime: beginData.slice(0, 10), endTime: nr % 5 ? beginData.slice(0, 10) : '', ...answer }
}
/** Whether it was leave or absence, only the question tells. */
const leaves = (where: (row: Values) => unknown) =>
  students.all().filter((_, nr) => nr % 5 === 0).map(leaveOf).filter(where).map(({ type: _, ...row }) => row)
/**
 * `leaves` filters after the rows are numbered, so a student's leave is the same whatever is
 * asked, and before `type` is removed, so the filter can still read it.
 */
export const trainingplanLeave = ({ type, ...page }: Values) => pageOf(leaves(row => row.type === type), page)

// The file of a cadre

export function getDzdaByUserId({ userId }: Values, { id }: User) {
  // The id may arrive as a number, hence the conversion. Past this point the user's own id is used
  // for each lookup.
  if (String(userId) !== id)
    return refuse('只能查看本人的电子档案')
  const { nickname: userName, sex, birthday: csrq, party } = people.get(id)
  const pxqkList = students.all(student => student.userId === id).map((place) => {
    const { trainingclass, deptname: zbdw, institutionsName: pxjg, place: pxdd, numberofperiods: numberOfPeriods } = classes.get(place.classId)
    // The sorted days give the span of the class: first and last entry become the two ends of
    // `pxsj`, whatever order the courses are stored in.
    const times = courses.all(({ classId }) => classId === place.classId).map(({ beginData }) => beginData.slice(0, 10)).sort()
    return {
      trainingclass,
      zbdw,
      pxjg,
      pxdd,
      numberOfPeriods,
      pxsj: `${times[0]} 至 ${times[times.length - 1]}`,
      leaveList: leaves(({ userId, classId }) => userId === id && classId === place.classId),
      pjList: ofPlace(place, true),
      userContactList: ofPlace(place, false).map(({ type, score }) => ({ type, score })),
    }
  })
  // Party details are spread into the top level of the answer; someone without any simply lacks
  // those fields.
  return { userId: id, userName, sex, csrq, ...party, pxqkList }
}
