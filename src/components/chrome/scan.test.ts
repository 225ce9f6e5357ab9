/*
 * Feeds scanned texts to `handleScan` and checks which requests come out. The service begins as an
 * empty object; before each test it gets two methods that log their name and values into one
 * shared list, which is emptied first. The answer to the login question is set per run.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { confirmBox } from '@/components/ask/questions'
import { toast } from '@/core/messages'
import { fetchService } from '@/core/service'
import { handleScan } from './scan'

vi.mock('@/components/ask/questions', () => ({ confirmBox: vi.fn() }))
vi.mock('@/core/session', () => ({ getToken: () => 'T' }))
vi.mock('@/core/native', () => ({ callNative: vi.fn() }))
vi.mock('@/core/service', () => ({ fetchService: {} }))

const sent: unknown[] = []
const send = (name: string) => async (values: object) => {
  sent.push({ [name]: values })
  return { code: 0, message: '' }
}

beforeEach(() => {
  sent.length = 0
  Object.assign(fetchService, { meet_sign: send('meet_sign'), submitQrCodeKey: send('submitQrCodeKey') })
})

const signIn = { meet_sign: { orgLifeId: 7, timestamp: '99' } }

// A meeting is signed without a question, so the answer matters to login codes alone. In the
// second row the pattern takes the first pair of braces and ignores {wx}. A bar code parses to a
// number, which has none of the fields.
it.each([
  ['{"orgLifeId":7,"timestamp":"99"}', true, [signIn]],
  ['https://a.cn/scan?text={"orgLifeId":7,"timestamp":"99"}&from={wx}', true, [signIn]],
  ['{"status":"login","qrCodeKey":"K"}', true, [{ submitQrCodeKey: { qrCodeKey: 'K', token: 'T' } }]],
  ['{"status":"login","qrCodeKey":"K"}', false, []],
  ['{"status":"login"}', true, []],
  ['6901234567892', true, []],
  ['null', true, []],
  ['https://a.cn/', true, []],
  ['一段文字', true, []],
])('a scan of %s, when the user says %s', async (text, sure, requests) => {
  vi.mocked(confirmBox).mockResolvedValue(sure)
  await handleScan(text)
  expect(sent).toEqual(requests)
})

it('tells why a website does not let the user in', async () => {
  vi.mocked(confirmBox).mockResolvedValue(true)
  Object.assign(fetchService, { submitQrCodeKey: async () => ({ code: 1, message: '二维码已过期' }) })
  // The message is shown whatever the reply's code is, so a refusal with code 1 reaches the user
  // too.
  await handleScan('{"status":"login","qrCodeKey":"K"}')
  expect(toast.value).toBe('二维码已过期')
})
