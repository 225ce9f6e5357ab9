/*
 * Runs the real request clients against a stubbed fetch, and checks what goes over the wire as
 * well as what reaches the caller and the user. Toasts and login screens land in told, in the
 * order in which they came up. Before each test a vector is fetched, so a signed request then
 * costs a single fetch until the vector is forgotten. Changes to here, to the user and to the
 * server address outlive a test, so the tests that make them undo them at their end.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { apiCrypto } from './crypto'
import { apiEndpoints, makeApi } from './endpoints'
import { read } from './lost'
import { visits } from './navigation'
import { rsaCrypto } from './rsa'
import { background, fetchDynamicHost, fetchService } from './service'
import { settings, settingsFault } from './settings'

/**
 * Vitest moves the vi.mock calls above the imports, so what their factories use must be hoisted
 * too.
 */
const { told, here, session } = vi.hoisted(() => ({
  told: [] as string[],
  /** False on the screens for a new password. */
  here: { opensLogin: true },
  session: { token: 'T', user: null as { id: string } | null, refuse: () => { session.token = '' } },
}))
vi.mock('./messages', async original => ({ ...await original<object>(), tip: (text: string) => told.push(text) }))
// push gives the new length, which is at least 1, so login is true once it is recorded. With
// opensLogin false it records nothing and gives false, as the real one does on the password
// screens.
vi.mock('./session', () => ({ useSession: () => session, userId: () => session.user?.id, getToken: () => session.token, login: () => here.opensLogin && !!told.push('login') }))

const vector = { code: 0, message: 'TtcJ6JyWhHtOy6KD4CmWfEhQCy5vG0bFdgJ74w9iTn4=' }
const server = vi.spyOn(window, 'fetch')
/**
 * The vector is answered apart from the status under test, else a 500 would already fail the
 * signing. The address is compared at each call, so this still holds after a move to another
 * server. Each call builds a new Response, because a body can be read only once.
 */
const answer = (status: number, body: unknown) => server.mockImplementation(async address =>
  address === apiEndpoints.getApiIv
    ? new Response(JSON.stringify(vector))
    : new Response(typeof body === 'string' ? body : JSON.stringify(body), { status }))
const lastRequest = () => {
  const [url, { method = 'GET', body, headers }] = server.mock.lastCall as [string, RequestInit]
  return { url, method, body, headers: headers as Record<string, string> }
}

// mockClear must follow ready(), or the request for the vector would count among the test's own.
// It drops the recorded calls and keeps the implementation.
beforeEach(async () => {
  session.token = 'T'
  answer(200, { code: 0 })
  await apiCrypto.ready()
  server.mockClear()
  told.length = 0
})

const busy = { code: 444, resp_msg: '系统繁忙，请稍候再试！', message: '系统繁忙，请稍候再试！' }
const offline = { code: 444, resp_msg: '网络异常，请稍候再试', message: '网络异常，请稍候再试', lost: true }

// Each row holds status, body, toasts and result. Several branches can speak for one reply: a 429
// with resp_msg gives the fixed text first, then the server's. A 502 without resp_msg counts as no
// answer, while a 503 with one passes on its words.
it.each<[number, unknown, string[], unknown]>([
  [200, { code: 7, message: '不可以' }, [], { code: 7, message: '不可以' }],
  [200, '<p>', [], '<p>'],
  [200, 'null', [], {}],
  [429, {}, ['请求过于频繁，请稍后重试'], expect.objectContaining({ status: 429, message: '请求过于频繁，请稍后重试' })],
  [429, { resp_msg: '慢一点' }, ['请求过于频繁，请稍后重试', '慢一点'], { resp_msg: '慢一点' }],
  [430, {}, ['系统时间错误'], expect.objectContaining({ status: 430, message: '系统时间错误' })],
  [403, { resp_code: '9999', resp_msg: '忙' }, ['接口未授权', '系统繁忙，请稍候再试！'], busy],
  [431, {}, ['非法访问', 'login'], expect.objectContaining({ status: 431 })],
  [401, {}, ['login'], {}],
  [404, { path: '/cms' }, ['/cms 接口被移除，请联系管理员'], {}],
  [500, { resp_code: '9999' }, ['系统繁忙，请稍候再试！'], busy],
  [500, '<html>', ['接口出错，请联系管理员'], { resp_msg: '接口出错，请联系管理员' }],
  [502, '<html>', [], offline],
  [503, { resp_msg: '维护中' }, ['维护中'], { resp_msg: '维护中' }],
  [507, '<html>', [], expect.objectContaining({ status: 507, data: undefined })],
])('maps a reply with status %i: %j', async (status, body, toasts, result) => {
  answer(status, body)
  expect(await fetchService.contentPage({})).toEqual(result)
  expect(told).toEqual(toasts)
  // Of these statuses only 431 makes mapResponse forget the vector.
  expect(apiCrypto.has()).toBe(status !== 431)

  // The same in the background: no word, no login screen.
  told.length = 0
  // The 401 row has emptied the token through refuse(). Without a token the quiet client would
  // return before sending, and the check below would prove nothing.
  session.token = 'T'
  await background.contentPage({})
  expect(told).toEqual([])
})

