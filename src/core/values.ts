/** Ids come as numbers or as texts. */
export type Id = string | number
export const sameId = (a: unknown, b: unknown) => String(a) === String(b)
/** The services say yes as true, 1 or "1". */
export const isYes = (value: unknown) => value === true || String(value) === '1'

export const getRoleType = (code: number | string) =>
  ['NULL', 'FZDX', 'YBDY', 'ZSDY', 'LLY', 'ZBFSJ', 'ZBSJ', 'DWB', 'DW'][Number(code)] as string | undefined
export const hasRoleType = (role: string) => ['LLY', 'ZBFSJ', 'ZBSJ', 'DWB'].includes(role)
export const hasDwbRoleType = (role: string) => role === 'DWB'

const meetStatus: Record<string, string> = {
  '-1': '续办',
  0: '待开',
  1: '开始签到',
  2: '结束签到',
  3: '填写会议内容',
  4: '结束',
}
export const getMeetStatus = (status: number | string, meeting?: { statusLaveb?: string }) =>
  meeting?.statusLaveb || meetStatus[status] as string | undefined

export const sfjszjqd = (flag: unknown) => flag === 'Y' ? '是' : flag === 'N' ? '否' : undefined

export const getSex = (value?: string) => ({ Male: '男', Female: '女' })[value ?? ''] ?? value ?? ''

export function percent(part: any, whole: any) {
  const value = Math.trunc(100 * (part ?? 0) / (whole ?? 0))
  return Number.isFinite(value) ? value : 0
}
export const parseNumber = (value: unknown) => parseInt(String(value), 10) || 0
export const getMinZero = <T>(value: T) => Number(value) < 0 ? 0 : value

export const isNullStr = (text: string) => /^ *$/.test(text)
export const NotIsNull = (value: unknown) => !!value && !(Array.isArray(value) && !value.length)
/** A text is never data here. */
export const isNoData = (value: unknown) => typeof value !== 'object' || !value || !Object.keys(value).length

/** Each name of an area's path ends with "--". */
export const trimPathName = (names?: string | null) => names?.replace(/--$/, '') ?? ''
export const resumeEnter = (text?: string) => text?.replace(/[\r\n]/g, '<br>')
export const indexOfHttp = (text?: string) => !!text?.includes('http')
export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text)

export function uniqueById<T extends { id: unknown }>(rows: T[]) {
  const seen = new Set<unknown>()
  return rows.filter(({ id }) => !seen.has(id) && seen.add(id))
}
