/*
 * Checks the small conversions of `values` against a clock stopped on 5 March 2020.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { formateMonthSecondM, formatHM, getMeetStatus, getRoleType, hasFile, isNoData, parseNumber, resumeEnter } from './values'

beforeEach(() => void vi.useFakeTimers({ now: new Date('2020-03-05 08:07:09') }))
afterEach(() => void vi.useRealTimers())

// These values are worked out while the table is built, before `beforeEach` stops the clock, so a
// case that depends on today belongs in the table below.
it.each<[string, unknown, unknown]>([
  ['leading number', parseNumber('12人'), 12],
  ['no number', parseNumber('人'), 0],
  ['CR LF', resumeEnter('a\r\nb'), 'a<br><br>b'],
  ['text is no data', isNoData('x'), true],
  ['empty record is no data', isNoData({}), true],
  ['record', isNoData({ a: undefined }), false],
  ['role', getRoleType(5), 'ZBFSJ'],
  ['label of its own', getMeetStatus(0, { statusLaveb: '延期' }), '延期'],
  ['status as text', getMeetStatus('-1', {}), '续办'],
  ['unknown status', getMeetStatus(9), undefined],
  ['file texts', ['', '[]', '[{"id":1}]', '{'].map(hasFile), [false, false, true, false]],
  ['month, day and time', formateMonthSecondM('2020-03-05 08:07:09'), '03月05日,08:07'],
])('%s', (_, value, expected) => {
  expect(value).toEqual(expected)
})

// Whole days are compared: midnight is earlier than 08:07 but still today, so only its time is
// shown.
it.each([
  ['2020-03-05 00:00:00', '00:00'],
  ['2020-03-06 09:30', '09:30'],
  ['2019-03-05 09:30', '2019-03-05 09:30'],
])('from today on, %s is %s', (time, text) => {
  expect(formatHM(time)).toBe(text)
})
