/*
 * Tests how requests are signed, which needs a vector from the server first, and the separate RSA
 * helper. `fetch` is replaced, so tests can count requests, hold an answer back or let it fail.
 * The vector is shared by the whole module and outlasts a test, hence it is forgotten before each
 * one.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { watchEffect } from 'vue'
import { apiCrypto } from './crypto'
import { makeApi, testHost } from './endpoints'
import { rsaCrypto } from './rsa'

// The server's form of the vector "abcdefghijklmnop".
const issued = { code: 0, message: 'TtcJ6JyWhHtOy6KD4CmWfEhQCy5vG0bFdgJ74w9iTn4=' }
const server = vi.spyOn(window, 'fetch')

beforeEach(() => {
  // Builds a new `Response` per call, as a body can be read only once.
  server.mockReset().mockImplementation(async () => new Response(JSON.stringify(issued)))
  apiCrypto.forget()
})

it('signs as the servers expect', async () => {
  await apiCrypto.ready()
  const text = '00112233445566778899aabbccddeeff1700000000000'
  expect(apiCrypto.Encrypt(text)).toBe('nBjOpJgiJu86ip4zrzEPCHwnpyZez70wzNI4skM3YvAp4/Vr2YaEe7zeSnSCkSWP')
  expect(apiCrypto.sign(text)).toBe('9cf4129827e0327e2938641494ea215f')
  expect(apiCrypto.getUUID()).toMatch(/^[\da-f]{32}$/)
})

it('fetches the vector once for all who wait, and again after it was forgotten', async () => {
  expect(await Promise.all([apiCrypto.ready(), apiCrypto.ready(), apiCrypto.ready()])).toEqual([true, true, true])
  await apiCrypto.ready()
  expect(server.mock.calls).toEqual([['https://main.test/api-gateway/getApiIv', { method: 'POST' }]])
  apiCrypto.forget()
  await apiCrypto.ready()
  expect(server).toHaveBeenCalledTimes(2)
})

it('asks a new server at once while the old one does not answer', async () => {
  // The first request never ends. A `ready` that kept waiting for it after the change of host
  // would hang here.
  server.mockImplementationOnce(() => new Promise(() => {}))
  testHost('https://down.test')
  apiCrypto.ready()
  testHost('https://other.test')
  expect(await apiCrypto.ready()).toBe(true)
  expect(server).toHaveBeenLastCalledWith('https://other.test/api-gateway/getApiIv', { method: 'POST' })
  makeApi()
})

it('waits twenty seconds for a dead connection, and takes its answer all the same', async () => {
  vi.useFakeTimers()
  let answer = (_reply: Response) => {}
  server.mockImplementationOnce(() => new Promise(resolve => answer = resolve))
  const ready = apiCrypto.ready()
  // The async form also runs the promises between timers, so `ready` can give up with `false`. The
  // held answer then still fills the vector.
  await vi.advanceTimersByTimeAsync(20_000)
  expect(await ready).toBe(false)
  answer(new Response(JSON.stringify(issued)))
  await vi.waitFor(() => expect(apiCrypto.has()).toBe(true))
  vi.useRealTimers()
})

// The server's own message comes first, a general one stands in when it is empty, and a rejected
// `fetch` has a text of its own. Each is told once.
it.each([
  [{ code: 5, message: '维护中' }, '维护中'],
  [{ code: 5, message: '' }, '网络异常'],
  [undefined, '网络异常，请稍候再试'],
])('tells why there is no vector: %j', async (reply, told) => {
  server.mockImplementation(async () => reply ? new Response(JSON.stringify(reply)) : Promise.reject(new TypeError()))
  const say = vi.fn()
  expect(await apiCrypto.ready(say)).toBe(false)
  expect(say.mock.calls).toEqual([[told]])
  expect(() => apiCrypto.Encrypt('text')).toThrow()
})

it('signs an address as soon as there is a vector', async () => {
  let address = ''
  // Runs again the moment the vector arrives, without waiting for Vue's next flush. Until then the
  // address is empty, not unsigned.
  const stop = watchEffect(() => address = apiCrypto.EncryptUrl('https://main.test/file?access_token=t'), { flush: 'sync' })
  expect(address).toBe('')
  await apiCrypto.ready()
  expect(address).toMatch(/\?access_token=t&uuid=[\da-f]{32}&timestamp=\d{13}&sign=[\da-f]{32}&version=3\.2\.1$/)
  expect(apiCrypto.EncryptUrl('https://main.test/file')).toMatch(/file\?uuid=/)
  stop()
})

it('encrypts what the key takes, and reads the server\'s numbers', () => {
  const read = (text: string) => rsaCrypto.decrypt(rsaCrypto.encrypt(text)!)
  // A bare `+` is lost on the round trip, while `%2B` comes back as a plus.
  expect(read('138+0000%2B1')).toBe('1380000+1')
  expect(read(encodeURIComponent('党员'))).toBe('党员')
  // Longer texts come in blocks.
  const blocks = ['138', '0000'].map(part => atob(rsaCrypto.encrypt(part)!)).join('')
  expect(rsaCrypto.decrypt(btoa(blocks))).toBe('1380000')
  // The limit is in bytes: 39 characters of 3 bytes make 117 and fit, 40 make 120 and give
  // `undefined`.
  expect(rsaCrypto.encrypt('党'.repeat(39))).toBeDefined()
  expect(rsaCrypto.encrypt('党'.repeat(40))).toBeUndefined()
  // What can't be decrypted gives an empty text instead of throwing.
  expect(['', 'nonsense', btoa('x'.repeat(128))].map(rsaCrypto.decrypt)).toEqual(['', '', ''])
})
