/*
 * Drives `usePagedList` against a fake server that answers only when a test lets it, so replies
 * can come late, out of order or in the middle of another action. The log of asked pages shows
 * which requests went out, the ids which rows survived, and `said` what the user was told. Replies
 * are released from a queue, the oldest first unless a place is given, so a test has to answer
 * requests in step with what the list asks, or a reply reaches the wrong one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { PagedListOptions } from './pagedList'
import { usePagedList } from './pagedList'

/**
 * Vitest moves `vi.mock` above the imports; `vi.hoisted` puts the array there as well, so that it
 * exists by then.
 */
const said = vi.hoisted(() => [] as string[])
vi.mock('@/core/messages', () => ({
  tip: (text?: string) => text && said.push(text),
  // The mark tells an alert from a tip in the same log.
  alert: (text?: string) => text && said.push(`! ${text}`),
}))

interface Row { id: number, ups?: number, opened?: true }

/** A server that answers when it is told to. */
function setUp(options: Partial<PagedListOptions<Row>> = {}) {
  const asked: number[] = []
  const waiting: ((reply: any) => void)[] = []
  const list = usePagedList<Row>({
    load(page) {
      asked.push(page)
      return new Promise(done => waiting.push(done))
    },
    ...options,
  })
  const answer = async (reply: object, which = 0) => {
    waiting.splice(which, 1)[0](reply)
    // Waits for a timer, so that the list has taken in the reply, and asked for a following page
    // if it wants one, before the test goes on.
    await new Promise(done => setTimeout(done))
  }
  const page = (...ids: number[]) => answer({ code: 0, data: ids.map(id => ({ id })) })
  const ids = () => list.rows.value.map(row => row.id)
  return { list, asked, answer, page, ids }
}

beforeEach(() => { said.length = 0 })

test('asks one page at a time and keeps them in order', async () => {
  const { list, asked, answer, page, ids } = setUp()
  list.more()
  // Ignored, as page 1 is still on its way.
  list.more()
  expect(asked).toEqual([1])
  expect(list.loading.value).toBe(true)
  await answer({ code: 0, data: [{ id: 1 }, { id: 2 }], count: 3 })
  expect(list.total.value).toBe(3)
  list.more()
  await page(3)
  expect([asked, ids(), list.loading.value]).toEqual([[1, 2], [1, 2, 3], false])
})

test('a reload makes replies under way void', async () => {
  const { list, asked, answer, page, ids } = setUp()
  list.more()
  list.reload()
  list.reload()
  expect(asked).toEqual([1, 1, 1])
  // Place 2 is the newest of three requests. The two older replies come afterwards and must change
  // neither rows nor messages, not even the failed one.
  await answer({ code: 0, data: [{ id: 3 }] }, 2)
  await page(1)
  await answer({ code: 500, message: 'late' })
  expect([ids(), list.loading.value, said]).toEqual([[3], false, []])
  list.more()
  expect(asked).toEqual([1, 1, 1, 2])
})

test('renewed, it keeps its rows until the new ones are here, and its place if there are none', async () => {
  const { list, asked, answer, page, ids } = setUp()
  list.more()
  await page(1, 2)
  list.renew()
  await answer({ code: 1, message: 'no' })
  // The failure is said once but not kept in `failure`, since the old rows still stand. The next
  // pull asks for page 2, as if there had been no renewal.
  expect([ids(), list.failure.value, said]).toEqual([[1, 2], '', ['no']])
  list.more()
  await page(3)
  expect(ids()).toEqual([1, 2, 3])
  list.renew()
  await page()
  expect([asked, ids(), list.ended.value]).toEqual([[1, 1, 2, 1], [], true])
})

