/*
 * Checks the label and booking step that follow from an order's status and remaining seconds, and
 * the lookup of cancel reasons.
 */
import { expect, test } from 'vitest'
import { bookingStep, cancelReasons, reasonOf, stateOf } from './orders'

test.each([
  ['1', 100, '待使用', 2],
  [1, 0, '待使用', 3],
  [1, undefined, '待使用', 2],
  ['2', 100, '已使用', 3],
  [5, -20, '待确认', 1],
  [9, undefined, '已过期', 3],
  [8, undefined, undefined, 1],
])('an order in state %o with %o seconds left', (status, left, label, step) => {
  expect(stateOf(status)?.label).toBe(label)
  expect(bookingStep(status, left)).toBe(step)
})

test('a reason counts by its exact key', () => {
  expect(reasonOf('3', cancelReasons)).toBe('天气不好')
  // The keys are strings compared with `===`, so the number 3 matches none and the fallback is
  // given.
  expect(reasonOf(3, cancelReasons)).toBe('其他')
})
