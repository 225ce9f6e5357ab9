/*
 * Runs the detail state without a component, with loaders that each test supplies. The record
 * handed over by a list serves as a first view and is later updated in place; the reply then
 * triggers the counting and the history entry. Because the handed-over record is shared state, it
 * is emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick, reactive, ref } from 'vue'
import { tip } from '@/core/messages'
import { background } from '@/core/service'
import { handOver } from '@/core/store'
import type { ContentDetailOptions } from './contentDetail'
import { countRead, useContentDetail } from './contentDetail'

vi.mock('@/core/messages', () => ({ tip: vi.fn(), alert: vi.fn() }))
vi.mock('@/core/service', () => ({ background: { updateCount: vi.fn(), historyAdd: vi.fn() } }))

const reply = (id: string, views?: number) => ({ code: 0, message: '', data: { newsContent: { id, title: `title ${id}`, views }, newsContentExt: { contentId: id } } })
/**
 * A timer fires after the pending promise callbacks, so the whole chain of loading, taking and
 * counting has run by then.
 */
const settled = () => new Promise(resolve => setTimeout(resolve))

beforeEach(() => {
  vi.clearAllMocks()
  handOver('newsDetail').take()
})

// The row is looked at, not taken, so it is still there for the second screen. Its title shows
// before the answer comes; afterwards title and views are overwritten in the row itself, while
// `isTop` stays because the reply has none.
test('the row that opened the content gets its news; no other row does', async () => {
  const row = reactive({ id: '1', title: 'as listed', views: 5, isTop: 1 })
  handOver('newsDetail').put(row)
  const other = useContentDetail({ id: () => '2', load: async id => reply(id) })
  expect(other.detail.value).toBeNull()
  await settled()
  expect(row.title).toBe('as listed')

  const own = useContentDetail({ id: () => '1', load: async id => reply(id, 8) })
  expect(own.detail.value?.newsContent.title).toBe('as listed')
  await settled()
  expect(row).toEqual({ id: '1', title: 'title 1', views: 8, isTop: 1 })
})

// The reply carries no views, so growing starts from 0. 'now' adds one even when counting is
// refused with code 1, 'counted' waits for code 0, and without `grows` the number stays although
// the read is counted. The history gets its one entry in each case.
test.each<[ContentDetailOptions['grows'], number, number]>([
  ['now', 0, 1],
  ['now', 1, 1],
  ['counted', 0, 1],
  ['counted', 1, 0],
  [undefined, 0, 0],
])('the shown number that grows %s, with an answer of %i, is %i', async (grows, code, views) => {
  vi.mocked(background.updateCount).mockResolvedValue({ code, message: '', data: null })
  const { detail } = useContentDetail({ id: () => '1', load: async id => reply(id), count: countRead, grows, newsType: 0 })
  await settled()
  expect(detail.value!.newsContent.views ?? 0).toBe(views)
  expect(background.historyAdd).toHaveBeenCalledExactlyOnceWith({ contentId: '1', newsType: 0 })
})

// Content 2 is answered before 1, and the late answer must not replace it. When 3 fails, 2 stays
// on screen, `failure` stays empty and a tip tells the user. `nextTick` lets the watcher ask for
// the new id first; until then there is no resolver to call.
test('another content in the same place: the last one asked for stays, whatever comes late or fails', async () => {
  const answers: Record<string, (reply: any) => void> = {}
  const id = ref('1')
  const { detail, loading, failure } = useContentDetail({ id: () => id.value, load: id => new Promise((resolve) => { answers[id] = resolve }) })
  id.value = '2'
  await nextTick()
  answers[2](reply('2'))
  answers[1](reply('1'))
  await settled()
  id.value = '3'
  await nextTick()
  answers[3]({ code: 444, message: 'offline' })
  await settled()
  expect([detail.value!.newsContent.id, loading.value, failure.value]).toEqual(['2', false, ''])
  expect(tip).toHaveBeenCalledWith('offline')
})
