import type { FileRecord } from '@/components/content/records'
import type { Upload } from '@/components/forms/uploads'
import { formatDataUtil } from '@/core/dates'
import type { Id } from '@/core/values'
import { isYes, sameId } from '@/core/values'

export interface Meeting {
  id: Id
  /** Codes of `meetingTypes`, joined by commas. */
  type: string
  typeName?: string
  subType?: Id
  subTypeName?: string
  theme: string
  /** "1" on site, "2" online. */
  wayFlag?: Id
  /** "2026-03-01 09:30", as all times of meetings. */
  startTime: string
  endTime?: string
  address?: string
  hoster?: string
  hosterId?: Id
  recorder?: string
  recorderId?: Id
  /** Study hours. */
  duration?: Id
  ext?: { agenda?: string, contents?: string } | null
  /** A code of `statusLabel`. */
  status: Id
  /** The server lets the user manage the meeting. */
  editPower?: boolean
  createUser?: Id
  createUserName?: string
}

/** A meeting as the lists show it. */
export interface MeetingRow {
  id: Id
  theme: string
  startTime: string
  address?: string
  createUserName?: string
  /** What the user still has to do, or has done: a code of the dictionary "org_life_user_state". */
  stateFlag?: Id
  status?: Id
  /** "1" or "2": the user's own meeting. */
  initiatorFlag?: Id
}

export interface Participant {
  id: Id
  userId: Id
  userName: string
  imageUrl?: string
  mobile?: string
  /** "1": has studied. Only drivers' branches use it. */
  signFlag?: Id
  signFlagName?: string
}

export interface Material {
  /** Empty until it is saved. */
  id: Id
  fileId: string
  fileName: string
  /** Its address in the object storage, if it has one. */
  fileUrl?: string
  /** "1" a file of the plan, "2" one of the minutes, "3" a picture taken at the meeting. */
  type: string
  totalBytes?: number
}

declare module '@/core/store' {
  interface HandOver {
    /** The notice that the server has written for a meeting just launched. */
    organizationalLifeAdd: { orgLifeId: Id, title: string, nodeMsg: string, explanation: string }
  }
}

/** Files that a form has sent, as the materials of a meeting. */
export const newMaterials = (uploads: Upload[], type: string): Material[] => uploads.map(({ name: fileName, size: totalBytes, file }) =>
  ({ id: '', fileId: file!.fileId!, fileName, fileUrl: file!.desc, totalBytes, type }))
export const fileOf = ({ fileId, fileName, fileUrl }: Material): FileRecord => ({ fileId, fileName, fileOssUrl: fileUrl })

export const meetingTypes = [
  { value: 'shyk', name: '三会一课', title: '三会一课' },
  { value: 'ztdr', name: '主题党日', title: '主题党日' },
  { value: 'mzpy', name: '民主评议', title: '民主评议(组织生活会)' },
]
const typeOf = (type: string) => meetingTypes.find(({ value }) => value === type)
/** Over a list of meetings of this type. */
export const listTitle = (type: string) => typeOf(type)?.title ?? ''
export const typeName = (type: string) => typeOf(type)?.name ?? '组织生活'
/** Of several: "三会一课,主题党日" */
export const typeNames = (types: string) => types.split(',').filter(Boolean).map(typeName).join()

/** Which list a meeting of several types belongs to: the one that the user came from, if it is among them. */
export function listTypeOf({ type }: Meeting, from?: string) {
  const types = type.split(',')
  return from && types.includes(from) ? from : types[0]
}

/** The parts of 三会一课; some do not go together with another type. */
const subTypes = [
  { value: '1', content: '支部党员大会' },
  { value: '2', content: '支部委员会', not: ['ztdr', 'mzpy'] },
  { value: '3', content: '党小组会' },
  { value: '4', content: '党课', not: ['mzpy'] },
  { value: '5', content: '支部党员大会、党课' },
  { value: '6', content: '党小组会、党课' },
]
export const subTypeName = (subType: string) => subTypes.find(({ value }) => value === subType)?.content
export const subTypesFor = (type: string) => subTypes.filter(({ not = [] }) => !not.some(other => type.includes(other)))

/** "党小组会  主题党日" */
export const typeLine = ({ type, subTypeName }: Meeting) => [
  type.includes('shyk') && subTypeName,
  type.includes('ztdr') && '主题党日',
  type.includes('mzpy') && '民主评议',
].filter(Boolean).join('\u00A0\u00A0')

const statuses: Record<string, string> = { 0: '未开始', 1: '进行中', 2: '已结束', 3: '已登记', 4: '无效会议' }
export const statusLabel = (status: Id = '') => statuses[status] ?? '无'

const [waiting, going, good, bad] = ['#DE8D00', '#DE8F08', '#0FD59D', '#E20001']
const statusColors: Record<string, string> = { 1: going, 2: going, 3: good, 4: bad, '-': going }
const stateColors: Record<string, string> = { 10: going, 20: going, 30: going, 40: good, 50: bad, 60: going, 70: going, 80: going }
export const statusColor = (status: Id = '') => statusColors[status] ?? waiting
export const stateColor = (stateFlag: Id = '') => stateColors[stateFlag] ?? waiting

export const isOwn = ({ initiatorFlag }: MeetingRow) => ['1', '2'].includes(String(initiatorFlag))
/** Until an hour before the start. */
export const canCancel = (startTime: string, now = new Date()) => formatDataUtil(now, startTime) > 3600
export const mayCancel = (row: MeetingRow) => isOwn(row) && canCancel(row.startTime)
/** Until two hours after the start. */
export const canSignIn = (startTime: string, now = new Date()) => formatDataUtil(startTime, now, 'm') <= 120

/** Ended, registered or not. */
export const isOver = ({ status }: Meeting) => ['2', '3'].includes(String(status))

/** What the user may do with a meeting. */
export function rightsOf(meeting: Meeting, userId: unknown, now?: Date) {
  const { createUser, editPower, status, startTime } = meeting
  const isCreator = sameId(createUser, userId)
  const manage = isCreator && isYes(editPower)
  return {
    edit: manage,
    signIn: manage && canSignIn(startTime, now),
    addPeople: isCreator && !isOver(meeting),
    addMaterials: manage && sameId(status, 2),
  }
}
