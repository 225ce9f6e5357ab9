import type { Id } from '@/core/values'
import type { Evaluation } from './evaluations'

/** What a class takes over from its plan. */
export interface TrainingBase {
  /** The name of the plan, and that of the class. */
  trainingclass: string
  className?: string
  /** Who holds it. */
  deptname: string
  institutionsName?: string
  numberofperiods?: string
}

/** One run of a training plan, with its courses and students where the server joins them. */
export interface TrainingplanClass extends TrainingBase {
  id: Id
  /** The plan. */
  pxjhId: Id
  place?: string
  /** "1" created, "2" agreed to, "3" refused, "5" its summary is written */
  type: string
  /** "1" once the class is started. */
  sfzc?: string
  /** "0" while its organiser has not scored the students. */
  sfpj?: string
  /** The summary: situation, practice, problems, results, suggestions. */
  pxzjJbqk?: string
  pxzjZyzf?: string
  pxzjCzwt?: string
  pxzjJycx?: string
  pxzjGzjy?: string
  /** Its review: "0" open, "1" agreed to, "2" refused */
  zjspzt?: string
  curriculumList?: TrainingplanCurriculum[]
  userContactList?: TrainingplanUserContact[]
}

/** A course of a class. */
export interface TrainingplanCurriculum {
  name: string
  /** Its module. */
  modular: string
  className: string
  lecturerId: string
  lecturerName: string
  institutionsId?: string
  /** From and to, "YYYY-MM-DD HH:mm" */
  beginData: string
  endData: string
  classHour: string
  state?: number
  /** Only in lists over all classes. */
  trainingclass?: string
}

/** A student's place in a class. */
export interface TrainingplanUserContact {
  id: Id
  classId: Id
  userId: Id
  userName: string
  groupName?: string
  score?: string
  /** The scores that the student gave, or got. */
  pjList?: Evaluation[]
}

/** The same in the student's own list, with what is known of the class. */
export interface OwnPlace extends TrainingplanUserContact {
  className: string
  deptid?: Id
  deptname?: string
  institutionsId?: Id
  institutionsName?: string
  /** "0" while the student has not scored the class. */
  type: string
  /** The state of the class; empty before it has begun. */
  classType?: string
}

/** What an appraisal scores, up to which score, and by which standard. */
export interface Criterion { pfxm: string, score: number | string, pfbz?: string }

/** A student's leave from a course, or his absence without one: the list asked for tells which. */
export interface Leave {
  trainingclass: string
  curriculumName?: string
  userName?: string
  beginTime?: string
  endTime?: string
  /** The answer to a leave: "0" yes, "1" no, and the remark on it. */
  sftg?: string
  spyj?: string
}

/** A training in a cadre's file. */
export interface Training {
  trainingclass: string
  zbdw: string
  pxjg: string
  pxdd: string
  numberOfPeriods: string
  /** When it was, as a text. */
  pxsj: string
  leaveList?: Leave[]
  pjList?: object[]
  /** Mean scores. */
  userContactList?: { type: string, score: number }[]
}

declare module '@/core/store' {
  interface HandOver {
    trainingData: Training[]
    trainingDetail: Training
  }
}
