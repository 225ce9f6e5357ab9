/*
 * Checks what is said while scores are missing and what is built once they are complete. The
 * student's and the organiser's groups are built once and shared by both tests, which only read
 * them. The table runs missingScore over typed scores; the last test turns complete ones into
 * records with evaluationsOf. Scores are keyed by group type, then by row.
 */
import { expect, test } from 'vitest'
import type { Scores } from './evaluations'
import { evaluationsOf, missingScore, organizerGroups, studentGroups } from './evaluations'
import type { OwnPlace, TrainingplanClass, TrainingplanCurriculum } from './records'

const place = { id: 'place', classId: 'class', className: '一班', deptid: 'unit', deptname: '组织部', institutionsId: 'school', institutionsName: '党校' } as unknown as OwnPlace
/**
 * The index becomes the lecturer's id and part of the name, so 党史 has "0" and 老师0.
 */
const courses = ['党史', '公文'].map((name, nr) => ({ name, lecturerId: String(nr), lecturerName: `老师${nr}` }) as TrainingplanCurriculum)
const user = { id: '1', nickname: '甲' }
const student = studentGroups(place, user, courses)

/**
 * Place ids and user ids differ, so mixing them up would fail the last test.
 */
const userContactList = ['甲', '乙'].map((userName, nr) => ({ id: `place${nr}`, userId: String(nr), userName, classId: 'class' }))
const organizer = organizerGroups({ className: '一班', userContactList } as TrainingplanClass)

// With both courses unscored the later one, 公文, is named. An empty course list and one not yet
// loaded give different messages. "0" counts as a score, since only text that parses to NaN is
// missing. A class without students has nothing to score and passes.
test.each<[string | undefined, ReturnType<typeof studentGroups>, Scores]>([
  ['请输入对培训机构的评分', student, { 1: [], 2: [], 3: [] }],
  ['请输入对主办单位的评分', student, { 1: ['90'], 2: ['好'], 3: [] }],
  ['没有课程表信息', studentGroups(place, user, []), { 1: ['90'], 2: ['0'], 3: [] }],
  ['课程表还没有加载，请稍后再试', studentGroups(place, user), { 1: ['90'], 2: ['0'], 3: [] }],
  ['公文课程评分不能为空', student, { 1: ['90'], 2: ['80'], 3: [] }],
  ['党史课程评分不能为空', student, { 1: ['90'], 2: ['80'], 3: ['', '7'] }],
  ['课程评分不能为空', studentGroups(place, user, [{ name: null, lecturerName: null } as unknown as TrainingplanCurriculum]), { 1: ['90'], 2: ['80'], 3: [] }],
  [undefined, student, { 1: ['90'], 2: ['80'], 3: ['70', '7'] }],
  ['培训机构对乙学员评分不能为空', organizer, { 4: [], 5: ['1', '2'] }],
  ['主办单位甲学员评分不能为空', organizer, { 4: ['1', '2'], 5: ['', '2'] }],
  [undefined, organizerGroups({ className: '空班', userContactList: null } as unknown as TrainingplanClass), { 4: [], 5: [] }],
])('says %o', (text, groups, scores) => expect(missingScore(groups, scores)).toBe(text))

test('each score names who, what and where', () => {
  const given = { userId: '1', userName: '甲', classId: 'class', className: '一班', userContactId: 'place' }
  // " 8分" becomes 8: parseInt skips the leading space and stops at the first character that is no
  // digit.
  expect(evaluationsOf(student, { 1: ['90'], 2: [' 8分'], 3: ['70', '60'] })).toEqual([
    { ...given, type: '1', score: 90, institutionsId: 'school', institutionsName: '党校' },
    { ...given, type: '2', score: 8, zbdwId: 'unit', zbdwName: '组织部' },
    { ...given, type: '3', score: 70, lecturerId: '0', lecturerName: '老师0', curriculumName: '党史' },
    { ...given, type: '3', score: 60, lecturerId: '1', lecturerName: '老师1', curriculumName: '公文' },
  ])
  // Records come group by group, then in row order, so both scores of type 4 precede those of type
  // 5.
  expect(evaluationsOf(organizer, { 4: ['1', '2'], 5: ['3', '4'] }).map(({ type, userContactId, userName, score }) => [type, userContactId, userName, score]))
    .toEqual([['4', 'place0', '甲', 1], ['4', 'place1', '乙', 2], ['5', 'place0', '甲', 3], ['5', 'place1', '乙', 4]])
})
