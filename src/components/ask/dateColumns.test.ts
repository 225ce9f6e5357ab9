/*
 * Checks the limits of the wheel's columns, its clamping and its way back to a date, with the
 * clock frozen at 27 February 2024, 14:05. That moment is the default start, and it also decides
 * which day is called 今天.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { dateColumns } from './dateColumns'

beforeEach(() => { vi.useFakeTimers({ now: new Date(2024, 1, 27, 14, 5) }) })
afterEach(() => { vi.useRealTimers() })

const ends = (columns: { text: string }[][]) => columns.map(column => `${column[0].text}-${column[column.length - 1].text}`)

it('offers in each column what the range leaves possible', () => {
  const wheel = dateColumns({ parts: 'ymdhm', min: new Date(2024, 0, 31, 9, 30), max: new Date(2025, 2, 5, 8, 0) })
  expect(wheel.start).toEqual([2024, 2, 27, 14, 5])
  expect(ends(wheel.columns([2024, 1, 31, 9, 30]))).toEqual(['2024年-2025年', '01月-12月', '31日-31日', '09时-23时', '30分-59分'])
  expect(ends(wheel.columns([2024, 2, 1, 0, 0]))).toEqual(['2024年-2025年', '01月-12月', '01日-29日', '00时-23时', '00分-59分'])
  expect(ends(wheel.columns([2025, 3, 5, 8, 0]))).toEqual(['2024年-2025年', '01月-03月', '01日-05日', '00时-08时', '00分-00分'])
  // Clamping runs from the left: 2025 stays, month 12 becomes 3, and only because that is the last
  // month do the day, hour and minute fall to 5, 8 and 0.
  expect(wheel.fit([2025, 12, 31, 23, 59])).toEqual([2025, 3, 5, 8, 0])
  expect(wheel.fit([2025, 2, 31, 23, 59])).toEqual([2025, 2, 28, 23, 59])
})

it('starts at the earliest time, even if that lies in the next hour', () => {
  // Clamping 14:52 field by field would give 15:52; raising the whole date to `min` first gives
  // 15:02.
  const wheel = dateColumns({ parts: 'ymdhm', min: new Date(2024, 1, 27, 15, 2), max: new Date(2024, 1, 28), now: new Date(2024, 1, 27, 14, 52) })
  expect(wheel.start).toEqual([2024, 2, 27, 15, 2])
})

it('names the next days', () => {
  const wheel = dateColumns({ parts: 'day-hm', min: new Date(), max: new Date(2024, 4, 27, 14, 5) })
  const [days, hours, minutes] = wheel.columns(wheel.start)
  expect(days.slice(0, 4).map(({ text }) => text)).toEqual(['今天', '明天', '2月29日', '3月1日'])
  // From 27 February to 27 May are 2 + 31 + 30 + 27 = 90 days, and both ends count.
  expect([days.length, hours[0].text, minutes[0].text]).toEqual([91, '14时', '05分'])
  expect(wheel.toDate([3, 8, 30])).toEqual(new Date(2024, 2, 1, 8, 30))
})

it.each([
  ['ymd', new Date(2024, 1, 27)],
  ['ym', new Date(2024, 1, 1)],
  ['md', new Date(2024, 1, 27)],
] as const)('%s gives a date', (parts, date) => {
  const wheel = dateColumns({ parts, min: new Date(2024, 0, 1), max: new Date() })
  expect(wheel.toDate(wheel.start)).toEqual(date)
})
