import { apiCrypto } from './crypto'
import type { EndpointKey } from './endpoints'
import { apiEndpoints, isAsSafe, isTrusted, makeApi } from './endpoints'
import { noNetwork, tip } from './messages'
import { getDeviceId, getDeviceIdIOS, isIosApp } from './native'
import { isHeard, lostReply } from './lost'
import type { Request } from './operations'
import { operations, post, query, tokenRequest } from './operations'
import { getToken, login, userId, useSession } from './session'
import { settings } from './settings'
import { writeText } from './storage'

/** What every operation gives. `code === 0` is the one test for success; a failure may lack every field. */
export interface ApiResponse<T = any> {
  code: number
  message: string
  data: T
  count?: number
  resp_code?: string
  resp_msg?: string
  /** No server has answered. Whoever asked tells the user, who may have to wait for a second try. */
  lost?: true
}

export type Operation = keyof typeof operations | EndpointKey | `get${EndpointKey}`
type Arguments<O extends Operation> = O extends 'token' ? Parameters<typeof tokenRequest>
  : O extends keyof typeof operations ? Parameters<typeof operations[O]> : [values?: object]
type Client = { [O in Operation]: <T = any>(...args: Arguments<O>) => Promise<ApiResponse<T>> }
interface HttpReply { from?: string, status: number, statusText: string, headers?: Headers, data: any }

const withoutToken = ['oauth/user/token', 'oauth/sms/sendCode', 'oauth/sms/match/code', 'oauth/user/updatePassWordByPhone']

const isGateway = (url: string) => url.startsWith(apiEndpoints.dynamicHost)
const isStorage = (url: string) => !!settings.cloudServiceDomain && url.includes(settings.cloudServiceDomain)
const needsToken = ({ url, headers }: Request) => !headers?.accessToken
  && !withoutToken.some(part => url.includes(part)) && !isGateway(url) && !isStorage(url) && isTrusted(url)

const substitute = (message: string) => ({ code: 444, resp_msg: message, message })

class NoVector extends Error {}

async function headersOf(request: Request, token: string): Promise<Record<string, string>> {
  // The storage provider and foreign servers learn nothing about the phone and its user.
  if (isStorage(request.url) || !isTrusted(request.url))
    return { ...request.headers }
  // The gateway must be heard when the server that issues the vector is down.
  const unsigned = isGateway(request.url) && !apiCrypto.has()
  let fault = ''
  if (!unsigned && !await apiCrypto.ready((text) => { fault = text }))
    throw new NoVector(fault)
  return {
    ...request.headers,
    ...needsToken(request) && {
      accessToken: `bearer ${token}`,
      access_token: token,
      Authorization: `bearer ${token}`,
      app: 'true',
      app_platform: isIosApp() ? 'ios' : 'android',
      app_info: '{"test":1}',
    },
    version: settings.appVersion,
    deviceId: getDeviceId(),
    deviceIdIOS: getDeviceIdIOS(),
    ...!unsigned && apiCrypto.signature(),
  }
}

/** The content service marks words of its titles with spans, and what was shared from it keeps them. Nobody is to read them. */
const marksTitles = /\/(cms|orgInfo|api-friend)\//
const withoutMarks = (field: string, value: unknown) =>
  typeof value === 'string' && /title$/i.test(field) ? value.replace(/<\/?span\b[^>]*>/gi, '') : value

const parsed = (text: string, url: string) => {
  try {
    return JSON.parse(text, marksTitles.test(url) && text.includes('<span') ? withoutMarks : undefined)
  }
  catch {
    return text
  }
}

async function send(request: Request, token = ''): Promise<HttpReply> {
  const { url, method, body } = request
  try {
    const reply = await fetch(url, { method, body, headers: await headersOf(request, token) })
    const { status, statusText, headers } = reply
    return { from: reply.url, status, statusText, headers, data: parsed(await reply.text(), url) }
  }
  catch (error) {
    window.onFetchFail?.()
    apiCrypto.forget()
    return { status: 444, statusText: '', data: lostReply(error instanceof NoVector ? error.message : noNetwork) }
  }
}

