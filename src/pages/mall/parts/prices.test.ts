/*
 * Checks which ranges would show the coupon, for a user with 300 points and three prices.
 */
import { expect, test } from 'vitest'
import { hasCoupon, hotRanges } from './prices'

test('the coupon shows among goods of its price, and never above the dearest', () => {
  const shownFor = (price: number) => hotRanges(300).filter(range => hasCoupon(range, price)).map(({ label }) => label)
  expect(shownFor(150)).toEqual(['全部', '我能兑换', '1-500'])
  // 501 is where this range begins, 500 + 1, and is beyond the 300 points of 我能兑换.
  expect(shownFor(501)).toEqual(['全部', '500-1000'])
  expect(shownFor(1200)).toEqual(['全部'])
})
