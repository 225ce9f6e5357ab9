import * as backKey from '@/core/back'
import * as dates from '@/core/dates'
import * as files from '@/core/files'
import * as links from '@/core/links'
import * as messages from '@/core/messages'
import { getDeviceId, getDeviceIdIOS, isIos } from '@/core/native'
import { router } from '@/core/navigation'
import { readScore } from '@/core/readScore'
import * as session from '@/core/session'
import { $localStorage } from '@/core/storage'
import { handOver } from '@/core/store'
import * as values from '@/core/values'
import * as further from './values'

type Page = Record<string, any>

declare module '@/core/store' {
  interface HandOver { [snapshot: `${string}-storeData`]: Page }
}

const snapshot = () => handOver(`${String(router.currentRoute.value.name)}-storeData`)

const forgets: (() => void)[] = []
let forgetNewest = () => {}

/** The modules above as one object, for code that is no part of the app. */
export const tools = {
  ...backKey,
  ...dates,
  ...files,
  ...links,
  ...messages,
  ...session,
  ...values,
  ...further,
  getDeviceId,
  getDeviceIdIOS,
  isIos,
  readScore,

  setToken: (token: string) => session.useSession().setToken(token),
  getAppKeyId: () => session.getUserInfo().appKeyId,
  addTokenToObject(record: Page) {
    record.token ||= session.getUserInfo().token
    return record
  },
  isDWB: () => $localStorage.get('roleType') === 'DWB',

  /** A dialog opens (1, with itself) or closes (-1). */
  dialog(delta = 1, instance?: { back(): void }) {
    if (delta > 0)
      forgets.push(forgetNewest = backKey.onBack(() => instance?.back()))
    else
      forgets.pop()?.()
    return true
  },
  dialogDestroy: () => forgetNewest(),

  stopAudio: () => window.audioPlayer?.pause(),
  playAudio: () => window.audioPlayer?.show(),
  /** Keeps a field in sight when the keyboard has come up. */
  inputUp: (element: Element) => void setTimeout(() => element.scrollIntoView({ block: 'nearest' }), 100),

  /** Keeps these fields of a page for its next showing under the same route. */
  storeData(page: Page, fields: string[]) {
    snapshot().put({ _storeTime: Date.now(), ...Object.fromEntries(fields.map(field => [field, page[field]])) })
  },
  resumeStoreData(page: Page) {
    const kept = snapshot().peek()
    return kept ? (Object.assign(page, kept), kept) : false
  },
  clearStoreData: () => void snapshot().take(),
}
