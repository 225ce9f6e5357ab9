/*
 * Runs records and lists inside a kept screen under fake timers, and checks when a question goes
 * out again, who is told and which rows stay. `open` mounts the screen, `visit` leaves it or comes
 * back, `replies` holds what the server says next and `wait` moves the clock. A default answer is
 * the number of its question, so an expected value also tells which question brought it. The pause
 * and the retry timer of `questions.ts` are shared by the tests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { App } from 'vue'
import { createApp, defineComponent, KeepAlive, h, nextTick, onActivated, ref, watchEffect } from 'vue'
import { lostReply } from '@/core/lost'
import { tip } from '@/core/messages'
import type { PagedList } from './pagedList'
import { usePagedList } from './pagedList'
import { askForMissing, showChange } from './questions'
import type { RecordState } from './record'
import { useRecord } from './record'

vi.mock('@/core/messages', () => ({ noNetwork: 'offline', tip: vi.fn(), alert: vi.fn(), showLoading: () => () => {} }))
vi.mock('@/core/navigation', () => ({ fromHere: () => () => true, startOpening: () => () => true, isLeaving: () => false }))

/** How often the server was asked, and what it says next: by default its count. */
let asked = 0
/**
 * Taken from the front. An entry may be a promise, which lets an answer come late or never.
 */
let replies: object[] = []
const ask = () => {
  asked++
  return Promise.resolve(replies.shift() ?? { code: 0, data: asked }) as Promise<any>
}
const lose = (times: number) => { replies = Array.from({ length: times }, () => lostReply()) }
const wait = (ms = 0) => vi.advanceTimersByTimeAsync(ms)

const isShown = ref(true)
let app: App
/** A kept screen that can be left. */
function open<T>(setup: () => T): T {
  let made: T
  const screen = defineComponent(() => {
    made = setup()
    return () => null
  })
  app = createApp(() => h(KeepAlive, () => isShown.value ? h(screen) : null))
  app.mount(document.createElement('div'))
  return made!
}
async function visit(now: boolean) {
  isShown.value = now
  await nextTick()
  await wait()
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  asked = 0
  replies = []
  isShown.value = true
})
afterEach(async () => {
  app.unmount()
  // A retry timer has to fire here: left pending, it would keep `timer` set, and `tryLater` would
  // start no other in the tests that follow.
  await vi.runAllTimersAsync()
  vi.useRealTimers()
})

test('a lost answer is asked for once more before anybody is told, a refused one is not', async () => {
  lose(1)
  const record: RecordState<number> = open(() => useRecord(ask))
  await wait(300)
  expect([asked, record.loading.value]).toEqual([1, true])
  await wait(200)
  expect([asked, record.record.value, record.loading.value]).toEqual([2, 2, false])
  expect(tip).not.toHaveBeenCalled()

  replies = [{ code: 1, message: 'no' }]
  record.reload()
  await wait(60_000)
  expect([asked, record.failure.value]).toEqual([3, 'no'])
})

test('no screen is drawn between the end of the loading and its answer', async () => {
  const seen: unknown[] = []
  open(() => {
    const { record, loading } = useRecord(ask)
    watchEffect(() => seen.push([loading.value, record.value]))
  })
  await wait()
  // `take` sets the record in the same run in which `loading` ends, so the effect, which Vue runs
  // once for both, sees no pair of false and undefined.
  expect(seen).toEqual([[true, undefined], [false, 1]])
})

test('what never answers is lost after half a minute', async () => {
  replies = [new Promise(() => {})]
  const record = open(() => useRecord(ask))
  await wait(32_000)
  expect(record.record.value).toBe(2)
})

test('a server that needs longer is heard all the same', async () => {
  const record = open(() => useRecord(() => ask().then(reply => new Promise<never>(resolve => setTimeout(resolve, 33_000, reply)))))
  await wait(33_000)
  // The question was repeated meanwhile, hence the 2, but it is the first answer that counts.
  expect([record.record.value, asked]).toEqual([1, 2])
  showChange()
  await wait(33_000)
  expect([record.record.value, asked]).toEqual([3, 3])
})