it('tells a user who has gone on what became of their own doings, and of nothing else', async () => {
  answer(500, { resp_msg: '忙' })
  const replies = [read(() => fetchService.contentPage({})), fetchService.commentAdd({})]
  // The user moves on while both requests are under way. Both replies carry the same words, so a
  // single toast shows that only the one outside read() was still heard.
  visits.value++
  await Promise.all(replies)
  expect(told).toEqual(['忙'])
})

it('takes the marks out of titles, and leaves them in texts', async () => {
  const record = (title: string) => ({ data: { page: [{ title, contents: '<span>文</span>' }] } })
  // The tags differ in case and are nested, and "<3个网格>" must survive because it is no span. The
  // field contents keeps its tags, since its name does not end in "title".
  answer(200, record('<span style="color:red">把<SPAN>支部</SPAN></span>建在<3个网格>上'))
  expect(await fetchService.contentPage({})).toEqual(record('把支部建在<3个网格>上'))
  answer(200, { title: '截至<span>今天</span>' })
  expect(await fetchService.complete()).toEqual({ title: '截至<span>今天</span>' })
})

it('gives a substitute without a network, and fetches a new vector for the next request', async () => {
  server.mockRejectedValue(new TypeError())
  window.onFetchFail = vi.fn()
  expect(await fetchService.contentPage({})).toEqual(offline)
  // Whoever asked may ask again before.
  expect(told).toEqual([])
  // Counted before the second try, which fails too and would raise the number.
  expect(window.onFetchFail).toHaveBeenCalledTimes(1)
  expect(await fetchService.contentPage({})).toEqual(offline)
  // The first request still had its vector. Its failure dropped that, so the second try stops at
  // getApiIv and never reaches the content page.
  expect(server.mock.calls.map(([address]) => address)).toEqual([apiEndpoints.contentPage, apiEndpoints.getApiIv])
})

it('does not end a new session for a late answer to the former one', async () => {
  answer(401, {})
  const late = fetchService.contentPage({})
  // The call has already read "T" before its first await. The reply then finds another token in
  // force and gives {} before refuse() or login() is reached.
  session.token = 'new'
  await late
  expect(session.token).toBe('new')
  expect(told).toEqual([])
})

it('gives the reason of a 401 where no login screen opens, and a request without a token ends no session', async () => {
  // sendCode goes out without a token, so its 401 skips refuse(). As login() gives false, the
  // caller gets the server's message, or "请先登录" where there is none.
  here.opensLogin = false
  answer(401, {})
  expect(await fetchService.sendCode('138')).toEqual({ code: 401, message: '请先登录' })
  answer(401, { message: '验证码服务未授权' })
  expect(await fetchService.sendCode('138')).toEqual({ code: 401, message: '验证码服务未授权' })
  here.opensLogin = true
  expect(session.token).toBe('T')
})

it.each([
  ['the next user', 'b', {}],
  ['the same user, who has logged in again', 'a', { code: 0, data: 'of a' }],
])('gives a late answer to %s: %s', async (_, id, given) => {
  answer(200, { code: 0, data: 'of a' })
  session.user = { id: 'a' }
  const late = fetchService.contentPage({})
  // The asker's id was taken when the call began. Only a different id discards the reply; without
  // a user on either side the comparison is skipped.
  session.user = { id }
  expect(await late).toEqual(given)
  session.user = null
})

