/*
 * Checks how a volunteer project's state, countdown and type are put into words. The codes come as
 * numbers and as texts, since both must give the same result.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { projectTypeName, ywTypeName, ywTypeTimeTip } from './projects'

vi.mock('@/core/service', () => ({ fetchService: {} }))
afterEach(() => void vi.useRealTimers())

test.each([
  [2, '招募中'],
  ['2', '招募中'],
  ['', '审核中'],
  [7, '不通过'],
  [8, '暂存'],
  [undefined, '暂存'],
])('state %j is called %s', (code, name) => {
  expect(ywTypeName(code)).toBe(name)
})

// The clock stands at 09:00 on 1 March. A date at 07:30 is 90 minutes past, and its hours and
// minutes each carry the minus.
test.each([
  [1, { zmStartTime: '2026-03-03 12:15:40', projectStartTime: '2026-05-01 00:00:00' }, '2天3小时15分钟'],
  ['2', { zmEndTime: '2026-03-02 09:00:30' }, '1天0小时0分钟'],
  [3, { projectStartTime: '2026-03-01 07:30:00' }, '0天-1小时-30分钟'],
  [4, { projectEndTime: '' }, '-'],
  [5, { projectEndTime: '2026-04-01 00:00:00' }, '-'],
])('state %j counts down to its own date', (ywType, dates, text) => {
  vi.useFakeTimers({ now: new Date(2026, 2, 1, 9) })
  expect(ywTypeTimeTip({ ywType, ...dates })).toBe(text)
})

const types = [
  { value: 1, label: '环境', children: [{ value: '11', label: '河道清理' }, { value: '12', label: '植树' }] },
  { value: '2', label: '宣讲' },
]
// The path is followed from the top: 12 exists below 1, but 9 does not exist, so '9,12' stays as
// it is.
test.each([
  ['1,12', '植树'],
  ['1', '环境'],
  ['2', '宣讲'],
  ['9,12', '9,12'],
  ['1,99', '1,99'],
  [undefined, ''],
])('type %j is called %j', (path, label) => {
  expect(projectTypeName(path, types)).toBe(label)
  expect(projectTypeName(path, [])).toBe(path ?? '')
})
