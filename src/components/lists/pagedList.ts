import type { Ref } from 'vue'
import { ref } from 'vue'
import { reasonOf, showFailure } from '@/components/ask/failure'
import { tip } from '@/core/messages'
import type { ApiResponse } from '@/core/service'

export interface PagedListOptions<T> {
  load(page: number): Promise<ApiResponse>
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
  /** As `reload`, but the old rows stay until the new ones are here. */
  renew(): Promise<void>
  /** For a screen that goes on where this list ends. */
  nextPage(): number
  /** Takes out a row that the server has deleted. A list that does so has a `key`. */
  drop(row: T): void
}

/**
 * The pages of a list. One request at a time; a reload makes older replies void; a failed page costs nothing
 * and can be asked for again. `PagedListView` asks for the first page by itself.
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
}: PagedListOptions<T>): PagedList<T> {
  const rows = ref([]) as Ref<T[]>
  const total = ref(0)
  const loading = ref(false)
  const ended = ref(false)
  const failure = ref('')
  let page = first
  let run = 0
  let dropped = 0
  /** Of a full page. */
  let size = 1
  let outdated = false

  async function more() {
    if (loading.value || ended.value)
      return
    const mine = run
    // The rows behind the deleted ones have moved up: the first of them stand on a page that was here already.
    page = Math.max(first, page - Math.ceil(dropped / size))
    dropped = 0
    loading.value = true
    failure.value = ''
    const reply = await load(page)
    if (mine !== run)
      return
    loading.value = false
    if (reply.code === 0)
      await take(reply)
    else
      refuse(reply)
  }

  async function take(reply: ApiResponse) {
    if (outdated)
      rows.value = []
    outdated = false
    const fresh = rowsOf(reply) ?? []
    size = Math.max(size, fresh.length)
    const shown = fresh.filter(row => !skip(row))
    total.value = reply.count ?? total.value
    ended.value = onEmpty === 'end' && isEnd(reply, fresh)
    if (shown.length)
      rows.value = merge(rows.value, key ? unknown(shown, key) : shown, page)
    else if (!fresh.length && (page > first || emptyTextOnFirst))
      tip(emptyText)
    if (fresh.length || onEmpty !== 'stay')
      page++
    if (fresh.length && !shown.length)
      await more()
  }

  function unknown(fresh: T[], key: (row: T) => unknown) {
    const seen = new Set(rows.value.map(key))
    return fresh.filter(row => !seen.has(key(row)) && seen.add(key(row)))
  }

  function refuse(reply: ApiResponse) {
    // A list that could not be fetched is not an empty list.
    failure.value = reasonOf(reply)
    if (fail !== 'none' && (reply.code !== 444 || rows.value.length))
      showFailure(reply, fail, failText)
  }

  function drop(row: T) {
    rows.value = rows.value.filter(other => other !== row)
    total.value--
    dropped++
    // There may be more where these came from.
    if (!rows.value.length)
      more()
  }

  function renew() {
    run++
    outdated = true
    dropped = 0
    page = first
    loading.value = ended.value = false
    return more()
  }

  function reload() {
    rows.value = []
    return renew()
  }

  return { rows, total, loading, ended, whole, failure, more, reload, renew, nextPage: () => page, drop }
}
