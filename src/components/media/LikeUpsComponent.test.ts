/*
 * Mounts the bar of buttons for a work against a server that answers only when a test says so.
 * Each call to the mocked service is queued in `server.asked` with its name, body and resolver; a
 * test taps a button, looks up the request and answers it, late or with a refusal. That exposes
 * the states in between, such as a like that is shown before it is confirmed.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { createApp, h } from 'vue'
import { $createCommentComponent, $createShareTo } from '@/components/comments/dialogs'
import { tip } from '@/core/messages'
import { useSession } from '@/core/session'
import { settings } from '@/core/settings'
import LikeUpsComponent from './LikeUpsComponent.vue'

type Answer = (reply: { code: number, message?: string, data?: unknown }) => void

/**
 * Hoisted, as vitest moves `vi.mock` above the imports and its factories could not reach an
 * ordinary constant yet.
 */
const server = vi.hoisted(() => ({ asked: [] as { name: string, body: any, answer: Answer }[] }))
vi.mock('@/core/service', () => {
  // Whatever method is called becomes a queued request under that name, pending until a test calls
  // its `answer`.
  const client = new Proxy({}, { get: (_, name: string) => (body: unknown) => new Promise(answer => server.asked.push({ name, body, answer })) })
  return { fetchService: client, background: client }
})
vi.mock('@/core/messages', async original => ({ ...await original<object>(), tip: vi.fn(() => true), alert: vi.fn() }))
vi.mock('@/components/comments/dialogs', () => ({ $createCommentComponent: vi.fn(), $createShareTo: vi.fn() }))

const asked = (name: string) => server.asked.filter(request => request.name === name)

/**
 * Starts from 5 likes, so an accepted tap shows 6. The root stays outside the document, which is
 * why buttons are looked up in it and not globally.
 */
function open(work: object = {}) {
  const root = document.createElement('div')
  const data = { id: '1', title: '作品', createUser: 'author', ups: 5, detail: { newsContent: { id: '1', title: '' } }, ...work }
  createApp(() => h(LikeUpsComponent, { data })).mount(root)
  const button = (label: string) => root.querySelector<HTMLElement>(`[aria-label=${label}]`)
  return { button, tap: (label: string) => button(label)!.click() }
}

beforeEach(() => {
  vi.clearAllMocks()
  server.asked = []
  setActivePinia(createPinia())
})

test('a refused like is taken back, and two taps are one like', async () => {
  const { button, tap } = open()
  tap('点赞')
  tap('点赞')
  // The count rises while the request is still open; the refusal below brings it back to 5.
  await vi.waitFor(() => expect(button('点赞')!.textContent).toBe('6'))
  expect(asked('newsUpsAndDowns').map(({ body }) => body)).toEqual([{ contentId: '1', type: 1 }])

  asked('newsUpsAndDowns')[0].answer({ code: 1, message: '点赞失败' })
  await vi.waitFor(() => expect(button('点赞')!.textContent).toBe('5'))
  expect(tip).toHaveBeenCalledWith('点赞失败')
})

test('a like stands when the count arrives late', async () => {
  const { button, tap } = open()
  tap('点赞')
  const counts = ['contentPageDetail', 'getCommentCount', 'getShareCount'].map(name => asked(name)[0].answer)
  // The server's 9 doesn't include the like just given, so 9 + 1 = 10 must be shown, neither 9 nor
  // the earlier 6.
  counts.forEach(answer => answer({ code: 0, data: { newsContent: { ups: 9 } } }))
  await vi.waitFor(() => expect(button('点赞')!.textContent).toBe('10'))
})

test('a liked work is unliked', () => {
  open({ detail: { newsContent: { id: '1' }, upOrDown: true } }).tap('点赞')
  expect(asked('cancelUpsAndDowns').map(({ body }) => body)).toEqual([{ contentId: '1', type: 0 }])
})

test.each([
  [0, '该作品正在审核中，不允许'],
  [2, '该作品未通过审核，不允许'],
  [3, '该作品不允许'],
  [null, '该作品不允许'],
])('review state %o takes neither likes nor comments', (checkStatus, text) => {
  const { tap: touch } = open({ checkStatus })
  touch('点赞')
  touch('评论')
  expect(vi.mocked(tip).mock.calls).toEqual([[`${text}点赞`], [`${text}评论`]])
  expect(asked('newsUpsAndDowns')).toEqual([])
  expect($createCommentComponent).not.toHaveBeenCalled()
})

test('a follow counts although the list of followed authors could not be had', async () => {
  useSession().user = { id: 'me' }
  const { button, tap } = open()
  asked('listInterestedUser')[0].answer({ code: 1 })
  // Lets the failed list settle first, so that the tap meets a list that is unknown and not one
  // still loading.
  await new Promise(resolve => setTimeout(resolve))
  tap('关注')
  asked('smallVideoWatch')[0].answer({ code: 0 })
  await vi.waitFor(() => expect(asked('listInterestedUser').length).toBe(2))
  // Following without a list asks for it again. When that fails too, the author is entered by the
  // accepted follow alone, and the button goes.
  asked('listInterestedUser')[1].answer({ code: 1 })
  await vi.waitFor(() => expect(button('关注')).toBeNull())
})

test('nobody follows themselves, and the radio is shared as what it is', () => {
  const { button, tap } = open({ channelId: settings.radioChannel })
  expect(button('关注')).not.toBeNull()
  tap('分享')
  expect($createShareTo).toHaveBeenCalledWith(expect.objectContaining({ type: 6 }))
  // The user is set before the second mount; the first bar, opened with no user, did offer to
  // follow.
  useSession().user = { id: 'author' }
  expect(open().button('关注')).toBeNull()
})
