import dayjs from 'dayjs'
import { pickDate } from '@/components/ask/questions'
import { formateYearSecond } from '@/core/dates'

/** Lets the user choose a time within 90 days, from now on or from another time. */
export async function pickTime(title: string, from?: string) {
  const min = dayjs(from).isValid() ? dayjs(from) : dayjs()
  const time = await pickDate({ title, parts: 'day-hm', min: min.toDate(), max: min.add(90, 'day').toDate() })
  return time && formateYearSecond(time)
}
