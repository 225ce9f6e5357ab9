/** One scope of the phone's storage. Keys stand there with the prefix "kiosk_", values as JSON text. */
export interface Scope {
  get<T>(key: string): T | undefined
  set(key: string, value: unknown): void
  remove(key: string): void
}

/** The value of a direct key; broken text counts as absent. */
export function readJson<T>(store: Storage, key: string): T | undefined {
  try {
    const text = store.getItem(key)
    return text === null ? undefined : JSON.parse(text) as T
  }
  catch {
    return undefined
  }
}

/** A full storage loses this value and nothing else. */
export function writeText(store: Storage, key: string, text: string) {
  try {
    store.setItem(key, text)
  }
  catch { /* the app goes on without it */ }
}

const prefix = 'kiosk_'

const scope = (store: Storage): Scope => ({
  get: key => readJson(store, prefix + key),
  set: (key, value) => value === undefined ? store.removeItem(prefix + key) : writeText(store, prefix + key, JSON.stringify(value)),
  remove: key => store.removeItem(prefix + key),
})

export const $localStorage = scope(localStorage)
export const $sessionStorage = scope(sessionStorage)

/** Empties both scopes, except for these keys. */
export function clearStored(staying: readonly string[]) {
  for (const store of [localStorage, sessionStorage]) {
    Object.keys(store)
      .filter(key => !staying.includes(key.replace(prefix, '')))
      .forEach(key => store.removeItem(key))
  }
  Object.keys(entries).forEach(name => entries[name] = false)
}

let last = 0
/** The time in milliseconds, but never the same twice: it serves as a key. */
export const stamp = () => last = Math.max(Date.now(), last + 1)

const names = [
  'PATH',
  'PATH_NAME',
  'SELECT_USERID',
  'SELECT_VILLAGEID',
  'VILLAGE_VORC',
  'SELECT_RYLX',
  'CUR_LWLX',
  'SELECT_VILLAGENAME',
  'HOME_VIDEO_LIST',
  'HOME_PARTY_LIST',
  'HOME_PARTY_DOMAIN_LIST',
  'HOME_BANNER',
  'HOME_FETCH_TIME',
  'DOUYIN_EXCLUDE_IDS',
  'ONE_ANSWER_RESULT',
  'APP_RUN_TIME',
  'HOME_ACTIVATION_INFO',
  'MEMORABILIA_DATA',
  'PARTI_AFFARIRS_DATA',
  'PARTI_AFFARIRS_ZBDYDH',
  'PARTI_AFFARIRS_ZBWYH',
  'PARTI_AFFARIRS_DXZH',
  'PARTI_AFFARIRS_DKTJ',
  'PARTI_AFFARIRS_DATETIME',
  'BANNER_AND_VIDEO',
  'MIST_BRIDGE_UNION',
  'PODCAST_SEARCH_RECORD',
  'EBRANCH_SEARCH_RECORD',
  'POLICY_DOCUMENT_SEARCH_RECORD',
  'PLAY_BROADCAST',
  'IS_BUY',
  'IS_LAST',
] as const

export const StorageKeys = {
  ...Object.fromEntries(names.map(name => [name, name])) as { [K in typeof names[number]]: K },
  LOG_THEME_TYPE: 'THEME_TYPE',
  LOG_CONTENT_TYPE: 'CONTENT_TYPE',
} as const

const loaded = Date.now()
const entries: Record<string, unknown> = {
  MISTBRIDGEHEADLINE_CHANNEL: false,
  THEMEACTIVITY_CHANNEL: false,
  // Six hours count from the start of the run that last saved.
  ...loaded - Number(localStorage.getItem('StorageCacheTime')) < 21_600_000 && readJson<Record<string, unknown>>(localStorage, 'cache'),
}

/** The channel lists of the headline screens, kept for six hours. */
export const cache = {
  keys: { MISTBRIDGEHEADLINE_CHANNEL: 'MISTBRIDGEHEADLINE_CHANNEL', THEMEACTIVITY_CHANNEL: 'THEMEACTIVITY_CHANNEL' } as const,
  getVal<T>(name: string): T | false {
    const value = entries[name]
    return value && !(Array.isArray(value) && !value.length) ? value as T : false
  },
  setVal(name: string, value: unknown) {
    entries[name] = value
    writeText(localStorage, 'cache', JSON.stringify(entries))
    writeText(localStorage, 'StorageCacheTime', String(loaded))
  },
}
