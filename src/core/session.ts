import { defineStore } from 'pinia'
import { nextTick } from 'vue'
import { apiCrypto } from './crypto'
import { alert, showLoading, tip } from './messages'
import { $iosApi, callNative, offers } from './native'
import { push, replace, router } from './navigation'
import { secrets } from './secrets'
import type { ApiResponse } from './service'
import { background, fetchService } from './service'
import { settings } from './settings'
import { $localStorage, $sessionStorage, clearStored } from './storage'
import { forgetHandOvers, handOver, useAppStore } from './store'
import type { PartyRecord, UserRecord } from './userRecords'

export type { PartyRecord, UserRecord }

const guestName = 'guest'
let attempts = 0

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
      /** A login is under way, and the next one must wait. */
      busy: false,
    }
  },
  getters: {
    isGuest: state => state.user?.username === guestName,
  },
  actions: {
    /** Gives the reply of the token request, nothing if this attempt did not count. The home screen opens by itself. */
    async login(name: string, password: string) {
      if (this.busy)
        return
      const attempt = ++attempts
      const loaded = showLoading('登录中...')
      const rest = () => {
        clearTimeout(limit)
        loaded()
        this.busy = false
      }
      const limit = setTimeout(() => {
        rest()
        tip('网络超时，请重试', 1000)
      }, 6000)
      this.busy = true
      const reply = await fetchService.token({ username: name, password })
      // A late reply still logs in, unless the user has tried again since.
      if (attempt !== attempts)
        return
      rest()
      // 300: the password is right, but breaks the rules of today.
      if (reply.code !== 0 && reply.code !== 300)
        return refused(reply, '哎呀，网络出错了')

      const { access_token, expires_in } = reply.data
      this.begin(access_token)
      void rememberLogin(password, name)
      useAppStore().setBANNER_AND_VIDEO('')
      useAppStore().setMIST_BRIDGE_UNION('')
      sessionStorage.removeItem('nativeWindowOpenTime')
      const formerId = this.user?.id
      void enter(name)
      void loadCommonInfo(access_token)
      $localStorage.set('logoutFlag', '1')
      keepToken(expires_in, access_token)
      if (offers('h5CheckVersion'))
        callNative('h5CheckVersion', access_token)
      else
        $iosApi.h5CheckVersion(JSON.stringify({ token: access_token, version: settings.appVersion, userId: formerId }))
      return reply
    },

    async guest() {
      if (this.busy)
        return
      const attempt = ++attempts
      const loaded = showLoading('登录中...')
      const reply = await fetchService.token({ username: guestName, password: settings.guestPassword ?? '' })
      loaded()
      if (attempt !== attempts)
        return
      if (reply.code !== 0)
        return refused(reply, '接口服务出错，请联系管理员')
      this.begin(reply.data.access_token)
      void enter(guestName)
      return reply
    },

    /** The phone's chat opens a screen with the token of its user. A link from elsewhere must not log anybody in. */
    async adopt(token: string) {
      if (!token || this.token || !window.android)
        return false
      this.begin(token)
      return !!await loadUser()
    },

    begin(token: string) {
      this.end()
      this.setToken(token)
      this.logins++
    },
    setToken(token: string) {
      this.token = token
      $sessionStorage.set('token', token)
    },
    /** Whoever ends the session, nothing renews its token any more. */
    end() {
      clearTimeout(renewal)
      this.token = ''
    },
    setUser(record: UserRecord) {
      this.user = record
      $localStorage.set('userInfo', record)
    },
    patchUser(change: Partial<UserRecord>) {
      this.setUser({ ...this.user!, ...change })
    },
    setParty(record: PartyRecord) {
      this.party = record
      $localStorage.set('partyInfo', record)
    },
  },
})

function refused(reply: ApiResponse, fallback: string) {
  alert(reply.message || reply.resp_msg || fallback)
  return reply
}

/** Loads the records of whoever the token belongs to. */
async function loadUser() {
  const session = useSession()
  const { logins } = session
  const reply = await fetchService.currentNew<UserRecord>()
  if (logins !== session.logins)
    return
  const user = reply.data
  if (!user)
    return void refused(reply, '接口服务出错，请联系管理员')
  if ($localStorage.get('lastUserId') !== user.id)
    await forgetUser()
  $localStorage.set('lastUserId', user.id)
  session.setUser(user)

  void fetchService.partyInfo<PartyRecord>(user.id).then(({ code, data, message }) => {
    if (logins !== session.logins)
      return
    session.setParty(code === 0 ? data : {})
    if (code !== 0)
      tip(message)
  })
  return user
}

