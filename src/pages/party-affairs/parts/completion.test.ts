/*
 * Checks the percentage of a ring and the filling of digit boxes with zeros.
 */
import { expect, test } from 'vitest'
import { digits, ringValue } from './completion'

// A rate of 0 or none falls back to the counts: 2 of 3 gives 67, 2 of 0 gives 0.
test.each([
  [{ completeRate: 62.5, completeNum: 1, num: 4 }, 62.5],
  [{ completeRate: '99.96' }, 99.9],
  [{ completeRate: 0, completeNum: 3, num: 4 }, 75],
  [{ completeNum: 2, num: 3 }, 67],
  [{ completeNum: 2, num: 0 }, 0],
  [{}, 0],
])('the ring of %j shows %s', (item, value) => {
  expect(ringValue({ typeName: '党课', ...item })).toBe(value)
})

test.each([
  [42, 6, '000042'],
  [1234567, 6, '1234567'],
  [undefined, 5, '00000'],
])('%s in %s boxes is %s', (value, width, text) => {
  expect(digits(value, width).join('')).toBe(text)
})
