import { StorageKeys } from '@/core/storage'

/** How far a branch is with one kind of meeting. */
export interface Completion { typeName: string, completeRate?: number | string, completeNum?: number, num?: number }

export interface Statistics { title?: string, endTime?: string, completeList?: Completion[] }

/** The rings in the order of the statistics. `type` is the ranking's code for the kind of meeting. */
export const rings = [
  { key: StorageKeys.PARTI_AFFARIRS_ZBDYDH, label: '支部党员大会', type: 1, color: '#e20001' },
  { key: StorageKeys.PARTI_AFFARIRS_ZBWYH, label: '支部委员会', type: 2, color: '#f57c0a' },
  { key: StorageKeys.PARTI_AFFARIRS_DXZH, label: '党小组会', type: 4, color: '#1d7fe0' },
  { key: StorageKeys.PARTI_AFFARIRS_DKTJ, label: '党课', type: 5, color: '#1da868' },
] as const

/** The percentage of a ring. */
export function ringValue({ completeRate, completeNum, num }: Completion) {
  // With one decimal at most, which the ring has room for; what is not complete must not look so.
  const rate = Math.floor(Number(completeRate) * 10 + 1e-6) / 10
  return rate || (completeNum && num ? Math.round(100 * completeNum / num) : 0)
}

/** A number in boxes, each with a digit. */
export const digits = (value: number | string | undefined, width: number) => [...String(value ?? 0).padStart(width, '0')]
