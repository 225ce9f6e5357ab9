import { apiCrypto } from './crypto'
import type { EndpointKey } from './endpoints'
import { apiEndpoints, isTrusted, makeApi } from './endpoints'
import type { Request } from './operations'
import { operations, post, query, queryText } from './operations'
import { getToken, login, useSession } from './session'
import { settings } from './settings'
import { getDeviceId, getDeviceIdIOS, isIosApp } from './native'
import { tip } from './messages'
import { ossUpload } from './upload'

/** What every operation gives. `code === 0` is the one test for success; a failure may lack every field. */
export interface ApiResponse<T = any> {
  code: number
  message: string
  data: T
  count?: number
  resp_code?: string
  resp_msg?: string
}

export type Operation = keyof typeof operations | EndpointKey | `get${EndpointKey}` | 'o_upload'
type Client = Record<Operation, <T = any>(...args: any[]) => Promise<ApiResponse<T>>>
interface HttpReply { status: number, statusText: string, headers?: Headers, data: any }

const withoutToken = ['oauth/user/token', 'oauth/sms/sendCode', 'oauth/sms/match/code', 'oauth/user/updatePassWordByPhone']

const needsToken = (url: string) => !withoutToken.some(part => url.includes(part))
  && !url.startsWith(apiEndpoints.dynamicHost) && isTrusted(url)
const isStorage = (url: string) => !!settings.cloudServiceDomain && url.includes(settings.cloudServiceDomain)

const busy = { code: 444, resp_msg: '系统繁忙，请稍候再试！', message: '系统繁忙，请稍候再试！' }
const noNetwork = { code: 444, resp_msg: '网络异常，请稍候再试', message: '网络异常，请稍候再试' }

async function frame({ url, headers = {} }: Request, token: string): Promise<Record<string, string>> {
  if (isStorage(url))
    return headers
  const framed = { ...headers }
  if (needsToken(url)) {
    Object.assign(framed, {
      accessToken: `bearer ${token}`,
      access_token: token,
      Authorization: `bearer ${token}`,
      app: 'true',
      app_platform: isIosApp() ? 'ios' : 'android',
      app_info: '{"test":1}',
    })
  }
  if (!await apiCrypto.ready() && !url.startsWith(apiEndpoints.dynamicHost))
    throw new Error('no signing vector')
  const uuid = apiCrypto.getUUID()
  const timestamp = String(Date.now())
  return {
    ...framed,
    version: settings.appVersion,
    deviceId: getDeviceId(),
    deviceIdIOS: getDeviceIdIOS(),
    uuid,
    timestamp,
    sign: apiCrypto.sign(uuid + timestamp),
  }
}

async function send(request: Request, token: string): Promise<HttpReply> {
  try {
    const reply = await fetch(request.url, { method: request.method, body: request.body, headers: await frame(request, token) })
    const text = await reply.text()
    let data: unknown = text
    try {
      data = JSON.parse(text)
    }
    catch { /* it comes through as text */ }
    return { status: reply.status, statusText: reply.statusText, headers: reply.headers, data }
  }
  catch {
    window.onFetchFail?.()
    localStorage.removeItem('CRYPTOJS_IV')
    return { status: 444, statusText: '', data: noNetwork }
  }
}

const statusTexts: Record<number, string> = { 429: '请求过于频繁，请稍后重试', 430: '系统时间错误', 431: '非法访问', 403: '接口未授权' }

/** Turns what came over the wire into the one envelope, and tells the user what went wrong. */
function mapResponse(reply: HttpReply, token: string, say: (text: string) => void, openLogin: () => void): unknown {
  const { status, data } = reply
  if (status === 200)
    return data
  const body = typeof data === 'object' && data ? data : {}

  if (statusTexts[status])
    say(statusTexts[status])
  if (status === 431) {
    localStorage.removeItem('CRYPTOJS_IV')
    openLogin()
  }
  if (status === 401) {
    // A late answer to the former session says nothing about the new one.
    if (token === useSession().token) {
      useSession().end()
      openLogin()
    }
    return {}
  }
  if (status === 404) {
    say(`${body.path ?? ''} 接口被移除，请联系管理员`)
    return {}
  }
  if (status === 500 || body.resp_msg) {
    const result = body.resp_code === '9999' ? busy : { ...body, resp_msg: body.resp_msg || '接口出错，请联系管理员' }
    say(result.resp_msg)
    return result
  }
  return reply
}

function requestOf(name: string, args: unknown[]): Request {
  if (name in operations)
    return (operations[name as keyof typeof operations] as (...args: unknown[]) => Request)(...args)
  if (name in apiEndpoints)
    return post(name as EndpointKey)(args[0])
  return query(name.slice(3) as EndpointKey)(args[0] as Record<string, unknown>)
}

const isOperation = (name: string) => name in operations || name in apiEndpoints || (name.startsWith('get') && name.slice(3) in apiEndpoints)

function clientOf(quiet: boolean): Client {
  const say = quiet ? () => undefined : tip
  const openLogin = quiet ? () => undefined : login
  const call = async (name: string, args: unknown[]) => {
    const request = requestOf(name, args)
    const wanted = needsToken(request.url)
    const token = !wanted ? '' : quiet ? useSession().token : getToken()
    if (quiet && wanted && !token)
      return {}
    return mapResponse(await send(request, token), token, say, openLogin)
  }
  return new Proxy({ o_upload: ossUpload.o_upload } as unknown as Client, {
    get: (own, name: string) => own[name as 'o_upload'] ?? (isOperation(name) ? (...args: unknown[]) => call(name, args) : undefined),
  })
}

/** Every operation of the servers, by name. None ever fails towards its caller, except the upload. */
export const fetchService = clientOf(false)

/** For timers and marks: no message, no login screen, and without a token nothing that needs one. */
export const background = clientOf(true)

/** Asks the gateway for a replacement server. */
export async function fetchDynamicHost() {
  const { appVersion: version, appVersionName: versionName } = settings
  const asked = queryText({ version, versionName, platform: isIosApp() ? 'ios' : 'android' })
  const { status, data } = await send({ url: `${apiEndpoints.dynamicHost}?${asked}` }, '')
  if (status === 200 && String(data?.data?.ip).startsWith('http')) {
    sessionStorage.setItem('dynamicHost', data.data.ip)
    makeApi()
  }
}
