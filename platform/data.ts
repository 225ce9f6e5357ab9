import { AsyncLocalStorage } from 'node:async_hooks'
import { randomUUID } from 'node:crypto'

/** Everything one browser has changed here: no visitor sees the records of another. */
export interface World {
  id: string
  recorded: Recorded[]
  controls: Control[]
  /** Which device holds a user's session. */
  devices: Record<string, string>
}
export interface Recorded { operation: string, values: Values, headers: Record<string, unknown>, at: number }
/** What a test wants an operation to do instead of its work, or before it. */
export interface Control { operation: string, delay?: number, status?: number, reply?: unknown, times?: number }
export type Values = Record<string, any>

interface Visit { world: World, origin: string, headers: Record<string, any>, token: string }
export const visits = new AsyncLocalStorage<Visit>()
export const visit = () => visits.getStore()!

const worlds = new Map<string, World>()
export function worldOf(id: string) {
  const world = worlds.get(id) ?? { id, recorded: [], controls: [], devices: {} }
  // The one that rested longest goes first.
  worlds.delete(id)
  worlds.set(id, world)
  if (worlds.size > 300)
    worlds.delete(worlds.keys().next().value!)
  return world
}

/** An answer that is more than its data. */
export class Reply {
  constructor(public envelope: Values) {}
}
export const reply = (envelope: Values) => new Reply(envelope)

/** An answer that is a file. It may be kept by the browser, unless another file can take its place. */
export class FileReply {
  constructor(public type: string, public body: string | Uint8Array, public lasting = true) {}
}

/** Ends an operation with a failure that the user reads. */
export function refuse(message: string, code = 1): never {
  throw new Reply({ code, message })
}

export const newId = () => randomUUID().replace(/-/g, '')

const pad = (value: number) => String(value).padStart(2, '0')

/** The day that lies so many days back (or ahead, below 0), as the servers write it: "2026-03-01". */
export function day(back = 0) {
  const date = new Date(Date.now() - back * 86_400_000)
  return `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`
}
/** "2026-03-01 09:30:00" */
export const now = (back = 0) => `${day(back)} ${new Date().toTimeString().slice(0, 8)}`
/** What is near counts as this year's, or the lists of a year would be empty around New Year. */
export const isOfYear = (time: string, year: string) => (day(40) < time && time < day(-40) ? day() : time).startsWith(year)

const numberOf = (...given: unknown[]) => Number(given.find(value => value !== undefined && value !== '')) || undefined

/** The rows of the page that a request asks for, in whichever of the servers' words it asks. */
export function pageOf<T>(rows: T[], query: Values = {}) {
  const page = numberOf(query.pageNo, query.page, query.pageIndex) ?? 1
  const size = numberOf(query.pageSize, query.limit) ?? rows.length
  return rows.slice((page - 1) * size, page * size)
}

export const idsOf = (ids: unknown): string[] => Array.isArray(ids) ? ids.map(String) : String(ids ?? '').split(',').filter(Boolean)

/**
 * A collection of the stand-in. Every visitor starts with a copy of the rows given here.
 * `key` names the field that holds a row's id.
 */
export function records<T extends Values>(seed: () => T[], key = 'id') {
  const copies = new WeakMap<World, T[]>()
  const rows = () => {
    const { world } = visit()
    if (!copies.has(world))
      copies.set(world, seed())
    return copies.get(world)!
  }

  const all = (where: (row: T) => unknown = () => true) => rows().filter(where)
  const find = (id: unknown) => rows().find(row => String(row[key]) === String(id))
  /** One row; without it the operation fails. */
  const get = (id: unknown) => find(id) ?? refuse('记录不存在或已被删除')
  /** One page as `data`, with the total as `count`. */
  const page = (query: Values, where?: (row: T) => unknown) => {
    const found = all(where)
    return reply({ data: pageOf(found, query), count: found.length })
  }
  /** The new row stands first. */
  const add = (values: Values) => {
    const row = { createTime: now(), ...values, [key]: values[key] || newId() } as unknown as T
    rows().unshift(row)
    return row
  }
  const update = (id: unknown, changes: Values) => Object.assign(get(id), changes)
  /** Changes the row that the values name, or adds one. */
  const save = (values: Values) => values[key] ? update(values[key], values) : add(values)
  /** Takes one id, a list of them, or ids joined by commas. */
  const remove = (ids: unknown) => {
    const gone = idsOf(ids)
    copies.set(visit().world, all(row => !gone.includes(String(row[key]))))
  }

  return { all, find, get, page, add, update, save, remove }
}
