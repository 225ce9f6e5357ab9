import dayjs from 'dayjs'
import 'dayjs/locale/zh-cn'

dayjs.locale('zh-cn')

/** As the servers send it: milliseconds or a date text. */
export type Time = string | number | Date | null | undefined

/** An absent or unreadable time gives an empty text. */
export const format = (time: Time, pattern: string | ((at: dayjs.Dayjs) => string)) => {
  const at = time ? dayjs(time) : undefined
  return at?.isValid() ? at.format(typeof pattern === 'string' ? pattern : pattern(at)) : ''
}

export const formateYearSecond = (time: Time) => format(time, 'YYYY-MM-DD HH:mm')
export const formateMonthSecond = (time: Time) => format(time, 'MM-DD  HH:mm')
export const formateZh = (time: Time) => format(time, 'YYYY年MM月DD日')
export const formateZhSecond = (time: Time) => format(time, 'YYYY年MM月DD日 HH:mm:ss')
export const formatDate = (time: Time) => format(time, 'YYYY-MM-DD')

/** The shorter, the nearer. */
export const getTimeNew = (time: Time) => format(time, (at) => {
  if (at.isBefore(dayjs(), 'year'))
    return 'YYYY-M-D'
  return at.isSame(dayjs(), 'day') ? 'HH:mm:ss' : 'MM-DD'
})

/** Whole minutes ("m"), hours ("h"), days ("d") or seconds from one time to another. */
export function formatDataUtil(start: Time, end: Time, unit?: string) {
  const seconds = dayjs(end).unix() - dayjs(start).unix()
  return Math.trunc(seconds / ({ m: 60, h: 3600, d: 86_400 }[unit ?? ''] ?? 1))
}

/** Full years since a birthday; nothing without one. */
export function ageOf(birthday: Time) {
  const born = dayjs(birthday ?? '')
  return born.isValid() ? dayjs().diff(born.startOf('day'), 'year') : ''
}
