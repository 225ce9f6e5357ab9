/*
 * Gathers functions of the neighbouring modules into one flat object and adds small ones for
 * dialogs, audio and page snapshots. Dialogs share a stack of functions from `onBack`: opening
 * pushes one, closing takes the newest off and calls it. Page snapshots go through `handOver`
 * under the name of the current route, so storing, resuming and clearing must happen while the
 * same route is showing.
 */
import { back, getDialogNum, goHome, hideDialog, onBack } from './back'
import * as dates from './dates'
import * as files from './files'
import { addQuery, getAvatarUrl, getImgUrl, getQuery, nativeDownLoad, setQuery } from './links'
import { alert, hideLoading, showLoading, tip } from './messages'
import { getDeviceId, getDeviceIdIOS, isIos } from './native'
import { router } from './navigation'
import { readScore } from './readScore'
import { getToken, getUserInfo, login, loginOut, useSession } from './session'
import { $localStorage } from './storage'
import { handOver } from './store'
import * as values from './values'

type Page = Record<string, any>

declare module './store' {
  interface HandOver { [snapshot: `${string}-storeData`]: Page }
}

/**
 * The field is worked out at each call: under a route named "list" it is "list-storeData".
 */
const snapshot = () => handOver(`${String(router.currentRoute.value.name)}-storeData`)

const forgets: (() => void)[] = []
let forgetNewest = () => {}

/** Everything above as one object, for code outside the screens. */
export const tools = {
  ...dates,
  ...files,
  ...values,
  ...{ tip, alert, showLoading, hideLoading },
  ...{ login, loginOut, getToken, getUserInfo, getDeviceId, getDeviceIdIOS, isIos },
  ...{ getQuery, setQuery, addQuery, getImgUrl, getAvatarUrl, nativeDownLoad },
  ...{ back, goHome, getDialogNum, hideDialog },
  readScore,

  setToken: (token: string) => useSession().setToken(token),
  getAppKeyId: () => getUserInfo().appKeyId,
  addTokenToObject(record: Page) {
    record.token ||= getUserInfo().token
    return record
  },
  isDWB: () => $localStorage.get('roleType') === 'DWB',

  /** A dialog opens (1, with itself) or closes (-1). */
  dialog(delta = 1, instance?: { back(): void }) {
    // With two dialogs open, the first close calls the second one's function and the next close
    // the first one's. A close with none open does nothing.
    if (delta > 0)
      forgets.push(forgetNewest = onBack(() => instance?.back()))
    else
      forgets.pop()?.()
    return true
  },
  // A close through `dialog(-1)` does not reset `forgetNewest`, so this may call a function that
  // has already run.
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
    // `peek` leaves the snapshot in place, so the page can resume again until `clearStoreData` or
    // `forgetHandOvers` removes it.
    const kept = snapshot().peek()
    return kept ? (Object.assign(page, kept), kept) : false
  },
  clearStoreData: () => void snapshot().take(),
}
