type Value = string | number | Date | null

const presets: Record<string, string> = { date: 'YYYY-MM-DD', datetime: 'YYYY-MM-DD hh:mm:ss', time: 'hh:mm:ss' }

/** Brings a text into the one form that every browser reads as local time. */
function localForm(text: string, iso: boolean) {
  if (iso || /^[\d-]+T[\d:]+\./m.test(text))
    return text.replace(/-/g, '/').replace(/T/g, ' ').split('.')[0]
  return /^[\d-]/m.test(text) ? text.replace(/-/g, '/') : text
}

/**
 * A date by a preset ("date", "datetime", "time") or a pattern; no value means now, and a text that is no date gives ''.
 * In a pattern "WD" is the weekday as a numeral and "wd" its number; "Date" gives the date itself.
 */
export function dateFormat(value: Value | undefined, pattern: 'Date', iso?: boolean): Date | ''
export function dateFormat(value?: Value, pattern?: string, iso?: boolean): string
export function dateFormat(value?: Value, pattern = 'date', iso = false) {
  const date = value ? new Date(typeof value === 'string' ? localForm(value, iso) : value) : new Date()
  if (Number.isNaN(date.getTime())) {
    console.warn('format: Invalid Date')
    return ''
  }
  if (pattern === 'Date')
    return date

  const [year, month, day, weekday, hour, minute, second] = [
    date.getFullYear(),
    date.getMonth() + 1,
    date.getDate(),
    date.getDay(),
    date.getHours(),
    date.getMinutes(),
    date.getSeconds(),
  ]
  const two = (part: number) => String(part).padStart(2, '0')
  // One after the other, each over what the ones before have left.
  const tokens: [token: string, text: string | number][] = [
    ['YYYY', year],
    ['MM', two(month)],
    ['DD', two(day)],
    ['WD', '日一二三四五六'[weekday]],
    ['M', month],
    ['D', day],
    ['wd', weekday || 7],
    ['hh', two(hour)],
    ['h', hour],
    ['mm', two(minute)],
    ['m', minute],
    ['ss', two(second)],
    ['s', second],
  ]
  return tokens.reduce((text, [token, part]) => text.split(token).join(String(part)), presets[pattern] ?? pattern)
}
