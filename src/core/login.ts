import { ref } from 'vue'
import { apiCrypto } from './crypto'
import { readOnce } from './lost'
import { alert, insist, showLoading, tip } from './messages'
import { $iosApi, callNative, nativeWindowClosed, offers } from './native'
import { push, router } from './navigation'
import { keepToken } from './renewal'
import { secrets } from './secrets'
import type { ApiResponse } from './service'
import { background, fetchService } from './service'
import type { PartyRecord, UserRecord } from './session'
import { forgetUser, getUserInfo, guestName, useSession } from './session'
import { settings } from './settings'
import { $localStorage } from './storage'
import { useAppStore } from './store'
import { isYes } from './values'

/** A login is under way, and the next one must wait. */
export const isLoggingIn = ref(false)
let attempts = 0

/** Gives nothing if this attempt does not count. */
async function requestToken(username: string, password: string) {
  if (isLoggingIn.value)
    return
  const attempt = ++attempts
  const loaded = showLoading('登录中...')
  const rest = () => {
    clearTimeout(limit)
    loaded()
    isLoggingIn.value = false
  }
  const limit = setTimeout(() => {
    rest()
    tip('网络超时，请重试', 1000)
  }, 6000)
  isLoggingIn.value = true
  const reply = await fetchService.token({ username, password })
  // A late reply still logs in, unless the user has tried again since.
  if (attempt !== attempts)
    return
  rest()
  return reply
}

/** Gives the reply of the token request, nothing if this attempt did not count. The home screen opens by itself. */
export async function passwordLogin(name: string, password: string) {
  const reply = await requestToken(name, password)
  if (!reply)
    return
  // 300: the password is right, but breaks the rules of today.
  if ((reply.code !== 0 && reply.code !== 300) || !reply.data)
    return refuse(reply, '哎呀，网络出错了')

  const { access_token, expires_in } = reply.data
  const formerId = getUserInfo().id
  useSession().begin(access_token)
  rememberLogin(password, name)
  useAppStore().setBANNER_AND_VIDEO('')
  useAppStore().setMIST_BRIDGE_UNION('')
  nativeWindowClosed()
  enter(name)
  loadCommonInfo(access_token)
  $localStorage.set('logoutFlag', '1')
  keepToken(expires_in, access_token)
  if (offers('h5CheckVersion'))
    callNative('h5CheckVersion', access_token)
  else
    $iosApi.h5CheckVersion(JSON.stringify({ token: access_token, version: settings.appVersion, userId: formerId }))
  return reply
}

export async function guestLogin() {
  const reply = await requestToken(guestName, settings.guestPassword ?? '')
  if (!reply)
    return
  if (reply.code !== 0 || !reply.data)
    return refuse(reply, '接口服务出错，请联系管理员')
  useSession().begin(reply.data.access_token)
  enter(guestName)
}

/**
 * The phone's chat opens a screen, in a window of its own, with the token of its user. Any page can hold such a link: it
 * logs nobody in outside the phone, and nobody else while a member is stored.
 */
export async function adoptToken(token: string) {
  const session = useSession()
  const { user } = session
  if (!token || session.token || !window.android)
    return false
  session.begin(token)
  return !!await loadUser(user)
}

const refuse = ({ message, resp_msg }: ApiResponse, fallback: string) => void alert(message || resp_msg || fallback)

/** Loads the records of whoever the token belongs to. With a member given, it counts for nobody else. */
async function loadUser(member?: UserRecord | null) {
  const session = useSession()
  const { logins } = session
  const reply = await fetchService.currentNew<UserRecord>()
  if (logins !== session.logins)
    return
  const user = reply.data
  if (!user || (member && member.id !== user.id)) {
    // Without a record of its own, the token would act for whoever was here before.
    session.setToken('')
    if (member)
      session.setUser(member)
    return user ? undefined : refuse(reply, '接口服务出错，请联系管理员')
  }
  if ($localStorage.get('lastUserId') !== user.id)
    await forgetUser()
  $localStorage.set('lastUserId', user.id)
  session.setToken(session.token)
  session.setUser(user)

  loadParty()
  return user
}

/** Asks until a server answers: nothing else brings it before the next login. */
export async function loadParty() {
  const session = useSession()
  const { logins } = session
  const id = getUserInfo().id!
  const isIn = () => logins === session.logins && !!session.token
  const reply = await insist(async () => {
    const reply = await readOnce(() => background.partyInfo<PartyRecord>(id))
    if (reply.lost && isIn())
      throw new Error(reply.message)
    return reply
  })
  if (!isIn())
    return
  session.setParty(reply.code === 0 ? reply.data : {})
  if (reply.code !== 0)
    tip(reply.message || reply.resp_msg)
}

async function enter(name: string) {
  const loaded = showLoading()
  const user = await loadUser()
  loaded()
  if (!user)
    return
  background.saveUserExamData({ loginId: user.id })
  if (offers('checkVersion'))
    callNative('checkVersion', settings.appVersion, apiCrypto.getUUID(), useSession().token, 1)
  callNative('setAliass', user.id)
  if (isYes(user.isIm))
    callNative('timLogin', name)
  // Whoever has gone on to change the password stays there.
  if (router.currentRoute.value.name === 'login')
    push({ name: 'home' })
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
  // Where the server refuses each new token, the app would go round in circles.
  const automatic = !!name && !!password && !useSession().isRefused && ($localStorage.get('logoutFlag') ?? '1') === '1'
  return { name, password, automatic }
}

/** Name and password belong together: an empty name forgets the one before. Without any, that one stays. */
export async function rememberLogin(password: string, name?: string) {
  if (name !== undefined)
    $localStorage.set('userNameCache', name)
  await secrets.set('password', password)
}
