/*
 * Checks how a session begins, is renewed and ends, with a fake clock and mocked servers. Much of
 * it is about answers that come too late or belong to somebody else: a token, a user record and a
 * party record must not be mixed between two users. The last tests cover what is remembered for
 * the next login, and when the app may log in by itself.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { adoptToken, passwordLogin, rememberedLogin, rememberLogin } from './login'
import { lostReply } from './lost'
import * as messages from './messages'
import { keepToken, refreshDelay } from './renewal'
import { background, fetchService } from './service'
import { useSession } from './session'
import { $localStorage } from './storage'

// A new Pinia gives each test its own session store, but storage is not emptied here; a test that
// needs it blank clears it itself.
beforeEach(() => {
  vi.useFakeTimers()
  setActivePinia(createPinia())
})
afterEach(() => void vi.useRealTimers())

// A token of 100 s is renewed after 70 s, thirty seconds early. Later renewals wait at least 1000
// ms, so short-lived tokens cannot cause a rush of requests. Thirty days would be 2,592,000,000
// ms, more than the 2,147,483,647 a timer can hold, and a longer delay would fire at once. Without
// a lifetime there is no delay.
it.each([
  [100, true, 70_000],
  [20, true, 20],
  [20, false, 1000],
  [30, false, 1000],
  [30 * 86_400, true, 2 ** 31 - 1],
  [0, true, undefined],
  [undefined as never, true, undefined],
])('renews a token of %s s (first time: %s) after %s ms', (seconds, first, delay) => {
  expect(refreshDelay(seconds, first)).toBe(delay)
})

it('renews a token only while it is the one in force', async () => {
  const renewed = { code: 0, message: '', data: { access_token: 'second', expires_in: 7200 } }
  const refresh = vi.spyOn(background, 'refreshToken').mockResolvedValue(renewed)
  const session = useSession()

  session.begin('first')
  keepToken(100, 'first')
  await vi.advanceTimersByTimeAsync(70_000)
  expect(session.token).toBe('second')

  // The user logs out while the next renewal is under way, and a guest comes in.
  refresh.mockImplementation(() => new Promise(resolve => setTimeout(resolve, 500, renewed)))
  // The second token lives 7200 s, so its renewal starts after 7170 s. The answer takes another
  // 500 ms, and the session changes hands in between.
  await vi.advanceTimersByTimeAsync(7_170_000)
  session.end()
  session.begin('guest')
  // Longer than a whole lifetime of the renewed token: had the late answer been taken, a third
  // request would show.
  await vi.advanceTimersByTimeAsync(10_000_000)
  expect(session.token).toBe('guest')
  expect(refresh).toHaveBeenCalledTimes(2)
})

it('never lets a token stand beside the record of another user', async () => {
  window.android = {}
  const session = useSession()
  session.setUser({ id: 'former' })
  vi.spyOn(fetchService, 'currentNew').mockImplementation(async () => {
    // Looked at while the request is under way: the new token is in force, and the former user's
    // record is already out of the store.
    expect([session.token, session.user]).toEqual(['next', null])
    // As another window sees it, which a second link may have opened.
    expect($localStorage.get('userInfo')).toEqual({ id: 'former' })
    return { code: 444, message: '', data: undefined }
  })
  expect(await adoptToken('next')).toBe(false)
  expect(session.token).toBe('')
  // A store built anew shows that the refused token has not been left behind for the next start.
  setActivePinia(createPinia())
  expect(useSession().token).toBe('')
})

// The stored member stays in both cases; only the token depends on whose link it is.
it.each([
  ['the same member', '7', 'linked'],
  ['somebody else', '8', ''],
])('with a member stored, takes the token of a link that belongs to %s: %s', async (_, id, token) => {
  window.android = {}
  const session = useSession()
  session.setUser({ id: '7' })
  session.end()
  vi.spyOn(fetchService, 'currentNew').mockResolvedValue({ code: 0, message: '', data: { id } })
  vi.spyOn(background, 'partyInfo').mockResolvedValue({ code: 0, message: '', data: {} })
  expect(await adoptToken('linked')).toBe(!!token)
  expect([session.token, session.user]).toEqual([token, { id: '7' }])
})

it('brings the records of whoever logs in during an outage when it is over, unless they have left', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(fetchService, 'currentNew').mockResolvedValue({ code: 0, message: '', data: { id: '9' } })
  const ask = vi.spyOn(background, 'partyInfo').mockResolvedValue(lostReply())
  localStorage.clear()
  // Storage was cleared just before, so the party record can only come from the server.
  const session = useSession()
  await adoptToken('first')
  await vi.advanceTimersByTimeAsync(20_000)
  expect(session.party).toBeNull()
  ask.mockResolvedValue({ code: 0, message: '', data: { userNo: '007' } })
  // The outage is over, and a later attempt brings the record without a new login.
  await vi.advanceTimersByTimeAsync(30_000)
  expect(session.party).toEqual({ userNo: '007' })

  ask.mockResolvedValue(lostReply())
  // This user leaves before the record has come, so the attempts have to stop.
  session.end()
  await adoptToken('second')
  session.end()
  ask.mockClear()
  await vi.advanceTimersByTimeAsync(60_000)
  // One attempt may already be on its way, but it must not lead to another.
  expect(ask.mock.calls.length).toBeLessThan(2)
  expect(session.party).toEqual({ userNo: '007' })
})

// The code says success, yet there is no data to take a token from.
it('tells of a login reply without a record', async () => {
  const alert = vi.spyOn(messages, 'alert').mockReturnValue(true)
  vi.spyOn(fetchService, 'token').mockResolvedValue({ code: 0, message: '', data: undefined })
  expect(await passwordLogin('1001', 'secret')).toBeUndefined()
  expect(alert).toHaveBeenCalledWith('哎呀，网络出错了')
})

it('never remembers a new password with the name of somebody else', async () => {
  await rememberLogin('first', '1002')
  // Without a name the stored one stays, while an empty name, as below, clears it.
  await rememberLogin('second')
  expect(await rememberedLogin()).toMatchObject({ name: '1002', password: 'second' })
  await rememberLogin('third', '')
  expect(await rememberedLogin()).toEqual({ name: '', password: 'third', automatic: false })
})

it('logs in by itself, but not at once after the server has refused the new token', async () => {
  vi.spyOn(fetchService, 'token').mockResolvedValue({ code: 0, message: '', data: { access_token: 'new' } })
  // Never answers, so whatever waits for the user's record stays pending throughout this test.
  vi.spyOn(fetchService, 'currentNew').mockImplementation(() => new Promise(() => {}))
  vi.spyOn(background, 'getCommonInfo').mockResolvedValue({ code: 1, message: '', data: undefined })
  const isAutomatic = async () => (await rememberedLogin()).automatic
  await passwordLogin('1001', 'secret')
  useSession().end()
  expect(await isAutomatic()).toBe(true)
  // No time has passed on the fake clock since the login, so the refusal hits a brand-new token;
  // logging in again by itself could go round in circles.
  useSession().refuse()
  expect(await isAutomatic()).toBe(false)

  await passwordLogin('1001', 'secret')
  expect(await isAutomatic()).toBe(true)
  // Moves the clock without running timers: the same refusal a minute later no longer stops the
  // automatic login.
  vi.setSystemTime(Date.now() + 60_000)
  useSession().refuse()
  expect(await isAutomatic()).toBe(true)
})
