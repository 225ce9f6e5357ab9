/*
 * Checks until when a notice awaits an answer, with `now` passed in as a distance from one moment
 * of sending, so that the real clock plays no part.
 */
import { expect, it } from 'vitest'
import { awaitsFeedback } from './notices'

const sent = Date.parse('2026-03-02T08:00:00')
const after = (seconds: number) => sent + 1000 * seconds

// 0.5 hours end at 1800 seconds: half a second earlier still counts, the moment itself does not.
// An undefined `feedType` is not "0", so nothing is due.
it.each<[msgType: string, hours: number, feedBack: string, feedType: string | undefined, now: number, due: boolean]>([
  ['tzgg', 0.5, '1', '0', after(1799), true],
  ['tzgg', 0.5, '1', '0', after(1799.5), true],
  ['tzgg', 0.5, '1', '0', after(1800), false],
  ['tzgg', 0, '1', '0', after(0), false],
  ['zzsh', 0, '1', '0', after(1e8), true],
  ['zzsh', 1, '1', '0', after(3601), false],
  ['tzgg', 24, '0', '0', after(1), false],
  ['tzgg', 24, '1', '3', after(1), false],
  ['tzgg', 24, '1', undefined, after(1), false],
])('a notice "%s" with %s hours, wanted %s, given %s', (msgType, laterHourFeedback, feedBack, feedType, now, due) => {
  const notice = { title: '', nodeMsg: '', createTime: sent, msgType, laterHourFeedback, feedBack }
  expect(awaitsFeedback(notice, feedType, now)).toBe(due)
})