const statusTexts: Record<number, string> = { 403: '接口未授权', 429: '请求过于频繁，请稍后重试', 430: '系统时间错误', 431: '非法访问' }

/** Every key of the table is a POST and, after "get", a GET, unless `operations` says otherwise. */
function requestOf(name: string | symbol): ((...args: any[]) => Request) | undefined {
  if (name in operations)
    return operations[name as keyof typeof operations]
  if (name in apiEndpoints)
    return post(name as EndpointKey)
  const key = String(name).replace(/^get/, '')
  return key !== name && key in apiEndpoints ? query(key as EndpointKey) : undefined
}

function clientOf(quiet: boolean): Client {
  const openLogin = () => !quiet && login()

  /** Turns what came over the wire into the one envelope, and tells the user what went wrong. */
  function mapResponse(reply: HttpReply, token: string, hears: () => boolean) {
    const say = (text: string) => void (quiet || !hears() || tip(text))
    const { status, data } = reply
    if (status === 200)
      return data ?? {}
    const body = data && typeof data === 'object' ? data : {}
    if (status === 444)
      return body
    // Without the words of a server, a proxy speaks for one that it could not reach.
    if (status >= 502 && status <= 504 && !body.resp_msg)
      return lostReply()

    if (status in statusTexts)
      say(statusTexts[status])
    if (status === 431) {
      apiCrypto.forget()
      openLogin()
    }
    if (status === 401) {
      // A late answer to the former session says nothing about the new one.
      if (token && token !== useSession().token)
        return {}
      if (token)
        useSession().refuse()
      // Where no login screen opens, as for a new password, the user is told.
      return openLogin() || quiet ? {} : { code: 401, message: body.message || body.resp_msg || '请先登录' }
    }
    if (status === 404) {
      say(`${body.path ?? ''} 接口被移除，请联系管理员`)
      return {}
    }
    if (status === 500 || body.resp_msg) {
      const result = body.resp_code === '9999'
        ? substitute('系统繁忙，请稍候再试！')
        : { ...body, resp_msg: body.resp_msg || '接口出错，请联系管理员' }
      say(result.resp_msg)
      return result
    }
    // The page of a proxy in trouble is nobody's record.
    return { ...reply, message: statusTexts[status], data: undefined }
  }

  async function call(request: Request) {
    const hears = isHeard
    if (!needsToken(request))
      return mapResponse(await send(request), '', hears)
    const token = quiet ? useSession().token : getToken()
    if (quiet && !token)
      return {}
    const asker = userId()
    const reply = await send(request, token)
    // On a slow network somebody else may have logged in: what was asked before is not for them.
    if (asker && userId() && asker !== userId())
      return {}
    return mapResponse(reply, token, hears)
  }

  const client: Partial<Client> = {
    token: (values: { username: string, password: string }) => tokenRequest(values).then(call, () => lostReply()),
    // Straight to the object storage where the deployment has one.
    o_upload: (form: FormData) => settings.ossBucket
      ? import('./upload').then(({ ossUpload }) => ossUpload.o_upload(form), () => lostReply())
      : call(operations.o_upload(form)),
  }
  // There are some 800 operations: each is made when it is first asked for.
  return new Proxy(client as Client, {
    has: (made, name) => name in made || !!requestOf(name),
    get(made, name: Operation) {
      const request = made[name] ? undefined : requestOf(name)
      if (request)
        made[name] = (...args) => call(request(...args))
      return made[name]
    },
  })
}

/** Every operation of the servers, by name. None ever fails towards its caller, except the upload. */
export const fetchService = clientOf(false)

/** For timers and marks: no message, no login screen, and without a token nothing that needs one. */
export const background = clientOf(true)

/** Asks the gateway for a replacement server. */
export async function fetchDynamicHost() {
  const { appVersion: version, appVersionName: versionName } = settings
  const { from = '', status, data } = await send(query('dynamicHost')({ version, versionName, platform: isIosApp() ? 'ios' : 'android' }))
  const server = String(data?.data?.ip)
  if (status === 200 && isAsSafe(from) && isAsSafe(server)) {
    writeText(sessionStorage, 'dynamicHost', server)
    makeApi()
  }
}
