/*
 * Checks which screen a number and its argument lead to, by reading the calls that reach the
 * mocked `push`. The mocked router holds one guard and a current route, both driven by `at`, so a
 * test can play the way from the login to the home screen. Requests are refused unless a test
 * answers them itself.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { push, router } from '@/core/navigation'
import { background, fetchService } from '@/core/service'
import { $localStorage } from '@/core/storage'
import { openDeepLink } from './deepLinks'

/**
 * The guard that `openDeepLink` registers while it waits. Its remover puts the empty function
 * back, so a later `at` then calls nothing.
 */
let arrive = (_to: object) => {}
vi.mock('@/core/navigation', () => ({
  push: vi.fn(async () => true),
  fromHere: () => () => true,
  startOpening: () => () => true,
  router: { currentRoute: { value: {} }, afterEach: (guard: typeof arrive) => { arrive = guard; return () => { arrive = () => {} } } },
}))
/**
 * The route changes before the guard runs, because the guard calls `openDeepLink` again, which
 * reads the current route: still on `login`, the link would only wait once more.
 */
const at = (name: string) => {
  Object.assign(router.currentRoute, { value: { name } })
  arrive({ name })
}

const openUrlAdapt = vi.fn()
const refused = { code: 1, message: '', data: null }

// The calls are cleared after `at('home')`, so nothing that this arrival sets off is counted in
// the test.
beforeEach(() => {
  setActivePinia(createPinia())
  window.android = { openUrlAdapt }
  localStorage.clear()
  at('home')
  vi.clearAllMocks()
  for (const name of ['contentDetailNew', 'contentPageDetail', 'pageMsg'] as const)
    vi.spyOn(fetchService, name).mockResolvedValue(refused)
  vi.spyOn(background, 'updateBox').mockResolvedValue(refused)
})

const opened = async (code: number | string, argument: string) => {
  openDeepLink(code, argument)
  // `openDeepLink` returns no promise to wait for. One timer turn lets the already resolved
  // replies run through their handlers before the calls are read.
  await new Promise(resolve => setTimeout(resolve))
  return vi.mocked(push).mock.calls.map(([to]) => to)
}

it.each<[string, number | string, string, object[]]>([
  ['a video, though its record can\'t be had', 5, '7', [{ name: 'videoDetail', query: { id: '7', zhuanji: 1 }, params: { isVideo: true, album: [] } }]],
  ['no audio without its record', 6, '7', []],
  ['no message that is gone', 20, '7', []],
  ['no branch before the user\'s own is known', 18, '7', []],
  ['a meeting, by its number as text', '15', '7', [{ name: 'sanhuiyikeDetail', params: { orgLifeId: '7' }, query: { fromType: 'shyk' } }]],
  ['nothing for a number without a meaning', 21, '7', []],
])('opens %s', async (_, code, argument, screens) => {
  expect(await opened(code, argument)).toEqual(screens)
})

// The stored id `b1` wins over the argument `7`.
it('opens the user\'s own branch, whatever it is asked for', async () => {
  $localStorage.set('MEMORABILIA_DATA', { id: 'b1' })
  expect(await opened(18, '7')).toEqual([{ name: 'branchSpace', params: { id: 'b1' } }])
})

it('marks a message as read and hands it over', async () => {
  const message = { recId: 'r1', msgTitle: '通知' }
  vi.mocked(fetchService.pageMsg).mockResolvedValue({ code: 0, message: '', data: [message] })
  expect(await opened(20, '7')).toEqual([{ name: 'noticeNewDetail', params: { message } }])
  expect(background.updateBox).toHaveBeenCalledWith({ isRead: '1', recId: 'r1' })
})

// `findPwd` is not the home screen, so the guard stays and the link goes on waiting; only the
// following `home` releases it.
it('waits at the login for the home screen', async () => {
  at('login')
  expect(await opened(19, '7')).toEqual([])
  at('findPwd')
  at('home')
  await vi.waitFor(() => expect(push).toHaveBeenCalledExactlyOnceWith({ name: 'notifyDetail', params: { id: '7' } }))
})

// The addresses run through the real `openOutside`, down to the phone's `openUrlAdapt`.
it('opens web pages outside, and nothing else of the phone', async () => {
  for (const address of ['https://example.com/a', 'javascript:alert(1)', 'file:///data/app'])
    await opened(2, address)
  expect(openUrlAdapt.mock.calls).toEqual([['https://example.com/a']])
})
