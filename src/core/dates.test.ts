/*
 * Checks the date helpers against a frozen clock, since getTimeNew and ageOf read the current time
 * themselves. The first table calls helpers by their export name, and the tests after it cover
 * differences and ages.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import * as dates from './dates'
import { ageOf, formatDataUtil } from './dates'

// A date text without a zone is local time, so the expected texts hold in whatever zone the tests
// run.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2020-03-05 08:07:09') }))
afterEach(() => void vi.useRealTimers())

it.each<[keyof Omit<typeof dates, 'format' | 'formatDataUtil' | 'ageOf'>, dates.Time, string]>([
  ['formateYearSecond', '2020-03-05 08:07:09', '2020-03-05 08:07'],
  ['formateMonthSecond', new Date('2020-03-05 08:07:09').getTime(), '03-05  08:07'],
  ['formateZh', '2020-03-05', '2020年03月05日'],
  ['formatDate', '2020-03-05T08:07:09', '2020-03-05'],
  ['formatDate', undefined, ''],
  ['formatDate', 'soon', ''],
  ['getTimeNew', '2019-12-31 23:59:59', '2019-12-31'],
  ['getTimeNew', '2019-01-02', '2019-1-2'],
  ['getTimeNew', '2020-03-05 01:02:03', '01:02:03'],
  ['getTimeNew', '2020-01-02 01:02:03', '01-02'],
])('%s of %s is "%s"', (name, time, text) => {
  expect(dates[name](time)).toBe(text)
})

it.each([['m', 89], ['h', 1], ['d', 0], [undefined, 5399]])('counts whole units (%s)', (unit, count) => {
  // The fractions are dropped before subtracting: 09:29:59 less 08:00:00 is 5399 s, or 89 whole
  // minutes.
  expect(formatDataUtil('2020-03-05 08:00:00.900', '2020-03-05 09:29:59.100', unit)).toBe(count)
  expect(formatDataUtil('2020-03-05 09:29:59', '2020-03-05 08:00:00', unit) + count).toBe(0)
})

// The hour of birth does not count: at 08:07 somebody born at 23:00 is 20 already.
it.each<[dates.Time, number | '']>([['2000-03-05 23:00:00', 20], ['2000-03-06', 19], ['2000-02-29', 20], ['', '']])('who was born %s is %s', (birthday, age) => {
  expect(ageOf(birthday)).toBe(age)
})
