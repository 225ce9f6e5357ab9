import { operations } from '../src/core/operations'
import { apiEndpoints } from './app'

/** What stands in a path or gives a field there: ":id" or ":" and the field's name. */
const any = new Proxy({} as Record<string, string>, {
  get: (_, name) => name === Symbol.toPrimitive ? () => ':id' : typeof name === 'string' && name !== 'toJSON' ? `:${name}` : undefined,
})

/** The operations whose address depends on what they are asked. */
const asked: Record<string, unknown[][]> = {
  villageGetVInfo: [1, 2, 4, 7, 8].map(lwlx => [{ lwlx, id: ':id' }]),
  villageGetSubGroup: [[{ groupId: ':groupId' }], [{ groupId: ':groupId', rylx: ':rylx' }]],
  todayPageDetail: [['/platform/cms/news/content/history/:id']],
  commentDeleteCommentByNews: [[':commentId', ':contentId']],
}

interface Address { name: string, method: string, path: string, given?: Record<string, unknown> }

const named = Object.entries(operations as Record<string, (...args: any[]) => { url: string, method?: string }>).flatMap(([name, request]) =>
  (asked[name] ?? [[any, any, any]]).map((args): Address => {
    const { url, method = 'GET' } = request(...args)
    const given = Object.fromEntries(Object.entries(args[0] as object).filter(([, value]) => typeof value === 'number'))
    return { name, method, path: decodeURIComponent(url.split('?')[0]), given }
  }))

const generic = Object.entries(apiEndpoints).flatMap(([key, path]): Address[] => [
  { name: key, method: 'POST', path },
  { name: `get${key}`, method: 'GET', path },
])

/** Addresses that are no operation of the app's client. */
const others: Address[] = [
  { name: 'downLoadFile', method: 'GET', path: '/platform/api-file/sysFile/download/:id' },
  { name: 'userAvatar', method: 'GET', path: `${apiEndpoints.userAvatar}:id` },
  { name: 'fetchDynamicHost', method: 'GET', path: '/gateway/getGatewayAddress' },
]

const pattern = (path: string) => new RegExp(`^${path.replace(/[.\\]/g, '\\$&').replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`)

// A generic operation gives way to a named one; a path without an id in it wins.
const isTaken = ({ name, method, path }: Address) => name in operations || (method === 'GET' && named.some(other => other.method === 'GET' && other.path === path))
const table = [...others, ...named, ...generic.filter(address => !isTaken(address))]
  .map(address => ({ ...address, pattern: pattern(address.path) }))
  .sort((a, b) => a.path.split(':').length - b.path.split(':').length)

/** The operations that a request may be, by the app's own tables, and what its path holds. */
export function operationsAt(method: string, path: string) {
  const found = table.filter(address => address.method === method && address.pattern.test(path))
  return {
    names: found.filter(({ path }) => path === found[0].path).map(({ name }) => name),
    values: { ...found[0]?.given, ...decoded(found[0]?.pattern.exec(path)?.groups) },
  }
}

const decoded = (values: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(values).map(([name, text]) => [name, decodeURIComponent(text)]))

export const isOperation = (name: string) => table.some(address => address.name === name)
