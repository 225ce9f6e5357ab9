/*
 * Holds the forms with which meetings are called, edited and given more participants. It has no
 * records of its own: the handlers write to the set exported by ./meetings, so a change shows up
 * at once in the lists and the sign-in there. Participants and materials are first brought into
 * the shape which that set uses.
 */
import type { Values } from '../data'
import { idsOf, newId, refuse } from '../data'
import type { User } from '../people'
import { groupOf, people } from '../people'
import { meetings } from './meetings'

export const durationList = () => ['1', '2', '3', '4'].map(value => ({ value, label: `${value}学时` }))

/**
 * The wording of signFlagName is more than a label: ./meetings compares it with "待签到" to tell who
 * has not signed in yet. Another text here would make new participants count as present.
 */
const toUsers = (ids: unknown) => idsOf(ids).map(userId => ({ userId, signFlagName: '待签到', signFlag: '0' }))
/**
 * Materials that already have an id keep it, since meet_optDelAnnex finds them by it later.
 */
const annexesOf = (rows: Values[] = []) => rows.map(row => ({ ...row, id: row.id || newId() }))

/** The answer is the notice that the participants may get. */
export function meet_launch({ userIds, annexVoList, agenda, contents, ...values }: Values, user: User) {
  // Branch and author are set after the spread, so they come from the signed-in user whatever the
  // form contains.
  const { id: orgLifeId } = meetings.add({
    ...values,
    groupId: user.mainGroupId,
    createUser: user.id,
    ext: { agenda, contents },
    users: toUsers(userIds),
    annexes: annexesOf(annexVoList),
  })
  const { theme, startTime, address } = values
  return {
    orgLifeId,
    title: `会议通知：${theme}`,
    nodeMsg: `定于${startTime}在${address}召开“${theme}”会议，请准时参加。因故不能参加的，请在反馈中说明原因。`,
    explanation: '通知将发送给全部参会人员；超过接收反馈的时间后，参会人员不能再反馈。',
  }
}

/** The materials that are not sent along are gone. */
export function meet_edit({ id, annexVoList, agenda, ...values }: Values, user: User) {
  if (meetings.get(id).createUser !== user.id)
    return refuse('只能修改本人发起的会议')
  meetings.update(id, { ...values, ext: { agenda, contents: agenda }, annexes: annexesOf(annexVoList) })
}

/** Members of the branch and its neighbours who do not take part yet. */
export function meet_getAddList({ orgLifeId }: Values) {
  // The neighbours are the people whose dgwGroupId is the parent of the meeting's branch.
  const { users, groupId } = meetings.get(orgLifeId)
  return people
    .all(({ id, party, dgwGroupId }) => party && dgwGroupId === groupOf(groupId)!.parentId && !users.some(({ userId }) => userId === id))
    .map(({ id: userId, fullname }) => ({ userId, fullname }))
}
export const meet_addParticipateUser = ({ orgLifeId, userVoList }: Values) =>
  void meetings.get(orgLifeId).users.push(...toUsers((userVoList as Values[]).map(({ userId }) => userId)))
