/*
 * Answers the operations around a user's account: logging in, renewing the session, reading and
 * changing the profile, and setting a new password. `token` checks the encrypted credentials and
 * hands out a session, and the three ways to change a known password meet in `change`. A forgotten
 * password takes three calls in order, `sendCode`, `checkCode` and `updatePassWordByPhone`, each
 * needing the id that the one before returned.
 */
import { decrypt, sentVector, tokenFor } from '../crypto'
import type { Values } from '../data'
import { records, refuse, reply, visit } from '../data'
import type { User } from '../people'
import { partyInfoOf, people, publicUser } from '../people'
import { keys } from '../settings'

/** Every text message brings this code. */
const smsCode = '123456'
/**
 * Two hours, used both for the token itself and for the `expires_in` that the app is told.
 */
const seconds = 7200

export const getApiIv = () => reply({ message: sentVector() })
/** The app stays on the server of its settings. */
export const fetchDynamicHost = () => ({ ip: '' })

/**
 * A login is a username or a mobile number. The check for an empty one keeps it from matching a
 * user whose number is empty too.
 */
const byLogin = (login?: string) => people.all().find(user => user.username === login || (!!login && user.mobile === login))

const session = (user: User) => ({ access_token: tokenFor(user.id, seconds), expires_in: seconds, token_type: 'bearer' })

export function token(sent: Values) {
  const { headers, world } = visit()
  // `decrypt` gives undefined for what it cannot read, so unreadable values are refused like wrong
  // ones.
  if (decrypt(headers.client_id) !== keys.oauthClientId || decrypt(headers.client_secret) !== keys.oauthClientSecret)
    refuse('客户端认证失败', 401)
  const user = byLogin(decrypt(sent.username))
  // An unknown user and a wrong password get the same message. The guest's password comes from the
  // keys, not from the user's record.
  if (!user || decrypt(sent.password) !== (user.username === 'guest' ? keys.guestPassword : user.password))
    refuse('用户名或密码错误')
  // Noted after the checks, so a failed login does not take the session from another device.
  world.devices[user.id] = headers.deviceid === 'unknown' ? headers.deviceidios : headers.deviceid
  // A weak password still logs in: code 300 comes with a full session.
  return reply({ code: user.weakPassword ? 300 : 0, data: session(user) })
}

export function refreshToken(_: Values, user: User) {
  const { client_id: id, client_secret: secret } = visit().headers
  return id === keys.oauthClientId && secret === keys.oauthClientSecret ? session(user) : refuse('客户端认证失败', 401)
}

export const currentNew = (_: Values, user: User) => publicUser(user)
export const userinfo = currentNew
export const getMyUserInfo = currentNew
export const getUserInfoById = ({ id }: Values) => publicUser(people.get(id))
/** The one operation that answers without an envelope. */
export const getUserInfo = ({ id }: Values) => reply({ ...publicUser(people.get(id)), userId: id })
export const loginNew = ({ username }: Values) => publicUser(byLogin(username) ?? refuse('用户不存在'))
export const partyInfo = ({ id }: Values) => partyInfoOf(people.get(id)) ?? {}
export const getCommonInfo = () => ({ checkinterval: 10 })
export const saveUserExamData = () => null
/** Which device holds the session: the last one that logged in. */
export const loginDeviceId = ({ id }: Values) => visit().world.devices[id] ?? visit().headers.deviceid

/**
 * `void` keeps the changed user record out of the answer.
 */
export const modifyMobile = ({ userId, mobile }: Values) => void people.update(userId, { mobile })
export const modifyNickName = ({ nickName }: Values, user: User) => void people.update(user.id, { qq: nickName })
export const photo = ({ fileId }: Values, user: User) => void people.update(user.id, { photo: fileId })

// Passwords

function change(user: User | undefined, old: string | undefined, next: string) {
  // An undefined old password skips the comparison; the reset by phone relies on that.
  if (!user || (old !== undefined && old !== user.password))
    refuse('原密码错误')
  // "Abcdef1!" passes; "Abcdefg1" lacks a character that is neither letter nor digit.
  if (!/^(?=.*[a-z])(?=.*\d)(?=.*[^a-z\d]).{8,18}$/i.test(next))
    refuse('密码须为8-18位字母+数字+特殊符号组合')
  people.update(user.id, { password: next, weakPassword: false })
}

export const passwords = ({ userId, oldPassword, newPassword }: Values) =>
  change(people.find(userId), oldPassword, newPassword)

export const editPassword = ({ userNo, oldPassword, newPassword }: Values) =>
  change(byLogin(userNo), oldPassword, newPassword)

export function updatePassword({ oldPassWord, newPassWord }: Values, user: User) {
  change(user, oldPassWord, newPassWord)
  return reply({ code: 200, message: '密码修改成功，请重新登录' })
}

const messages = records<{ id: string, mobile: string, checked?: boolean }>(() => [])

/**
 * The returned id is the `key` that `checkCode` asks for.
 */
export const sendCode = ({ id: mobile }: Values) =>
  byLogin(mobile) ? messages.add({ mobile }).id : refuse('该手机号码未注册')

export function checkCode({ code, key }: Values) {
  const sent = messages.find(key)
  // The checked row gets an id of its own, so the key from `sendCode` alone cannot set a password.
  return sent && code === smsCode ? messages.add({ mobile: sent.mobile, checked: true }).id : refuse('验证码错误或已过期')
}

export function updatePassWordByPhone({ uuid, password }: Values) {
  const reset = messages.find(uuid)
  if (!reset?.checked)
    refuse('验证已过期，请重新获取验证码')
  change(byLogin(reset.mobile), undefined, password)
  // Reached only after the change succeeded: a password that is refused leaves the row, and the
  // user can try again with it.
  messages.remove(uuid)
}

/** The older login of the party centre. */
export const getToken = ({ userName }: Values, user: User) =>
  reply({ token: tokenFor((byLogin(userName) ?? user).id, seconds), data: { roleType: '3' } })
