import dayjs from 'dayjs'
import { isTrusted } from '@/core/endpoints'
import { addQuery, openOutside } from '@/core/links'
import { read } from '@/core/lost'
import { background } from '@/core/service'
import { getToken, userId } from '@/core/session'
import { settings } from '@/core/settings'
import { $localStorage } from '@/core/storage'
import { handOver } from '@/core/store'
import { logEvent } from '@/core/usageEvents'

declare module '@/core/store' {
  interface HandOver {
    /** The card of today's party birthday, without a token. */
    birthdayUrl: string
  }
}

/** Opens the card of a party birthday: today's, else the common one. */
export function openBirthdayCard() {
  const address = handOver('birthdayUrl').peek() || settings.birthdayCardPage
  if (address)
    openOutside(isTrusted(address) ? addQuery(address, { token: getToken() }) : address, { token: false })
}

/** Congratulates a member on the day that they joined the party, once. */
export async function $createRedBirthday() {
  const id = userId()
  const key = `hasShowBirthDay${id}${dayjs().format('YYYY-M-D')}`
  if (!id || $localStorage.get(key))
    return
  const { data } = await read(() => background.birthday(id))
  // Another tab bar may have asked at the same time.
  if (String(data?.todayIsBirthDay) !== '1' || $localStorage.get(key))
    return
  handOver('birthdayUrl').put(data.url ?? '')
  openBirthdayCard()
  $localStorage.set(key, true)
  logEvent(0, { content_type: 0, content_title: '弹出政治贺卡' })
}