test('whoever renews it gets new rows; a refresh by itself keeps them, with what the user has done there', async () => {
  const { list, asked, answer, page } = setUp({ key: row => row.id })
  list.more()
  await page(1, 2)
  list.more()
  await page(3)
  list.refresh()
  // Changes the row while the refresh is out. The reply that follows knows nothing of `ups` or
  // `opened` and must not wipe them.
  Object.assign(list.rows.value[0], { ups: 1, opened: true })
  await page(1, 2)
  await page(3)
  expect(list.rows.value[0]).toEqual({ id: 1, ups: 1, opened: true })
  // This answers a second round, from page 1, that the list began without being told to. Now the
  // server's `ups` of 2 wins over the user's 1, while `opened`, which the reply lacks, stays.
  await answer({ code: 0, data: [{ id: 1, ups: 2 }, { id: 2 }] })
  await page(3)
  expect(list.rows.value).toEqual([{ id: 1, ups: 2, opened: true }, { id: 2 }, { id: 3 }])

  list.renew()
  await answer({ code: 0, data: [{ id: 1, ups: 2 }] })
  expect(list.rows.value).toEqual([{ id: 1, ups: 2 }])
  expect(asked).toEqual([1, 2, 1, 2, 1, 2, 1])
})

test('who scrolls on while it is brought up to date gets the next page, and then what has changed', async () => {
  const { list, asked, answer, page } = setUp({ key: row => row.id })
  list.more()
  await page(1)
  list.refresh()
  list.more()
  await page(2)
  await page(2)
  // Page 1, its refresh, the next page, then the refresh from the start again, which goes on to
  // page 2 because that is loaded by now.
  expect(asked).toEqual([1, 1, 2, 1])
  await answer({ code: 0, data: [{ id: 1, ups: 1 }] })
  await page(2)
  expect([asked, list.rows.value]).toEqual([[1, 1, 2, 1, 2], [{ id: 1, ups: 1 }, { id: 2 }]])
})

test('a reload opens an ended list again', async () => {
  const { list, page, ids } = setUp()
  list.more()
  await page()
  expect(list.ended.value).toBe(true)
  list.reload()
  await page(1)
  expect([ids(), list.ended.value]).toEqual([[1], false])
})

// `says` is what the user is told at once, `retry` what stays in `failure`. They differ: a text of
// its own is only said, and silence still leaves the reason to be read.
test.each<[string, Partial<PagedListOptions<Row>>, object, { says: string[], retry: string }]>([
  ['the server\'s words', {}, { code: 1, message: 'no' }, { says: ['no'], retry: 'no' }],
  ['a text of its own', { failText: 'mine' }, { code: 1 }, { says: ['mine'], retry: '加载失败' }],
  ['an alert', { fail: 'alert' }, { code: 1, resp_msg: 'no' }, { says: ['! no'], retry: 'no' }],
  ['nothing', { fail: 'none' }, { code: 1, message: 'no' }, { says: [], retry: 'no' }],
  ['that the server is busy', { fail: 'none' }, { code: 444, message: '系统繁忙' }, { says: [], retry: '系统繁忙' }],
])('a failed page costs nothing and says: %s', async (_, options, failure, { says, retry }) => {
  const { list, asked, answer, page, ids } = setUp(options)
  list.more()
  await answer(failure)
  expect([said, list.failure.value, list.loading.value]).toEqual([says, retry, false])
  list.more()
  expect(list.failure.value).toBe('')
  await page(1)
  list.more()
  await answer(failure)
  expect([ids(), list.failure.value, list.ended.value]).toEqual([[1], retry, false])
  list.more()
  // A failed page is asked for again under the same number, the first as well as a later one.
  expect(asked).toEqual([1, 1, 2, 2])
})

test.each<[string, Partial<PagedListOptions<Row>>, { asked: number[], ended: boolean, says: string[] }]>([
  ['ends', { emptyText: 'that is all' }, { asked: [1, 2], ended: true, says: ['that is all'] }],
  ['was whole already', { whole: true }, { asked: [1], ended: true, says: [] }],
  ['stays', { onEmpty: 'stay', emptyText: 'none' }, { asked: [1, 2, 2, 2], ended: false, says: ['none', 'none', 'none'] }],
  ['goes on', { onEmpty: 'next' }, { asked: [1, 2, 3, 4], ended: false, says: [] }],
])('after an empty page the list %s', async (_, options, expected) => {
  const { list, asked, page } = setUp(options)
  list.more()
  await page(1)
  for (let pull = 0; pull < 3; pull++) {
    list.more()
    // An ended list asks for nothing, so no request would be waiting and `page` would have nothing
    // to call.
    if (!list.ended.value)
      await page()
  }
  expect({ asked, ended: list.ended.value, says: said }).toEqual(expected)
})

