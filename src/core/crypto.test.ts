import { beforeEach, expect, it, vi } from 'vitest'
import { apiCrypto, rsaCrypto } from './crypto'
import { apiEndpoints, testHost } from './endpoints'
import { settings } from './settings'

// The server's form of the vector "abcdefghijklmnop".
const issued = 'TtcJ6JyWhHtOy6KD4CmWfEhQCy5vG0bFdgJ74w9iTn4='
const answer = (body: object) => vi.spyOn(window, 'fetch').mockImplementation(async () => new Response(JSON.stringify(body)))

beforeEach(() => {
  vi.restoreAllMocks()
  apiCrypto.forget()
})

it('signs as the servers expect', async () => {
  answer({ code: 0, message: issued })
  await apiCrypto.ready()
  const text = '00112233445566778899aabbccddeeff1700000000000'
  expect(apiCrypto.Encrypt(text)).toBe('nBjOpJgiJu86ip4zrzEPCHwnpyZez70wzNI4skM3YvAp4/Vr2YaEe7zeSnSCkSWP')
  expect(apiCrypto.sign(text)).toBe('9cf4129827e0327e2938641494ea215f')
})
