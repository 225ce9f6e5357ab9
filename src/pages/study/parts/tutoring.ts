import type { RouteName } from '@/core/navigation'
import type { UserRecord } from '@/core/userRecords'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

/** A question of a village worker to a tutor. */
export interface TutoringQuestion {
  coachId: Id
  /** "0": a department of the city; any other one belongs to a county. */
  coachLevle?: Id
  depetName: string
  coachTeacherName: string
  questionContext: string
  questionerName: string
  createTime: string
  clickNum: number
  /** 1: it is. */
  isReply: Id
  replyId?: Id
  replayUserName?: string
  replyCreateTime?: string
  replayContext?: string
  isComment: Id
  comment?: Id
}

/** How an asker finds the answer; its place is the code. */
export const ratings = ['满意', '基本满意', '不满意']

export const levelOf = ({ coachLevle }: Pick<TutoringQuestion, 'coachLevle'>) =>
  sameId(coachLevle, 0) ? '市级' : coachLevle ? '区级' : ''

interface Role {
  home: RouteName
  /** The department that a leader looks after. */
  userGroup?: { groupId?: string }
}

const homes: Record<string, RouteName> = { 6: 'tutoringVillage', 7: 'tutoringVillageTeacher', 8: 'tutoringVillageLeader' }

/** Asker, tutor or leader: as the user's own type says, else as the last of the memberships that says so. */
export function tutoringRole({ type = '', canGroups, mainGroupId }: Partial<UserRecord>): Role | undefined {
  const roles = [...canGroups ?? [], { userType: type, groupId: mainGroupId }].filter(({ userType }) => homes[userType])
  const { userType, groupId } = roles[roles.length - 1] ?? {}
  return userType ? { home: homes[userType], ...sameId(userType, 8) && { userGroup: { groupId } } } : undefined
}

export interface TutorStats {
  coachTeacherName: string
  telephone?: string
  replyNum: number | string
  noReplyNum: number | string
  replyRate: number | string
  pleasedRate: number | string
}

export interface DeptStats {
  replyNum: number | string
  doReplyNum: number | string
  replyRate: number | string
  pleasedRate: number | string
}
