import type { UserRecord } from '@/core/session'
import type { Id } from '@/core/values'
import type { OwnPlace, TrainingplanClass, TrainingplanCurriculum, TrainingplanUserContact } from './records'

/** One score. Students give "1" to "3": to the institution, to the unit that holds the class, to a teacher. "4" and "5" are given to them, by the institution and by the unit. */
export interface Evaluation {
  id: Id
  type: string
  score: number
  createTime: string
  /** The student who gave it or got it. */
  userId: Id
  userName: string
  /** Is a party member: "1" */
  sfdy?: string
  classId: Id
  className: string
  /** The student's place in the class. */
  userContactId: Id
  institutionsId?: Id
  institutionsName?: string
  zbdwId?: Id
  zbdwName?: string
  lecturerId?: Id
  lecturerName?: string
  curriculumName?: string
  /** The criterion that the score belongs to. */
  evaluationCriterionXmbm?: string
  evaluationCriterionPfxm?: string
}

/** One line of what is told about a score. */
export type Line = [label: string, value: unknown]

declare module '@/core/store' {
  interface HandOver {
    /** The user's place in the class that is to be scored. */
    appraiseDetail: OwnPlace
    appraiseManageStudentList: TrainingplanUserContact[]
    appraiseManagePjList: Evaluation[]
    appraiseManageStudentPjList: Evaluation[]
  }
}

/** What is scored on one tab. */
export interface ScoreGroup {
  type: string
  label: string
  /** Said when there must be something to score and is nothing. */
  none?: string
  rows: {
    name?: string
    tip?: string
    /** Said while the score is missing. */
    missing: string
    /** What is sent with the score. */
    about: Partial<Evaluation>
  }[]
}
/** As typed, by type and row. */
export type Scores = Record<string, string[]>

/** What a student scores after a class. */
export function studentGroups(place: OwnPlace, { id: userId, nickname: userName }: Partial<UserRecord>, courses?: TrainingplanCurriculum[]): ScoreGroup[] {
  const { id: userContactId, classId, className, institutionsId, institutionsName, deptid: zbdwId, deptname: zbdwName } = place
  const given = { userId, userName, classId, className, userContactId }
  return [
    { type: '1', label: '培训机构', rows: [{ missing: '请输入对培训机构的评分', about: { ...given, institutionsId, institutionsName } }] },
    { type: '2', label: '主办单位', rows: [{ missing: '请输入对主办单位的评分', about: { ...given, zbdwId, zbdwName } }] },
    {
      type: '3',
      label: '教师',
      none: courses ? '没有课程表信息' : '课程表还没有加载，请稍后再试',
      rows: (courses ?? []).map(({ name, lecturerId, lecturerName }) => ({
        name: `课程：${name ?? ''}`,
        tip: `教师：${lecturerName ?? ''}`,
        missing: `${name ?? ''}课程评分不能为空`,
        about: { ...given, lecturerId, lecturerName, curriculumName: name },
      })),
    },
  ]
}

/** What an organiser scores: each student for the institution, then for the unit that holds the class. */
export function organizerGroups({ className, userContactList }: TrainingplanClass): ScoreGroup[] {
  const group = (type: string, label: string, saying: string) => ({
    type,
    label,
    rows: (userContactList ?? []).map(({ id: userContactId, userId, userName, classId, groupName }) => ({
      name: userName,
      tip: groupName,
      missing: `${saying}${userName ?? ''}学员评分不能为空`,
      about: { userId, userName, classId, className, userContactId },
    })),
  })
  return [group('4', '培训机构', '培训机构对'), group('5', '主办单位', '主办单位')]
}

const scoreOf = (text = '') => parseInt(text, 10)

/** What to say about missing scores: of the first tab that lacks any, the last one. */
export function missingScore(groups: ScoreGroup[], scores: Scores) {
  for (const { type, none, rows } of groups) {
    const missing = rows.filter((_, nr) => Number.isNaN(scoreOf(scores[type][nr])))
    if (missing.length || (none && !rows.length))
      return missing.pop()?.missing ?? none
  }
}

export const evaluationsOf = (groups: ScoreGroup[], scores: Scores) =>
  groups.flatMap(({ type, rows }) => rows.map(({ about }, nr) => ({ ...about, score: scoreOf(scores[type][nr]), type })))
