import type { Id } from '@/core/values'

/** One run of a training plan, with its courses and students where the server joins them. */
export interface TrainingplanClass {
  id: Id
  /** The plan and its name. */
  pxjhId: Id
  trainingclass: string
  className: string
  /** Who holds it. */
  deptname: string
  institutionsName?: string
  numberofperiods?: string
  place?: string
  /** "1" created, "2" agreed to, "3" refused, "5" its summary is written */
  type: string
  /** Review of the summary: "0" open, "1" agreed to, "2" refused */
  zjspzt?: string
  /** The summary */
  pxzjJbqk?: string
  pxzjZyzf?: string
  pxzjCzwt?: string
  pxzjJycx?: string
  pxzjGzjy?: string
  curriculumList?: TrainingplanCurriculum[]
  userContactList?: TrainingplanUserContact[]
  [field: string]: any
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
  /** Only in lists over all classes. */
  trainingclass?: string
  [field: string]: any
}

/** A student's place in a class. */
export interface TrainingplanUserContact {
  id: Id
  classId: Id
  userId: Id
  userName: string
  groupName?: string
  score?: string
  [field: string]: any
}

/** A student's leave from a course, or his absence without one: the list asked for tells which. */
/** What an appraisal scores, up to which score, and by which standard. */
export interface Criterion { pfxm: string, score: number | string, pfbz?: string }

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
