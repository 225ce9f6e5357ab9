import { getUserInfo } from '@/core/session'
import type { Id } from '@/core/values'
import type { Person } from './dialogs'
import type { TrainingPlan } from './plans'

/** What a class takes over from its plan, with the files of its scheme (`pxfa`) and its summary (`pxzj`). */
const shared = [
  'className',
  'deptId',
  'deptid',
  'deptname',
  'institutionsId',
  'institutionsName',
  'numberofperiods',
  'pxfaFileId',
  'pxfaFileName',
  'pxzjCzwt',
  'pxzjFileId',
  'pxzjFileName',
  'pxzjGzjy',
  'pxzjJbqk',
  'pxzjJycx',
  'pxzjZyzf',
  'trainingclass',
  'zjspr',
  'zjspsj',
  'zjspzt',
]

/** The class that a plan is started as. */
export const classOf = (plan: TrainingPlan) => ({
  ...Object.fromEntries(Object.entries(plan).filter(([field]) => shared.includes(field))),
  pxjhId: plan.id,
  sfzc: '1',
  type: '1',
})

/** A person's place in a class. Its own id is the server's to give. */
export function studentOf({ id: userId, ...person }: Person, classId: Id) {
  const { mainGroupId: groupId, mainGroupName: groupName } = getUserInfo()
  return { state: '0', leaveList: null, pjList: null, pxzjFileid: null, pxzjFilename: null, sfdy: null, groupId, groupName, ...person, userId, classId }
}
