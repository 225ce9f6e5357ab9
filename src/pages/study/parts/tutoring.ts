import type { RouteName } from '@/core/navigation'
import type { UserRecord } from '@/core/userRecords'

/** A question of a village worker to a tutor. */
export interface TutoringQuestion {
  coachId: string
  /** "0": a department of the city; any other one belongs to a county. */
  coachLevle?: string
  depetName: string
  coachTeacherName: string
  questionContext: string
  questionerName: string
  createTime: string
  clickNum: number
  isReply: '0' | '1'
  replyId?: string
  replayUserName?: string
  replyCreateTime?: string
  replayContext?: string
  isComment: '0' | '1'
  comment?: string
}

/** How an asker finds the answer; its place is the code. */
export const ratings = ['满意', '基本满意', '不满意']

export const levelOf = ({ coachLevle }: Pick<TutoringQuestion, 'coachLevle'>) =>
  coachLevle ? coachLevle === '0' ? '市级' : '区级' : ''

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
  return userType ? { home: homes[userType], ...userType === '8' && { userGroup: { groupId } } } : undefined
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
