/** Ids come as numbers or as texts. */
export type Id = string | number
export const sameId = (a: unknown, b: unknown) => String(a) === String(b)
/** The services say yes as true, 1 or "1". */
export const isYes = (value: unknown) => value === true || String(value) === '1'

export const getSex = (value?: string) => ({ Male: '男', Female: '女' })[value ?? ''] ?? value ?? ''

export function percent(part: any, whole: any) {
  const value = Math.trunc(100 * (part ?? 0) / (whole ?? 0))
  return Number.isFinite(value) ? value : 0
}
export const getMinZero = <T>(value: T) => Number(value) < 0 ? 0 : value

export const isNullStr = (text: string) => /^ *$/.test(text)
export const NotIsNull = (value: unknown) => !!value && !(Array.isArray(value) && !value.length)

/** Each name of an area's path ends with "--". */
export const trimPathName = (names?: string | null) => names?.replace(/--$/, '') ?? ''
export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text)

export function uniqueById<T extends { id: unknown }>(rows: T[]) {
  const seen = new Set<unknown>()
  return rows.filter(({ id }) => !seen.has(id) && seen.add(id))
}
