import dayjs from 'dayjs'

/** The weeks of a month ("2021-03"), Sunday first: each day as "2021-03-05", '' where another month's would stand. */
export function weeksOf(month: string): string[][] {
  const first = dayjs(`${month}-01`)
  const cells = [
    ...Array<string>(first.day()).fill(''),
    ...Array.from({ length: first.daysInMonth() }, (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`),
  ]
  return Array.from({ length: Math.ceil(cells.length / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, day) => cells[week * 7 + day] ?? ''))
}

export const monthFrom = (month: string, steps: number) => dayjs(`${month}-01`).add(steps, 'month').format('YYYY-MM')