// Both lists write to the same log, so a single "none" means that one of them kept quiet.
test('an empty first page speaks only when told to', async () => {
  for (const emptyTextOnFirst of [false, true]) {
    const { list, page } = setUp({ emptyText: 'none', emptyTextOnFirst })
    list.more()
    await page()
  }
  expect(said).toEqual(['none'])
})

test('rows: from where the reply has them, each once, joined as told', async () => {
  const { list, answer, ids } = setUp({
    rows: reply => reply.data?.page,
    isEnd: (_, fresh) => fresh.length < 3,
    key: row => row.id,
    merge: (old, fresh, page) => page === 1 ? fresh : [...fresh, ...old],
  })
  list.more()
  await answer({ code: 0, data: { page: [{ id: 1 }, { id: 2 }, { id: 1 }] } })
  // `isEnd` counts the three rows of the reply before the repeated 1 is taken out; with the two
  // that remain the list would have ended here.
  expect([ids(), list.ended.value]).toEqual([[1, 2], false])
  list.more()
  await answer({ code: 0, data: { page: [{ id: 2 }, { id: 3 }] } })
  // The 2 is known already, so `merge` gets only 3 as fresh and puts it in front.
  expect([ids(), list.ended.value]).toEqual([[3, 1, 2], true])
  list.reload()
  // Without data the `rows` option gives undefined, which counts as an empty page.
  await answer({ code: 0, data: null })
  expect([ids(), list.ended.value]).toEqual([[], true])
})

test('a page of nothing but rows left out leads on to the next', async () => {
  const { list, asked, page, ids } = setUp({ skip: row => row.id < 4, isEnd: (_, fresh) => fresh.length < 2 })
  list.more()
  await page(1, 2)
  // No second pull was needed: page 1 left nothing to show, so page 2 was asked for directly.
  // `isEnd` counts skipped rows too, or page 1 would have ended the list.
  await page(3, 4)
  expect([asked, ids(), list.loading.value]).toEqual([[1, 2], [4], false])
  list.more()
  await page(3)
  expect([asked, ids(), list.ended.value, list.nextPage()]).toEqual([[1, 2, 3], [4], true, 4])
})

test('a deleted row costs none of those behind it', async () => {
  const { list, asked, answer, page, ids } = setUp({ key: row => row.id })
  list.more()
  await page(1, 2)
  list.more()
  await page(3, 4)
  list.drop(list.rows.value[0])
  list.drop(list.rows.value[0])
  list.renew()
  await answer({ code: 1 })
  // Pages hold two rows here. With 1 and 2 deleted, the server's rows move up by one page and 5
  // and 6 now stand on page 2, so page 2 is asked for again and not page 3. The failed renewal
  // must not forget this.
  list.more()
  await page(5, 6)
  list.more()
  await page(7)
  expect([asked, ids()]).toEqual([[1, 2, 1, 2, 3], [3, 4, 5, 6, 7]])

  ;[...list.rows.value].forEach(list.drop)
  // Dropping the last row made the list ask for page 1 by itself.
  await page(8, 9)
  expect([asked.slice(5), ids()]).toEqual([[1], [8, 9]])

  list.drop(list.rows.value[0])
  list.renew()
  await page(9, 10)
  list.more()
  // The renewal succeeded after the deletion, so its page 1 is up to date and page 2 follows as
  // usual.
  expect(asked.slice(6)).toEqual([1, 2])

  // Nor while a page is on its way.
  list.drop(list.rows.value[0])
  // Once 9 is deleted, 11 moves up to page 1 and page 2 begins with 12. Adding this reply would
  // leave 11 out, so its rows are not kept and page 1 is asked for anew.
  await page(12, 13)
  await page(10, 11)
  expect([asked.slice(8), ids()]).toEqual([[1], [10, 11]])

  // Nor one whose deletion arrives after a pull has brought it again.
  const [former] = list.rows.value
  list.renew()
  await page(10, 11)
  // `former` is the row object from before the renewal, so the list has to know it by its key. Its
  // new copy goes, and page 1 is asked for once more.
  list.drop(former)
  await page(11, 12)
  expect([asked.slice(9), ids()]).toEqual([[1, 1], [11, 12]])
})
