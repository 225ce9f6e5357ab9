// The platform's servers, as far as the app needs them to run on one machine.
//
// A feature's operations stand in `handlers/<feature>.ts`, each as an exported function with the name that the app's
// client has for it. It gets what was sent as one record (query, body, and the id in the path as `id`) and the user
// who asks; what it returns is the reply's `data`:
//
//   const notices = records(() => [{ id: '1', title: '主题党日通知', picId: 'any name gives a picture' }])
//   export const noticePage = (query: Values) => notices.page(query, row => row.title.includes(query.title))
//   export const noticeSave = (values: Values, user: User) => notices.save({ ...values, author: user.nickname })
//
// `reply({ ... })` gives the whole envelope, `refuse('...')` ends with a failure. A changed file counts at the next
// request. What a visitor changes is seen by that browser alone, until the server or the file changes.
//
// `/?as=1001#/home` opens the app as one of the users in people.ts. What tests can ask for stands in control.ts.
import type { IncomingMessage, ServerResponse } from 'node:http'
import { control, settingsScript } from './control'
import { signatureFault, ticketOf } from './crypto'
import type { Values } from './data'
import { FileReply, newId, reply, Reply, visit, visits, worldOf } from './data'
import { isOperation, operationsAt } from './operations'
import { pageAt } from './pages'
import { people } from './people'
import { sendFile, storage } from './storage'

type Handler = (values: Values, user: any) => unknown

const handlers: Record<string, Handler> = {}
const broken: string[] = []

await Promise.all(Object.entries(import.meta.glob<Record<string, Handler>>('./handlers/*.ts')).map(async ([file, load]) => {
  try {
    for (const [name, handler] of Object.entries(await load())) {
      // A file may also give out its collections.
      if (typeof handler !== 'function')
        continue
      if (!isOperation(name) || handlers[name])
        console.warn(`[platform] ${file}: ${name} ${handlers[name] ? 'stands in another file too' : 'is no operation of the app'}`)
      handlers[name] = handler
    }
  }
  catch (error) {
    broken.push(`${file}: ${error instanceof Error ? error.message : error}`)
    console.error(`[platform] ${file}`, error)
  }
}))

const bodyOf = async (request: IncomingMessage) => {
  const parts: Buffer[] = []
  for await (const part of request)
    parts.push(part)
  return Buffer.concat(parts)
}

async function valuesOf(type: string, body: Buffer): Promise<Values> {
  if (type.includes('json') || body[0] === 0x7B)
    return JSON.parse(body.toString() || '{}')
  return type.includes('form') ? Object.fromEntries(await new Response(new Uint8Array(body), { headers: { 'Content-Type': type } }).formData()) : {}
}

/** These are asked before there is a session. */
const open = ['getApiIv', 'fetchDynamicHost', 'usageReportApi', 'token', 'sendCode', 'checkCode', 'updatePassWordByPhone', 'editPassword', 'loginNew']
const unsigned = ['getApiIv', 'usageReportApi']

interface Answer { status?: number, body: unknown }

async function operate(request: IncomingMessage, url: URL, body: Buffer): Promise<Answer> {
  const query = Object.fromEntries(url.searchParams)
  const headers = request.headers as Record<string, string | undefined>
  // A replacement server is the same one under "/platform-2"; a developer's has the party centre's paths directly.
  const path = url.pathname.replace(/^\/platform-\w+/, '/platform')
  const found = [path, path.replace('/platform', '/platform/party-center')].map(path => operationsAt(request.method!, path)).find(({ names }) => names.length)
  if (!found)
    return { status: 404, body: { status: 404, error: 'Not Found', path: url.pathname } }

  const { names, values: inPath } = found
  const is = (list: string[]) => names.some(name => list.includes(name))
  const signed = headers.sign ? headers : query
  const fault = !is(unsigned) && !(is(['fetchDynamicHost']) && !signed.sign) && signatureFault(signed)
  if (fault)
    return { status: fault, body: {} }

  const sent = await valuesOf(headers['content-type'] ?? '', body)
  const values = Array.isArray(sent) ? Object.assign(sent, inPath) : { ...query, ...sent, ...inPath }
  const { world, token } = visit()
  const operation = names.join('|')
  world.recorded.push({ operation, values, headers, at: Date.now() })
  if (world.recorded.length > 2000)
    world.recorded.shift()

  const wish = world.controls.find(({ operation: name, times = 1 }) => (name === '*' || names.includes(name)) && times > 0)
  if (wish?.times)
    wish.times--
  if (wish?.delay)
    await new Promise(done => setTimeout(done, wish.delay))
  if (wish?.status || wish?.reply !== undefined)
    return { status: wish.status, body: wish.status ? wish.reply ?? {} : reply(wish.reply as Values) }

  const user = people.find(ticketOf(token)?.id)
  if (!user && !is(open))
    return { status: 401, body: {} }

  const name = names.find(name => handlers[name])
  if (!name)
    return { body: reply({ code: 1, message: [`本地平台还没有 ${operation}`, ...broken].join('\n') }) }
  try {
    return { body: await handlers[name](values, user) }
  }
  catch (error) {
    if (error instanceof Reply)
      return { body: error }
    console.error(`[platform] ${name}`, error)
    return { status: 500, body: { resp_code: '500', resp_msg: `${name}: ${error}` } }
  }
}

export async function answer(request: IncomingMessage, response: ServerResponse) {
  const origin = `http://${request.headers.host}`
  const url = new URL(request.url!, origin)
  response.setHeader('Cache-Control', 'no-store')

  // One visitor is one browser, or one test.
  const visitor = /\bvisitor=(\w+)/.exec(request.headers.cookie ?? '')?.[1]
  const welcome = !visitor && /^\/(settings\.js|control)/.test(url.pathname) ? newId() : undefined
  if (welcome)
    response.setHeader('Set-Cookie', `visitor=${welcome}; Path=/; SameSite=Lax`)

  const body = await bodyOf(request)
  if (url.pathname.startsWith('/storage/'))
    return storage(request, response, url, body)

  const world = worldOf(visitor ?? welcome ?? 'everybody')
  const token = String(request.headers.access_token ?? url.searchParams.get('access_token') ?? url.searchParams.get('token') ?? '')
  await visits.run({ world, origin, headers: request.headers, token }, async () => {
    if (url.pathname.endsWith('.html'))
      return response.setHeader('Content-Type', 'text/html;charset=UTF-8').end(pageAt(url))
    if (url.pathname === '/settings.js')
      return response.setHeader('Content-Type', 'text/javascript').end(settingsScript(request.headers.referer))
    const { status = 200, body: result } = url.pathname.startsWith('/control')
      ? { body: control(request.method!, url.pathname, { ...Object.fromEntries(url.searchParams), ...await valuesOf('json', body) }) }
      : await operate(request, url, body)
    if (result instanceof FileReply) {
      if (result.lasting)
        response.setHeader('Cache-Control', 'private, max-age=600')
      return sendFile(request.headers.range, response, result.type, result.body)
    }
    const plain = status !== 200 || url.pathname.startsWith('/control')
    const envelope = plain ? result : { code: 0, message: '', data: null, ...result instanceof Reply ? result.envelope : { data: result ?? null } }
    response.writeHead(status, { 'Content-Type': 'application/json;charset=UTF-8' }).end(JSON.stringify(envelope))
  })
}
