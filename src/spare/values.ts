/*
 * Turns codes, times and texts from records into what screens show or test. The functions do not
 * call each other, and all but the last leave shared state alone: `hideLoading` shortens the list
 * of waits in `messages`.
 */
import dayjs from 'dayjs'
import type { Time } from '@/core/dates'
import { format } from '@/core/dates'
import { waits } from '@/core/messages'

export const formateMonthSecondM = (time: Time) => format(time, 'MM月DD日,HH:mm')
/** The time of day alone, from today on. */
export const formatHM = (time: Time) =>
  format(time, at => at.isBefore(dayjs(), 'day') ? 'YYYY-MM-DD HH:mm' : 'HH:mm')

/**
 * The code is the position in the list: 5 gives 'ZBFSJ', and a code past the end gives undefined.
 */
export const getRoleType = (code: number | string) =>
  ['NULL', 'FZDX', 'YBDY', 'ZSDY', 'LLY', 'ZBFSJ', 'ZBSJ', 'DWB', 'DW'][Number(code)] as string | undefined
export const hasRoleType = (role: string) => ['LLY', 'ZBFSJ', 'ZBSJ', 'DWB'].includes(role)
export const hasDwbRoleType = (role: string) => role === 'DWB'

const meetStatus: Record<string, string> = {
  '-1': '续办',
  0: '待开',
  1: '开始签到',
  2: '结束签到',
  3: '填写会议内容',
  4: '结束',
}
/**
 * A label on the meeting wins over the table unless it is empty. Object keys are texts, so 0 and
 * '0' find the same entry.
 */
export const getMeetStatus = (status: number | string, meeting?: { statusLaveb?: string }) =>
  meeting?.statusLaveb || meetStatus[status] as string | undefined

export const sfjszjqd = (flag: unknown) => flag === 'Y' ? '是' : flag === 'N' ? '否' : undefined

/**
 * Digits at the start count, so '12人' gives 12; NaN becomes 0.
 */
export const parseNumber = (value: unknown) => parseInt(String(value), 10) || 0
/** A text is never data here. */
export const isNoData = (value: unknown) => typeof value !== 'object' || !value || !Object.keys(value).length
export const resumeEnter = (text?: string) => text?.replace(/[\r\n]/g, '<br>')
export const indexOfHttp = (text?: string) => !!text?.includes('http')

/** Does this text, a list of files as JSON, hold any? */
export function hasFile(text?: string) {
  if (!text || text === '[]')
    return false
  try {
    // The result is dropped: what counts is whether parsing throws, as it does for '{'.
    JSON.parse(text)
    return true
  }
  catch {
    return false
  }
}

/** Ends the latest wait of `showLoading`. */
export function hideLoading() { waits.value = waits.value.slice(0, -1) }
