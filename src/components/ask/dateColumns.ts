/*
 * Turns a range of dates into the columns of a picker wheel and the chosen values back into a
 * date. Values are plain numbers in the order of `unitsOf`, with months counted from 1. `range`
 * finds the limits of one column from the values before it, and both `fit` and `columns` build on
 * it, so a clamped value can be found in its column.
 */
import dayjs from 'dayjs'

export interface DateRange {
  /** 'day-hm' names its days "今天", "明天", "M月d日" and offers the present moment. */
  parts: 'ymd' | 'ym' | 'md' | 'ymdhm' | 'day-hm'
  min: Date
  max: Date
  /** What the wheel shows first; the present time when it is not given. */
  now?: Date
}

type Unit = 'year' | 'month' | 'date' | 'hour' | 'minute' | 'day'

const unitsOf: Record<DateRange['parts'], Unit[]> = {
  ymd: ['year', 'month', 'date'],
  ym: ['year', 'month'],
  md: ['month', 'date'],
  ymdhm: ['year', 'month', 'date', 'hour', 'minute'],
  'day-hm': ['day', 'hour', 'minute'],
}
const signs = { year: '年', month: '月', date: '日', hour: '时', minute: '分' }

/** The columns of a date wheel. What one offers depends on the values chosen before it. */
export function dateColumns({ parts, min, max, now = new Date() }: DateRange) {
  const units = unitsOf[parts]
  const firstDay = dayjs(min).startOf('day')
  const dayNumber = (date: Date) => dayjs(date).startOf('day').diff(firstDay, 'day')

  const read = (date: Date) => units.map(unit =>
    unit === 'day' ? dayNumber(date) : dayjs(date).get(unit) + (unit === 'month' ? 1 : 0))
  const lowest = read(min)
  const highest = read(max)

  // An end of the range binds a column only while all values before it equal that end's. With a
  // maximum of 5 March 2025, [2025, 3] stops the dates at 5, but [2025, 2] at 28.
  function range(before: number[]): [low: number, high: number] {
    const index = before.length
    const unit = units[index]
    const year = parts === 'md' ? max.getFullYear() : before[0]
    // Day 0 of the next month is the last of this one, and the month counts from 1 here: (2024, 2,
    // 0) is 29 February. The first column has no values before it, so it takes both limits and
    // never meets Infinity.
    const end = { year: Infinity, day: Infinity, month: 12, date: new Date(year, before[index - 1], 0).getDate(), hour: 23, minute: 59 }
    const isAt = (limit: number[]) => before.every((value, i) => value === limit[i])
    return [
      isAt(lowest) ? lowest[index] : Number(unit === 'month' || unit === 'date'),
      isAt(highest) ? highest[index] : end[unit],
    ]
  }

  /** The nearest values that the range allows. */
  const fit = (values: number[]) => values.reduce<number[]>((before, value) => {
    const [low, high] = range(before)
    return [...before, Math.min(Math.max(value, low), high)]
  }, [])

  // The names count from today, not from the range's first day: if the range begins tomorrow, its
  // day 0 has index 1, 明天.
  const textOf = (unit: Unit, value: number) => unit === 'day'
    ? ['今天', '明天'][value - dayNumber(new Date())] ?? firstDay.add(value, 'day').format('M月D日')
    : String(value).padStart(2, '0') + signs[unit]

  const columns = (values: number[]) => units.map((unit, index) => {
    const [low, high] = range(values.slice(0, index))
    return Array.from({ length: high - low + 1 }, (_, step) => ({ text: textOf(unit, low + step), value: low + step }))
  })

  function toDate(values: number[]) {
    if (parts === 'day-hm')
      return firstDay.add(values[0], 'day').hour(values[1]).minute(values[2]).toDate()
    const [year, month, date = 1, hour = 0, minute = 0] = parts === 'md' ? [max.getFullYear(), ...values] : values
    return new Date(year, month - 1, date, hour, minute)
  }

  const start = fit(read(now < min ? min : now > max ? max : now))
  return { start, fit, columns, toDate }
}
