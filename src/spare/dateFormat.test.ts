/*
 * Checks `dateFormat` with presets, patterns and the `iso` flag, then with missing and unreadable
 * values under a stopped clock.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { dateFormat } from './dateFormat'

afterEach(() => { vi.useRealTimers() })

// The Z and the fraction are cut off before parsing, so 10:20:30 stays 10:20:30 in whatever time
// zone the tests run.
it.each([
  ['2020-03-05 08:07:09', 'YYYY年M月D日 WD hh:mm', false, '2020年3月5日 四 08:07'],
  ['2020-03-05 08:07:09', 'MM/DD h:m:s ss', false, '03/05 8:7:9 09'],
  ['2021-07-01T10:20:30.000Z', 'date', true, '2021-07-01'],
  ['2021-07-01T10:20:30.000Z', 'datetime', false, '2021-07-01 10:20:30'],
  ['2021-07-01T10:20:30', 'time', true, '10:20:30'],
  ['2020-03-01', 'WD wd YY', false, '日 7 YY'],
  [new Date(2020, 0, 2, 3, 4, 5).getTime(), 'datetime', false, '2020-01-02 03:04:05'],
])('%s as %s', (value, pattern, iso, text) => expect(dateFormat(value, pattern, iso)).toBe(text))

it('no value means now, and a text that is no date gives nothing', () => {
  vi.useFakeTimers({ now: new Date(2024, 1, 29, 12) })
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(['', undefined, 0].map(value => dateFormat(value))).toEqual(Array(3).fill('2024-02-29'))
  // The two dates are equal only because the clock is stopped.
  expect(dateFormat('', 'Date')).toEqual(new Date())
  expect(dateFormat('abc')).toBe('')
})
