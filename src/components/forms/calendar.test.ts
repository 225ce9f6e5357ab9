import { expect, it } from 'vitest'
import { monthFrom, weeksOf } from './calendar'

it.each([
  // month, weeks, blanks before the 1st, blanks after the last
  ['2021-02', 5, 1, 6], // starts on a Monday, ends on a Sunday
  ['2020-03', 5, 0, 4], // starts on a Sunday
  ['2020-02', 5, 6, 0], // leap year, ends on a Saturday
  ['2015-02', 4, 0, 0],
  ['2021-05', 6, 6, 5],
])('%s', (month, length, before, after) => {
  const weeks = weeksOf(month)
  expect(weeks).toHaveLength(length)
  expect(weeks.every(week => week.length === 7)).toBe(true)
  expect(weeks[0].filter(day => !day)).toHaveLength(before)
  expect(weeks[length - 1].filter(day => !day)).toHaveLength(after)
  expect(weeks[0][before]).toBe(`${month}-01`)
})

it.each([
  ['2021-01', -1, '2020-12'],
  ['2021-12', 1, '2022-01'],
  ['2021-03', 12, '2022-03'],
])('%s and %i months', (month, steps, result) => expect(monthFrom(month, steps)).toBe(result))