describe('headers', () => {
  // The two groups are added separately: the signature to our servers and the gateway, the
  // credentials only where needsToken holds. A foreign address gets neither.
  const signature = ['deviceId', 'deviceIdIOS', 'sign', 'timestamp', 'uuid', 'version']
  const credentials = ['Authorization', 'accessToken', 'access_token', 'app', 'app_info', 'app_platform']

  it.each<[string, () => unknown, string[]]>([
    ['ours', () => fetchService.partyInfo('1'), [...credentials, ...signature]],
    ['a foreign server\'s', () => fetchService.todayPageDetail('https://main.test.evil.example/x'), []],
    ['for a text-message code', () => fetchService.sendCode('138'), signature],
    ['for the gateway', () => fetchDynamicHost(), signature],
  ])('of a request that is %s', async (_, call, names) => {
    await call()
    expect(Object.keys(lastRequest().headers).sort()).toEqual(names.sort())
  })

  it('sign the id and the time, and carry the token', async () => {
    await fetchService.contentPage({ pageNo: 1 })
    const { headers, body } = lastRequest()
    // The expected sign is worked out from the uuid and timestamp that were sent, as these are not
    // fixed.
    expect(headers).toMatchObject({
      accessToken: 'bearer T',
      access_token: 'T',
      Authorization: 'bearer T',
      app: 'true',
      app_platform: 'android',
      app_info: '{"test":1}',
      version: '3.2.1',
      sign: apiCrypto.sign(headers.uuid + headers.timestamp),
      'Content-Type': 'application/json',
    })
    expect(body).toBe('{"pageNo":1}')
  })

  it('of the login hide the name, the password and the client', async () => {
    await fetchService.token({ username: '张三', password: 'p&w' })
    const { url, headers, body } = lastRequest()
    const { username, password } = Object.fromEntries(new URL(url).searchParams)
    // Name and password travel encrypted in the query, the client's id and secret in the headers.
    expect([username, password, headers.client_id, headers.client_secret].map(text => rsaCrypto.decrypt(text))).toEqual(['张三', 'p&w', 'app', 'secret'])
    expect(headers).toMatchObject({ is_encrypt: '1', Authorization: '' })
    expect([headers.access_token, body]).toEqual([undefined, undefined])
  })
})

it('sends nothing in the background that needs a token while there is none', async () => {
  session.token = ''
  expect(await background.contentPage({})).toEqual({})
  expect(server).not.toHaveBeenCalled()
  await fetchService.contentPage({})
  // The ordinary client sends even with an empty token, as the mocked getToken opens no login
  // screen.
  expect(server).toHaveBeenCalledTimes(1)
})

/**
 * A Response made by hand has an empty, read-only url, so the property is defined over it;
 * fetchDynamicHost checks where the answer came from. This serves the next fetch only.
 */
const gatewayNames = (ip: string, from = settings.gatewayAddress) =>
  server.mockImplementationOnce(async () => Object.defineProperty(new Response(JSON.stringify({ data: { ip } })), 'url', { value: from }))

// An undefined third value selects the default sender, the configured gateway.
it.each([
  ['a server in the clear', 'http://spare.test', undefined],
  ['a server by an answer in the clear', 'https://spare.test', 'http://gateway.test/'],
  ['no server', 'spare', undefined],
])('stays where it is when the gateway names %s', async (_, ip, from) => {
  gatewayNames(ip, from)
  await fetchDynamicHost()
  expect(apiEndpoints.host).toBe(settings.mainBase)
})

// usageReportBase stays on http in every row and is never named, for it is not among the addresses
// held to the main server's scheme.
it.each([
  ['https', 'https', undefined],
  ['http', 'http', undefined],
  ['https', 'http', 'settings.js: gatewayAddress, friendBase, pinnedMainBase 须与 mainBase 一样使用 https'],
])('with the main server on %s and the others on %s the app finds fault with: %s', (main, other, fault) => {
  const others = { gatewayAddress: `${other}://gateway.test/`, friendBase: `${other}://friend.test`, pinnedMainBase: `${other}://main.test`, usageReportBase: 'http://usage.test' }
  expect(settingsFault({ ...settings, mainBase: `${main}://main.test`, ...others })).toEqual(fault)
})

it('moves to the server that the gateway names, even when no vector can be had', async () => {
  // Without a vector the gateway request goes out unsigned. The single fetch below shows that none
  // was asked for first.
  apiCrypto.forget()
  gatewayNames('https://spare.test/')
  await fetchDynamicHost()
  const { url, headers } = lastRequest()
  expect(url).toBe('https://gateway.test/getGatewayAddress?version=3.2.1&versionName=V3.2.1&platform=android')
  expect(headers.sign).toBeUndefined()
  expect(server).toHaveBeenCalledTimes(1)
  await fetchService.contentPage({})
  expect(server.mock.calls.slice(1).map(([address]) => address)).toEqual([
    'https://spare.test/api-gateway/getApiIv',
    'https://spare.test/cms/news/content/page',
  ])
  // The move was written to the session storage, so the main server is put back there before the
  // table of addresses is rebuilt.
  sessionStorage.setItem('dynamicHost', settings.mainBase)
  makeApi()
})
