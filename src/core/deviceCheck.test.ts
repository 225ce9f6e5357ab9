/*
 * Drives the device check through real navigation, with the server's answers mocked and time moved
 * by hand. The router and its tracking are set up once for all tests, so each test starts by going
 * back to the login screen, which ends the round of questions the test before may have left.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { trackDevice } from './deviceCheck'
import { alert } from './messages'
import { createNavigation, push, router } from './navigation'
import type { ApiResponse } from './service'
import { background } from './service'
import { useSession } from './session'
import { $localStorage } from './storage'

// The other messages stay real; only alert is replaced, so that its calls can be counted.
vi.mock('./messages', async original => ({ ...await original<object>(), alert: vi.fn() }))

const reply = (data: unknown, code = 0): ApiResponse => ({ code, data, message: '' })
const asked = vi.spyOn(background, 'loginDeviceId')
const dictionary = vi.spyOn(background, 'dictValue')

setActivePinia(createPinia())
createNavigation(['login', 'home', 'other'].map(name => ({ name, path: name === 'login' ? '/' : `/${name}`, component: {} })))
trackDevice(router)
const at = (name: string) => push({ name } as { name: 'home' })

beforeEach(async () => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  window.android = { getDeviceId: () => 'mine' }
  await push('/')
  useSession().begin('token')
  useSession().setUser({ id: '7' })
  useSession().setParty({ userId: '7' })
  $localStorage.set('logoutFlag', '1')
  // The pause between two questions; the numbers of calls below follow from it.
  $localStorage.set('pollingTime', 5000)
  dictionary.mockResolvedValue(reply([{ value: 'true' }]))
  asked.mockResolvedValue(reply('mine'))
})
afterEach(() => void vi.useRealTimers())

it('asks from the home screen on, one question at a time, until the login screen', async () => {
  await at('home')
  await at('other')
  // Questions go out at 0, 5 and 10 s. The other screen neither stops the round nor begins a
  // second one, which would double the count.
  await vi.advanceTimersByTimeAsync(10_000)
  expect(asked).toHaveBeenCalledTimes(3)
  asked.mockImplementation(() => new Promise(resolve => setTimeout(resolve, 60_000, reply('mine'))))
  // The fourth question leaves at 15 s and is answered at 75 s, so none may follow by 60 s.
  await vi.advanceTimersByTimeAsync(50_000)
  expect(asked).toHaveBeenCalledTimes(4)
  await push('/')
  // The slow answer arrives in this time, but the round is over and no fifth question follows.
  await vi.advanceTimersByTimeAsync(100_000)
  expect(asked).toHaveBeenCalledTimes(4)
})

it('logs out once when another phone has the account', async () => {
  await at('home')
  asked.mockResolvedValue(reply('other'))
  // Time enough for several more questions, yet the first bad answer ends the loop.
  await vi.advanceTimersByTimeAsync(20_000)
  expect(alert).toHaveBeenCalledExactlyOnceWith('您的账号在别处登录，您已被迫退出，如非本人操作，请修改密码！')
  expect([router.currentRoute.value.name, useSession().token, useSession().user, $localStorage.get('logoutFlag')]).toEqual(['login', '', null, '2'])
})

// Each case takes away one condition for a logout, while the others still hold.
it.each<[string, () => unknown]>([
  ['a reply without a device', () => asked.mockResolvedValue(reply(null))],
  ['no network', () => asked.mockResolvedValue(reply(undefined, 444))],
  ['a phone that does not know its id yet', () => { window.android = {} }],
  ['a guest', () => useSession().patchUser({ username: 'guest' })],
  ['the switch of the dictionary', () => dictionary.mockResolvedValue(reply([{ value: 'false' }]))],
])('leaves the user alone: %s', async (_, happens) => {
  // This comes before the case's own change, which may replace the answer again.
  asked.mockResolvedValue(reply('other'))
  happens()
  await at('home')
  await vi.advanceTimersByTimeAsync(20_000)
  expect(alert).not.toHaveBeenCalled()
})
