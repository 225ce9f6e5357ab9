import { openOutside } from '@/core/links'
import { getToken } from '@/core/session'
import { settings } from '@/core/settings'

/** The user's answers day by day: a page of the exam service, which reads the session token under a name of its own. */
export function openAnswerCalendar() {
  const token = getToken()
  if (token && settings.examCalendarPage)
    openOutside(`${settings.examCalendarPage}/exam/monthCalendar.html?${new URLSearchParams({ token })}`, { token: false })
}
