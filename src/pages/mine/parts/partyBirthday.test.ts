/*
 * Checks `hasCard` against a faked clock: the card is there only after this year's anniversary,
 * not in the joining year and not for a date without a day.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { hasCard } from './partyBirthday'

afterEach(() => { vi.useRealTimers() })

test.each([
  ['2026-05-30', '2001-06-15', false],
  ['2026-06-15', '2001-06-15', false],
  ['2026-06-16', '2001-06-15 00:00:00', true],
  ['2026-07-01', '2001-06-15', true],
  ['2026-07-01', '2026-06-15', false],
  ['2026-07-01', '2001-06', false],
])('on %s a member since %s has a card: %s', (today, joined, has) => {
  vi.useFakeTimers({ now: new Date(`${today}T10:00:00`) })
  expect(hasCard(joined)).toBe(has)
})
