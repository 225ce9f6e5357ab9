/*
 * Runs `openMessage` from every place a message can be opened and compares four effects: the
 * screen pushed, the requests that mark it as read, the feedback flag handed to that screen, and
 * the unread count. Navigation and service are mocked, while the store is real. The table covers
 * successful openings; the last test covers a screen that fails to open.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { push } from '@/core/navigation'
import { background, fetchService } from '@/core/service'
import { useSession } from '@/core/session'
import { handOver, useAppStore } from '@/core/store'
import { openMessage } from './notices'

vi.mock('@/core/navigation', () => ({ fromHere: () => () => true, startOpening: () => () => true, push: vi.fn(async () => true), router: {} }))
vi.mock('@/core/service', () => ({ fetchService: {}, background: {} }))

/**
 * The last values given to each marking request, by its name. A request that wasn't made leaves no
 * key, so comparing with `{}` proves that nothing was marked.
 */
let sent: Record<string, unknown>

beforeEach(() => {
  vi.clearAllMocks()
  setActivePinia(createPinia())
  useSession().user = { id: '7' }
  useAppStore().count = 3
  // Empties the flag of the row before. Openings that don't set it expect `undefined`, and an old
  // `false` would fail them.
  handOver('showFeedback').take()
  sent = {}
  for (const name of ['optNodeMsgRead', 'updateReadByBusinessId', 'updateBox'] as const)
    background[name] = vi.fn(async values => void (sent[name] = values)) as any
  // A push doesn't say whether its notice is new, so the opener asks: '0' for `new` leads to
  // marking and feedback, '1' for `answered` to neither.
  fetchService.optResult = vi.fn(async ({ msgId }) => ({ code: 0, data: { feedType: msgId === 'new' ? '0' : '1' } })) as any
})

const notice = (msgId: string, tabIndex = 0) => ({ name: 'noticeNoticeDetail', params: { msgId, tabIndex } })
/**
 * Compares only the id, as the opener passes the whole row and later changes its `isRead`.
 */
const plain = (recId: string) => ({ name: 'noticeNewDetail', params: { message: expect.objectContaining({ recId }) } })
const pushed = (sourceId: string) => ({ content: { moduleKey: 'PARTY_NODE_ZZSH', custom: { sourceId } } })
type Entry = Parameters<typeof openMessage>[0]
type From = Parameters<typeof openMessage>[1]

// Defaults keep the rows short: no marks, no feedback flag, and a count still at 3. Only an unread
// inbox entry takes one off, 3 - 1 = 2.
it.each<[From, unknown, { screen: object, marks?: object, feedback?: boolean, count?: number }]>([
  ['notices', { msgId: 'a', readResult: '0' }, {
    screen: notice('a'),
    marks: { optNodeMsgRead: { msgId: 'a' }, updateReadByBusinessId: { businessId: 'a', isRead: '1', recUserId: '7' } },
    feedback: true,
  }],
  ['notices', { msgId: 'a', readResult: '1' }, { screen: notice('a'), feedback: false }],
  ['sent', { msgId: 'a' }, { screen: notice('a', 1), feedback: false }],
  ['inbox', { recId: 'r', businessId: 'a', category: 'PARTY_TZ', isRead: '0' }, {
    screen: notice('a'),
    marks: { optNodeMsgRead: { msgId: 'a' }, updateBox: { isRead: '1', recId: 'r' } },
    feedback: true,
    count: 2,
  }],
  ['inbox', { recId: 'r', businessId: 'a', category: 'XS', isRead: '0' }, {
    screen: plain('r'),
    marks: { updateBox: { isRead: '1', recId: 'r' } },
    feedback: true,
    count: 2,
  }],
  ['inbox', { recId: 'r', category: 'XS', isRead: '1' }, { screen: plain('r'), feedback: false }],
  ['push', pushed('new'), { screen: notice('new'), marks: { optNodeMsgRead: { msgId: 'new' } }, feedback: true }],
  ['push', pushed('answered'), { screen: notice('answered'), feedback: false }],
  ['push', { recId: 'r', content: '' }, { screen: plain('r') }],
  ['marquee', { id: 'a' }, { screen: notice('a'), marks: { optNodeMsgRead: { msgId: 'a' }, updateBox: { isRead: '1', recId: 'a' } } }],
])('opens from %s: %o', async (from, entry, { screen, marks = {}, feedback, count = 3 }) => {
  await openMessage(entry as Entry, from)
  expect(push).toHaveBeenCalledWith(screen)
  expect(sent).toEqual(marks)
  expect(handOver('showFeedback').peek()).toBe(feedback)
  expect(useAppStore().count).toBe(count)
})

it('marks nothing as read whose screen could not be had', async () => {
  // The mark must wait for the screen: neither the row nor the server may say "read" when the push
  // failed.
  vi.mocked(push).mockResolvedValueOnce(false)
  const entry = { msgId: 'a', readResult: '0' }
  await openMessage(entry, 'notices')
  expect([entry.readResult, sent]).toEqual(['0', {}])
})