async function enter(name: string) {
  const loaded = showLoading()
  const user = await loadUser()
  loaded()
  if (!user)
    return
  void background.saveUserExamData({ loginId: user.id })
  if (offers('checkVersion'))
    callNative('checkVersion', settings.appVersion, apiCrypto.getUUID(), useSession().token, 1)
  callNative('setAliass', user.id)
  if (user.isIm === '1')
    callNative('timLogin', name)
  // Whoever has gone on to change the password stays there.
  if (router.currentRoute.value.name === 'login')
    void push({ name: 'home' })
}

async function loadCommonInfo(access_token: string) {
  const { code, data } = await background.getCommonInfo({ access_token })
  if (code !== 0)
    return
  const period = 1000 * data?.checkinterval
  $localStorage.set('appCommonInfo', data)
  $localStorage.set('pollingTime', period > 0 ? period : 5000)
}

/** What the login screen starts with. The remembered pair logs in by itself unless the user has logged out. */
export async function rememberedLogin() {
  // Another phone has just logged in. To log in again by itself would throw that one out in turn.
  if (Date.now() - Number(localStorage.getItem('doubleUserLoginTime')) < 1000) {
    alert('该账号已在其他设备登录,你已被迫下线')
    $localStorage.set('logoutFlag', '2')
  }
  $localStorage.set('robotShow', 0)
  const name = $localStorage.get<string>('userNameCache') ?? ''
  const password = await secrets.get('password')
  const automatic = !!name && !!password && ($localStorage.get('logoutFlag') ?? '1') === '1'
  return { name, password, automatic }
}

/** Name and password belong together; without a name the remembered one stays. */
export async function rememberLogin(password: string, name?: string) {
  $localStorage.set('userNameCache', name ?? $localStorage.get('userNameCache'))
  await secrets.set('password', password)
}

/** Typed as login name, the developer code opens the field for another server. */
export const isDeveloperCode = (name: string) => !!settings.developerCode && name.toUpperCase() === settings.developerCode

let renewal: number | undefined

/** When to renew a token that lives for so many seconds; never, if that is unknown. */
export function refreshDelay(expires_in: number, first = true) {
  if (!(expires_in > 0))
    return
  const delay = expires_in < 30 ? expires_in : 1000 * (expires_in - 30)
  // A longer timer would fire at once.
  return Math.min(Math.max(delay, first ? 0 : 1000), 2 ** 31 - 1)
}

/** Renews the token shortly before it expires, for as long as it is the one in force. */
export function keepToken(expires_in: number, token: string, first = true) {
  clearTimeout(renewal)
  const delay = refreshDelay(expires_in, first)
  if (delay === undefined)
    return
  renewal = window.setTimeout(async () => {
    const { code, data } = await background.refreshToken({ access_token: token })
    if (code !== 0 || useSession().token !== token)
      return
    useSession().setToken(data.access_token)
    keepToken(data.expires_in, data.access_token, false)
  }, delay)
}

/** The token in force; without one the login screen opens. */
export function getToken() {
  const { token } = useSession()
  if (!token)
    login()
  return token
}

export const getUserInfo = (): Partial<UserRecord> => useSession().user ?? {}

/** Opens the login screen, except from where a user without a password gets a new one: then it gives false. */
export function login() {
  const { name, path } = router.currentRoute.value
  if (['login', 'findPwd', 'setPwd', 'updatePwd'].includes(String(name)))
    return false
  handOver('lastPage').put(path)
  void push({ name: 'login' })
  return true
}

export function loginOut() {
  const session = useSession()
  callNative('deleteAliass')
  session.end()
  session.user = null
  $localStorage.remove('userInfo')
  useAppStore().cachePages = []
  void replace({ name: 'login' })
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
  const store = useAppStore()
  clearStored(staying)
  forgetHandOvers()
  useSession().party = null
  store.cachePages = []
  await nextTick()
  store.$reset()
}

const seen = new Map<string, number>()

/** True the first time after each start and each login. */
export function oncePerLogin(what: string) {
  const { logins } = useSession()
  const first = seen.get(what) !== logins
  seen.set(what, logins)
  return first
}
