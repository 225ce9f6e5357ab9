/*
 * Checks which class a calendar day gets when several fields could decide it, and that numbers and
 * strings count alike.
 */
import { expect, it } from 'vitest'
import { dayState } from './answerDays'

it.each([
  [undefined, 'readonly'],
  [{ day: 5, sfdt: 0, sfbdt: 0, length: 5 }, 'wdt'],
  [{ day: '5', sfdt: '0', sfbdt: '0' }, 'wdt'],
  [{ day: 5, sfdt: 1, sfbdt: 0, length: 5 }, 'sfdt'],
  [{ day: 5, sfdt: 1, sfbdt: 1, length: 5 }, 'sfbdt'],
  [{ day: 5, sfdt: 0, sfbdt: 0, length: 0 }, 'read'],
])('%j is %s', (record, state) => expect(dayState(record)).toBe(state))
