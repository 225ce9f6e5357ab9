import type { DictItem } from '@/components/forms/dictionary'
import type { Time } from '@/core/dates'
import { formatDate } from '@/core/dates'
import type { Id } from '@/core/values'

export interface Order {
  id: Id
  goodsId: Id
  goodsName: string
  pic?: string
  /** Addresses joined by commas. */
  albumPics?: string
  totalPoint: number
  createTime: Time
  /** Their first ten characters are the day. */
  validTimeStart?: string
  validTimeEnd?: string
  categoryKey?: string
  status: Id
  /** What the bar code says. */
  cuponKey?: string
  useDate?: Time
  /** The day whose quiz was answered with it. */
  bdtData?: Time
}

export interface Booking { id: Id, yuyueDate: Time, mobile: string, note?: string }
export interface BookingDraft { day: string, mobile: string, note: string }
export const draftOf = (booking?: Booking): BookingDraft =>
  ({ day: formatDate(booking?.yuyueDate), mobile: booking?.mobile ?? '', note: booking?.note ?? '' })
/** The first booking is the one in force. */
export interface OrderDetail { yuyueRecords?: Booking[] }

/** An order whose booking failed or was taken back. */
export interface CancelledOrder { id: Id, goodsName: string, status: Id, note?: string, createTime: Time }
export interface Cancellation { id: Id, createTime: Time, cancelDate: Time, cancelKey: Id, cancelNote?: string }

export type BookingStep = 1 | 2 | 3
interface OrderState { label: string, color: 'green' | 'red' | 'tip', step: BookingStep }

const states: Record<Id, OrderState | undefined> = {
  1: { label: '待使用', color: 'green', step: 2 },
  2: { label: '已使用', color: 'tip', step: 3 },
  4: { label: '待预约', color: 'red', step: 1 },
  5: { label: '待确认', color: 'green', step: 1 },
  6: { label: '预约失败', color: 'tip', step: 1 },
  7: { label: '已撤销', color: 'tip', step: 1 },
  9: { label: '已过期', color: 'tip', step: 3 },
}

/** How the records show an order; a status of the server's own has no label. */
export const stateOf = (status: Id) => states[status]

/**
 * Where an order stands that is used on a booked day: 1 to be booked, 2 booked, 3 used or over.
 * Once that day has come it is over, even while the server still calls it booked.
 */
export const bookingStep = (status: Id, secondsLeft?: number): BookingStep =>
  String(status) === '1' && secondsLeft !== undefined && secondsLeft <= 0 ? 3 : states[status]?.step ?? 1

/** Why somebody takes a booking back, where the dictionary does not say. */
export const cancelReasons: DictItem[] = ['临时有事', '突然不想去了', '天气不好', '其他'].map((value, at) => ({ key: String(at + 1), value }))
export const reasonOf = (cancelKey: Id, reasons: DictItem[]) => reasons.find(({ key }) => key === cancelKey)?.value ?? '其他'
