/*
 * Lets members of a drivers' branch list, create, change and withdraw meetings and confirm who
 * took part. It works on the `meetings` records of the neighbouring module, and `typeOf`
 * translates the chat's type names into the stored `type` and `subType`. Changing and withdrawing
 * go through `ownMeeting`, which admits only the creator. A withdrawn meeting stays stored with a
 * mark that the list filters by.
 */
import type { Values } from '../data'
import { idsOf, isOfYear, pageOf, refuse, reply } from '../data'
import type { User } from '../people'
import { people } from '../people'
import type { MeetingRecord } from './meetings'
import { meetings } from './meetings'

// What the members of a drivers' branch see from their chat

/** The chat has types of its own. */
function typeOf(chosen: string): { type: string, subType: string } {
  // Several types may be chosen at once. "zbdydh,dk" becomes type "shyk" with subType "5",
  // "ztdr,qt" becomes "shyk,ztdr" without a subType. Types not chosen yield `false` and are
  // filtered out before joining.
  const types = chosen.split(',')
  const isAssembly = types.includes('zbdydh')
  const isLesson = types.includes('dk')
  return {
    type: [(isAssembly || isLesson || types.includes('qt')) && 'shyk', types.includes('ztdr') && 'ztdr'].filter(Boolean).join(),
    subType: isAssembly && isLesson ? '5' : isAssembly ? '1' : isLesson ? '4' : '',
  }
}

export function driver_meet_doneList({ type, subType, theme = '', dataYear, delFlag, ...page }: Values, user: User) {
  // Subtype "5" stands for assembly and lesson together, so it matches whichever of the two is
  // asked for. The last condition compares two booleans: with `delFlag` "1" only withdrawn
  // meetings pass, otherwise only the rest.
  const isAsked = (meeting: MeetingRecord) => meeting.groupId === user.mainGroupId
    && meeting.type.includes(type)
    && (!subType || meeting.subType === subType || meeting.subType === '5')
    && meeting.theme.includes(theme)
    && isOfYear(meeting.startTime, dataYear)
    && (meeting.settled === '-') === (delFlag === '1')
  // Start times are compared as text, latest first. Sorting comes before paging, so the order
  // holds across pages.
  const rows = meetings.all(isAsked).sort((a, b) => a.startTime < b.startTime ? 1 : -1)
  return reply({
    data: pageOf(rows, page).map(({ id, theme, startTime, createUser }) =>
      ({ id, theme, startTime, createUserName: people.get(createUser).nickname, initiatorFlag: createUser === user.id ? '1' : '0' })),
    count: rows.length,
  })
}

const ownMeeting = (id: unknown, user: User) => {
  const meeting = meetings.get(id)
  return meeting.createUser === user.id ? meeting : refuse('只有发起人可以管理会议')
}

export function driver_meet_delete({ orgLifeId }: Values, user: User) {
  // The record is marked, not removed, and can still be listed with `delFlag` "1".
  ownMeeting(orgLifeId, user).settled = '-'
}

/**
 * `sfsjdzz` and `orgLifeId` are taken out so that they are not stored with the other values. On an
 * update, a type containing "shyk" is already in stored form, so the meeting's type and subType
 * are left alone; "ztdr" by itself translates to itself. `userIds` is used only for a new meeting,
 * where each participant starts unsigned.
 */
export function driver_meet_save_or_update({ id, type, userIds, sfsjdzz: _, orgLifeId: __, ...values }: Values, user: User) {
  if (id)
    Object.assign(ownMeeting(id, user), values, /shyk/.test(type) ? {} : typeOf(type))
  else
    meetings.add({ ...values, ...typeOf(type), groupId: user.mainGroupId, createUser: user.id, users: idsOf(userIds).map(userId => ({ userId, signFlagName: '待签到', signFlag: '0' })), annexes: [] })
}

export function driver_meet_manualSign({ orgLifeId, id, singFlag }: Values) {
  // The id sent ends in a dash and the user id. Including the dash in the comparison keeps user
  // "001" from matching an id that ends in "-1001".
  const row = meetings.get(orgLifeId).users.find(({ userId }) => String(id).endsWith(`-${userId}`)) ?? refuse('参会人员不存在')
  row.signFlag = singFlag
  return reply({ message: singFlag === '1' ? '已确认学习' : '已取消学习确认' })
}

export const driver_meet_addParticipateUser = ({ orgLifeId, userVoList }: Values) =>
  void meetings.get(orgLifeId).users.push(...(userVoList as Values[]).map(({ userId }) => ({ userId, signFlagName: '待签到', signFlag: '0' })))

export const getGroupSjdzz = (_: Values, { mainGroupId, mainGroupName }: User) =>
  mainGroupName?.includes('司机') ? { groupId: mainGroupId } : refuse('您不在司机党支部中')
/**
 * Without a name the whole department is listed, since an empty text is contained in any nickname.
 */
export const getListHcsjWjm = ({ mainDepId, userName = '', ...page }: Values) =>
  pageOf(people.all(({ mainGroupId, nickname }) => mainGroupId === mainDepId && nickname.includes(userName)), page)
    .map(({ id: userId, nickname, mainGroupName }) => ({ userId, userName: nickname, mainDepName: mainGroupName }))