test('what is missing comes by itself, with any retry, with the network, and on the next visit', async () => {
  lose(3)
  const record = open(() => useRecord(ask))
  await wait(1500)
  expect([asked, record.failure.value]).toEqual([2, '网络开小差了'])
  // The pause of 2000 ms varies between 1500 and 2500, the next one of 4000 between 3000 and 5000;
  // the waits cover the longest. Both retries are quiet, so there is one tip in all.
  await wait(2000)
  expect(asked).toBe(3)
  await wait(8000)
  expect([record.record.value, record.failure.value]).toEqual([4, ''])
  expect(tip).toHaveBeenCalledTimes(1)

  const ways = [() => askForMissing(), () => window.dispatchEvent(new Event('online')), () => visit(false).then(() => visit(true))]
  for (const way of ways) {
    lose(2)
    record.ask()
    // The three rounds take 1500 ms together, less than the timer set in the first one needs, so
    // it is `way` that brings the record.
    await wait(500)
    expect(record.record.value).toBeUndefined()
    await way()
    await wait()
    expect(record.record.value).toBe(asked)
  }
})

test('a tap that cannot do without it waits for the question under way, whoever has asked it', async () => {
  replies = [{ code: 1, message: 'no' }, new Promise(resolve => setTimeout(resolve, 500, { code: 0, data: 'late' }))]
  const record: RecordState<string> = open(() => useRecord(ask))
  await wait()
  askForMissing()
  const needed = record.needed()
  await wait(500)
  expect([await needed, asked]).toEqual(['late', 2])

  // Nor is there "no data" when another question takes the place of that one.
  const slowly = (data: string) => new Promise<never>(resolve => setTimeout(resolve, 500, { code: 0, data }))
  replies = [slowly('old'), slowly('new')]
  record.ask()
  const neededNow = record.needed()
  // The question for 'old' is void from here on, and `answered` waits again as long as `loading`
  // is true. The one tip is from the refusal at the start.
  showChange()
  await wait(600)
  expect([await neededNow, vi.mocked(tip).mock.calls]).toEqual(['new', [['no']]])
})

test('however often the network fails, the first pause is short', async () => {
  const record = open(() => useRecord(ask))
  for (let i = 0; i < 5; i++) {
    lose(2)
    record.ask()
    // An answer sets the pause back to 2000. Without that the second round would wait at least
    // 3000 ms after its loss, beyond this limit.
    await wait(3000)
    expect(record.record.value).toBe(asked)
  }
})

test('a refresh takes nothing from a list in which the user goes on', async () => {
  const all: { id: number, ups?: number }[] = Array.from({ length: 9 }, (_, id) => ({ id }))
  let isDown = false
  const list = open(() => usePagedList({
    load: page => new Promise(resolve => setTimeout(resolve, 50, isDown ? lostReply() : { code: 0, data: all.slice(2 * page - 2, 2 * page) } as any)),
    key: ({ id }) => id,
  }))
  async function more(times: number) {
    while (times--) {
      list.more()
      await wait(100)
    }
  }
  async function withoutNetwork(go: () => unknown) {
    isDown = true
    go()
    await wait(1000)
    isDown = false
  }
  function drop(at: number) {
    all.splice(at, 1)
    list.drop(list.rows.value[at])
  }

  await more(3)
  await withoutNetwork(list.renew)
  await wait(5000)
  expect(list.rows.value.length).toBe(6)

  await withoutNetwork(list.more)
  // Page 4 was next, but one deleted row moves the rest up: `goOn` goes back to page 3, which now
  // holds 5 and 6. The key keeps 5 from coming twice; page 4 would have begun at 7 and left out 6.
  drop(1)
  await wait(5000)
  expect(list.rows.value).toEqual(all.slice(0, list.rows.value.length))

  showChange()
  await wait(5)
  // The refresh is under way by now. What is shown no longer matches what it noted in `before`, so
  // `take` asks for the pages anew.
  drop(2)
  all.unshift({ id: 99 })
  list.rows.value.unshift({ id: 99 })
  drop(3)
  await wait(1000)
  expect(list.rows.value).toEqual(all.slice(0, list.rows.value.length))

  // A row may hold a text that is being written.
  const [row] = list.rows.value
  all[0] = { id: 99, ups: 1 }
  showChange()
  await wait(1000)
  expect(list.rows.value[0]).toBe(row)
  expect(row.ups).toBe(1)
})

