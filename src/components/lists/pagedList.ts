import type { Ref } from 'vue'
import { ref, toRaw } from 'vue'
import { showFailure } from '@/components/ask/failure'
import { tip } from '@/core/messages'
import type { ApiResponse } from '@/core/service'
import { useQuestions } from './questions'

export interface PagedListOptions<T> {
  /** Also gets the rows that stand before the page. */
  load(page: number, before: T[]): Promise<ApiResponse>
  first?: number
  /** All rows come at once: there is no further page, and no line that tells of the end. */
  whole?: boolean
  /** Default: `data`. A missing list counts as empty. */
  rows?(reply: ApiResponse): T[] | null | undefined
  /** Default: a page without rows. */
  isEnd?(reply: ApiResponse, fresh: T[]): boolean
  /** After an empty page the list ends, or asks for the same page again, or for the next. */
  onEmpty?: 'end' | 'stay' | 'next'
  /** Toast on an empty page; on the first one only with `emptyTextOnFirst`. */
  emptyText?: string
  emptyTextOnFirst?: boolean
  /** Rows that are left out. A page of no others leads on to the next. */
  skip?(row: T): boolean
  /** A row known by its key is not added again. */
  key?(row: T): unknown
  /** How a page joins the rows. Default: after them. */
  merge?(old: T[], fresh: T[], page: number): T[]
  fail?: 'tip' | 'alert' | 'none'
  /** Said when the server gives no reason. With an empty one nothing is. */
  failText?: string
  /** Its rows stay, whatever happens elsewhere: for what plays, and for rows that the screen has put in itself. */
  once?: boolean
}

export interface PagedList<T> {
  rows: Ref<T[]>
  /** The server's count of all rows. */
  total: Ref<number>
  loading: Ref<boolean>
  ended: Ref<boolean>
  whole: boolean
  /** Why the last page could not be had. The list offers a retry there. */
  failure: Ref<string>
  more(): Promise<void>
  reload(): Promise<void>
  /** Starts again, but the old rows stay until the new ones are here. */
  renew(): Promise<void>
  /** Brings what is shown up to date, unnoticed. */
  refresh(): Promise<void>
  /** For a screen that goes on where this list ends. */
  nextPage(): number
  /** Takes out a row that the server has deleted. A list that does so has a `key`. */
  drop(row: T): void
}

/** The rows that will take the place of those that are shown, as soon as there are as many pages of them. */
interface Instead<T> {
  rows: T[]
  until: number
  /** What was shown when they were asked for. */
  before: string
  /** Nobody has asked for fresh rows: those that are known stay. */
  quietly: boolean
}

/**
 * The pages of a list. One request at a time; a reload makes older replies void; a failed page costs nothing
 * and is asked for again (see `useQuestions`). `PagedListView` asks for the first page by itself.
 */
export function usePagedList<T = any>({
  load,
  first = 1,
  whole = false,
  rows: rowsOf = reply => reply.data,
  isEnd = (_, fresh) => whole || !fresh.length,
  onEmpty = 'end',
  emptyText,
  emptyTextOnFirst = false,
  skip = () => false,
  key,
  merge = (old, fresh) => [...old, ...fresh],
  fail = 'tip',
  failText,
  once,
}: PagedListOptions<T>): PagedList<T> {
  const rows = ref([]) as Ref<T[]>
  const total = ref(0)
  const ended = ref(false)
  /** The next to be asked for. */
  let page = first
  let dropped = 0
  /** A refresh is owed: the next page, asked for before its answer, makes it void. */
  let stale = false
  /** Of a full page. */
  let size = 1
  const { loading, failure, ask } = useQuestions(() => once || refresh())

  async function more() {
    if (!loading.value && !ended.value)
      await goOn()
  }

  function goOn(quietly = false) {
    // The rows behind the deleted ones have moved up: the first of them stand on a page that was here already.
    page = Math.max(first, page - Math.ceil(dropped / size))
    dropped = 0
    return turnTo(page, quietly)
  }

  const turnTo = (at: number, quietly = false, instead?: Instead<T>): Promise<void> => ask(() => load(at, instead?.rows ?? rows.value), {
    take: (reply, isQuiet) => take(reply, at, isQuiet, instead),
    // Meanwhile the user may have gone on, or deleted a row.
    again: now => instead ? replace(page, now) : goOn(now),
    quietly,
    adds: !instead,
  })

  function take(reply: ApiResponse, at: number, quietly: boolean, instead?: Instead<T>) {
    if (reply.code !== 0)
      return refuse(reply, instead)
    // Without a row that was deleted meanwhile, the page may begin too far on.
    if (!instead && dropped)
      return goOn(quietly)
    const fresh = rowsOf(reply) ?? []
    size = Math.max(size, fresh.length)
    const shown = fresh.filter(row => !skip(row))
    const old = instead?.rows ?? rows.value
    const all = shown.length ? merge(old, key ? unknown(old, shown, key) : shown, at) : old
    const isLast = onEmpty === 'end' && isEnd(reply, fresh)
    const next = fresh.length || onEmpty !== 'stay' ? at + 1 : at
    if (instead && fresh.length && !isLast && next < instead.until)
      return turnTo(next, quietly, { ...instead, rows: all })

    if (instead) {
      // What the user has done since, the answers may not know.
      if (instead.before !== contents())
        return replace(instead.until, instead.quietly)
      dropped = 0
      stale = false
    }
    if (!instead?.quietly)
      rows.value = all
    // The same rows need not be drawn again.
    else if (instead.before !== JSON.stringify(all))
      rows.value = asBefore(all)
    total.value = reply.count ?? total.value
    ended.value = isLast
    page = next
    if (!fresh.length && !quietly && (at > first || emptyTextOnFirst))
      tip(emptyText)
    if (fresh.length && !shown.length)
      return more()
    if (stale)
      refresh()
  }

  function unknown(old: T[], fresh: T[], key: (row: T) => unknown) {
    const seen = new Set(old.map(key))
    return fresh.filter(row => !seen.has(key(row)) && seen.add(key(row)))
  }

  /** Without the observers of each field it is quick, for a thousand rows too. */
  const contents = () => JSON.stringify(toRaw(rows.value).map(toRaw))

  /** Rows that are known stay, with what the user has opened or written there. */
  function asBefore(fresh: T[]) {
    const name = key ?? JSON.stringify
    const known = new Map(rows.value.map(row => [name(toRaw(row)), row]))
    return fresh.map((row) => {
      const same = known.get(name(row))
      known.delete(name(row))
      return same ? Object.assign(same, row) : row
    })
  }

  function refuse(reply: ApiResponse, isNew: unknown) {
    // The list is as it was, and can go on from there.
    if (isNew && rows.value.length)
      failure.value = ''
    if (fail !== 'none' || reply.lost)
      showFailure(reply, fail === 'alert' && !reply.lost ? 'alert' : 'tip', failText)
  }

  function drop(row: T) {
    // Fresh rows have come since, maybe with this one.
    if (!rows.value.includes(row))
      return void refresh()
    rows.value = rows.value.filter(other => other !== row)
    total.value--
    dropped++
    // There may be more where these came from.
    if (!rows.value.length)
      more()
  }

  function replace(until: number, quietly = false) {
    return turnTo(first, quietly, { rows: [], until, before: contents(), quietly })
  }

  const renew = () => replace(first)
  function refresh() {
    stale = true
    return replace(page, true)
  }

  function reload() {
    rows.value = []
    ended.value = false
    page = first
    return renew()
  }

  return { rows, total, loading, ended, whole, failure, more, reload, renew, refresh, nextPage: () => page, drop }
}
