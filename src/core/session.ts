import { defineStore } from 'pinia'
import { nextTick } from 'vue'
import { callNative } from './native'
import { forgetCarried, push, replace, router } from './navigation'
import { settings } from './settings'
import { $localStorage, $sessionStorage, clearStored } from './storage'
import { forgetHandOvers, handOver, useAppStore } from './store'
import type { PartyRecord, UserRecord } from './userRecords'

export type { PartyRecord, UserRecord }

export const guestName = 'guest'

/** Who is logged in. How somebody logs in stands in `login.ts`. */
export const useSession = defineStore('session', {
  state: () => {
    const user = $localStorage.get<UserRecord>('userInfo') ?? null
    return {
      /** The token in force. A log-out leaves one in the storage, which counts for nothing without a user. */
      token: (user && $sessionStorage.get<string>('token')) ?? '',
      user,
      party: $localStorage.get<PartyRecord>('partyInfo') ?? null,
      /** Grows with each login. */
      logins: 0,
      /** When the last one was. */
      since: 0,
      /** The server has refused the token that it had just given, and may do so again. */
      isRefused: false,
    }
  },
  getters: {
    isGuest: state => state.user?.username === guestName,
  },
  actions: {
    /**
     * Until the record of the new user is here there is none: the token must not act for the one before. Nothing is stored
     * yet: the app's other windows must still see whose phone this is.
     */
    begin(token: string) {
      this.user = null
      this.token = token
      this.logins++
      this.since = Date.now()
      this.isRefused = false
    },
    setToken(token: string) {
      this.token = token
      $sessionStorage.set('token', token)
    },
    end() { this.token = '' },
    /** The server no longer takes the token. */
    refuse() {
      this.end()
      this.isRefused = Date.now() - this.since < 60_000
    },
    setUser(record: UserRecord) {
      this.user = record
      $localStorage.set('userInfo', record)
    },
    dropUser() {
      this.user = null
      $localStorage.remove('userInfo')
    },
    patchUser(change: Partial<UserRecord>) {
      if (this.user)
        this.setUser({ ...this.user, ...change })
    },
    setParty(record: PartyRecord) {
      this.party = record
      $localStorage.set('partyInfo', record)
    },
  },
})

/** The token in force; without one the login screen opens. */
export function getToken() {
  const { token } = useSession()
  if (!token)
    login()
  return token
}

export const getUserInfo = (): Partial<UserRecord> => useSession().user ?? {}
export const userId = () => getUserInfo().id

/** Opens the login screen, except from where a user without a password gets a new one: then it gives false. */
export function login() {
  const { name, path } = router.currentRoute.value
  if (['login', 'findPwd', 'setPwd', 'updatePwd'].includes(String(name)))
    return false
  handOver('lastPage').put(path)
  push({ name: 'login' })
  return true
}

/** No screen comes back with what it held or was opened with. */
function dropScreens() {
  useAppStore().cachePages = []
  forgetCarried()
}

export function loginOut() {
  const session = useSession()
  callNative('deleteAliass')
  session.end()
  session.dropUser()
  dropScreens()
  replace({ name: 'login' })
}

const staying = [
  'token',
  'dynamicHost',
  'deviceIdIOS',
  'userNameCache',
  'logoutFlag',
  'lastUserId',
  'pollingTime',
  'appCommonInfo',
  'readScoreCache',
  'CRYPTOJS_IV',
  'doubleUserLoginTime',
  'usageQueue',
]

/** Another user has logged in: nothing of the former one may be left. */
export async function forgetUser() {
  clearStored(staying)
  forgetHandOvers()
  useSession().party = null
  dropScreens()
  await nextTick()
  useAppStore().$reset()
}

/** Typed as login name, the developer code opens the field for another server. */
export const isDeveloperCode = (name: string) => !!settings.developerCode && name.toUpperCase() === settings.developerCode

const seen = new Map<string, number>()

/** True the first time after each start and each login. */
export function oncePerLogin(what: string) {
  const { logins } = useSession()
  const first = seen.get(what) !== logins
  seen.set(what, logins)
  return first
}
