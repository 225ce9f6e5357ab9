/*
 * Checks what `viewOf` makes of a reply's code and offer, with the present passed in so that the
 * clock is fixed.
 */
import { expect, test } from 'vitest'
import { viewOf } from './seckill'

const now = new Date('2026-03-01T10:00:00').getTime()
const offer = (startTime?: string) => ({ id: 1, startTime })

// The first offer begins 26:03:04 after `now`; the clock drops the whole day, which leaves
// 02:03:04. A missing start gives zeros with code 601, but an open offer with code 0.
test.each([
  [601, offer('2026-03-02 12:03:04'), { kind: 'soon', left: ['02', '03', '04'] }],
  [601, offer(''), { kind: 'soon', left: ['00', '00', '00'] }],
  [601, offer(), { kind: 'soon', left: ['00', '00', '00'] }],
  [0, offer('2026-03-01 10:00:00'), { kind: 'open' }],
  [0, offer(), { kind: 'open' }],
  [1, offer('2026-03-01 12:00:00'), { kind: 'open' }],
  [603, undefined, { kind: 'closed', title: '已抢光' }],
  [604, offer('2026-03-01 12:00:00'), undefined],
  [444, offer('2026-03-01 12:00:00'), undefined],
  [0, undefined, undefined],
])('code %i', (code, data, view) => {
  expect(viewOf({ code, message: '已抢光', data }, now)).toEqual(view)
})