test('a screen that asks on every visit is not helped', async () => {
  open(() => {
    const { reload } = useRecord(ask, { later: true })
    onActivated(reload)
  })
  replies = [{ code: 1, message: 'no' }]
  await wait()
  await visit(false)
  showChange()
  await wait(5)
  // `lookAfter` runs a microtask after the screen is shown, when `reload` has already cleared
  // `lacks` and set `next` past the change.
  await visit(true)
  expect(asked).toBe(2)
})

test('nothing is asked for behind another screen', async () => {
  lose(99)
  open(() => useRecord(ask))
  await wait(1500)
  await visit(false)
  await wait(300_000)
  expect(asked).toBe(2)
})

test('nobody is told what a screen that was left did not get', async () => {
  const late = (reply: object) => new Promise(resolve => setTimeout(resolve, 500, reply))
  replies = [late({ code: 0, data: [] }), late({ code: 1, message: 'no' })]
  const record = open(() => {
    usePagedList({ load: ask, emptyText: 'none', emptyTextOnFirst: true }).more()
    return useRecord(ask)
  })
  await visit(false)
  await wait(500)
  expect(tip).not.toHaveBeenCalled()
  // The refusal was noted in `lacks` without a word, so the visit asks a third time. The empty
  // list counts as answered and asks nothing.
  await visit(true)
  expect(record.record.value).toBe(3)
})

test('what a hidden screen is still building waits for the next visit', async () => {
  const isReady = ref(false)
  const row = defineComponent(() => {
    useRecord(ask)
    return () => null
  })
  const screen = defineComponent(() => () => isReady.value ? h(row) : null)
  app = createApp(() => h(KeepAlive, () => isShown.value ? h(screen) : null))
  app.mount(document.createElement('div'))
  await visit(false)
  lose(99)
  // A deactivated screen still renders, so the row is set up, and asks, while nobody sees it.
  isReady.value = true
  await wait(60_000)
  expect(asked).toBe(2)
  expect(tip).not.toHaveBeenCalled()
  replies = []
  await visit(true)
  expect(asked).toBe(3)
})

test('what was asked for before something changed is asked for again, in its place', async () => {
  const rows = (...ids: number[]) => ({ code: 0, data: ids.map(id => ({ id })) })
  const { list, kept }: { list: PagedList<{ id: number }>, kept: RecordState<number> } = open(() => ({
    list: usePagedList({ load: ask }),
    kept: useRecord(ask, { once: true }),
  }))
  await wait()
  replies = [rows(1, 2), rows(3)]
  list.more()
  await wait()
  list.more()
  await wait(5)
  const [first] = list.rows.value

  // Two pages are shown, so the refresh asks for two. Without a `key` rows are matched by their
  // JSON, which keeps the object of row 1.
  replies = [rows(1, 2), rows(4, 3)]
  showChange()
  expect(list.loading.value).toBe(false)
  await wait(5)
  expect(list.rows.value.map(({ id }) => id)).toEqual([1, 2, 4, 3])
  expect(list.rows.value[0]).toBe(first)
  expect(kept.record.value).toBe(1)

  // The page that is on its way still comes.
  replies = [rows(6), rows(1, 2), rows(4, 3), rows(6)]
  list.more()
  showChange()
  await wait(5)
  expect([list.rows.value.map(({ id }) => id), replies]).toEqual([[1, 2, 4, 3, 6], []])

  // Nor does a list forget what it has when the answer is lost.
  lose(99)
  showChange()
  await wait(1500)
  expect([list.rows.value.length, list.failure.value]).toEqual([5, ''])
  // The refresh aims at three pages but ends at the empty second one, so the five rows give way to
  // one.
  replies = [rows(5), rows()]
  await visit(false)
  await visit(true)
  expect(list.rows.value.map(({ id }) => id)).toEqual([5])
})
