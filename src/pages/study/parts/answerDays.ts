import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

/** A day of the quiz in an order's calendar. `sfdt`: answered; `sfbdt`: made up for; `length` 0: out of the question. */
export interface AnswerDay { day: Id, sfdt: Id, sfbdt: Id, length?: Id }

/** The class of a day. Only on a missed one, `wdt`, the quiz can be made up for. */
export function dayState(record?: AnswerDay) {
  if (!record)
    return 'readonly'
  if (sameId(record.length, 0))
    return 'read'
  if (Number(record.sfbdt))
    return 'sfbdt'
  return Number(record.sfdt) ? 'sfdt' : 'wdt'
}
