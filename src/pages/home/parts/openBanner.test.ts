/*
 * Checks where a tap on a banner leads, judged by its address and, for articles, by the channel in
 * the server's reply. Navigation, outside links, tips and the service are mocked, while the
 * helpers that open articles, albums and media run for real down to `push`. The replies come from
 * the small table `articles`.
 */
import type { Mock } from 'vitest'
import { beforeEach, expect, it, vi } from 'vitest'
import { openOutside } from '@/core/links'
import { tip } from '@/core/messages'
import { push } from '@/core/navigation'
import { fetchService } from '@/core/service'
import { settings } from '@/core/settings'
import { openBanner } from './openBanner'

vi.mock('@/core/navigation', () => ({ fromHere: () => () => true, startOpening: () => () => true, push: vi.fn(), router: {} }))
vi.mock('@/core/links', () => ({ openOutside: vi.fn() }))
vi.mock('@/core/messages', () => ({ tip: vi.fn(), showLoading: () => vi.fn() }))
vi.mock('@/core/service', () => ({ fetchService: {}, background: {} }))

/**
 * Maps what is asked for to the channel of the article. An address that is not in it gets code 1,
 * which ends in the tip to try again.
 */
const articles: Record<string, string> = {
  9: '5',
  10: 'today',
  'https://main.test/CMS/news/content/history/0701': 'today',
}
const load = async (id: string) => articles[id]
  ? { code: 0, data: { newsContent: { id, title: '', channelId: articles[id] } } }
  : { code: 1 }

// The service functions are made anew for each test, so their call counts start at zero.
beforeEach(() => {
  vi.clearAllMocks()
  settings.todayChannel = 'today'
  Object.assign(fetchService, { contentPageDetail: vi.fn(load), todayPageDetail: vi.fn(load) })
})

/**
 * These give functions, since the table is built before a tap has happened; the expectation runs
 * after it.
 */
const opens = (screen: unknown) => () => expect(push).toHaveBeenCalledWith(screen)
const opensOutside = (url: string) => () => expect(openOutside).toHaveBeenCalledWith(url, { frameTitle: '标题' })
const asksAgain = () => expect(tip).toHaveBeenCalledWith('请重试')
const today = { name: 'todayDetail', query: { channelId: 'c', channelName: '党史上的今天' } }

// `9` has channel `5` and opens as an article, while `10` has the channel set as `todayChannel`
// and opens `todayDetail`. The last address contains `videoDetail` too, but `http` is tested
// earlier, so it goes outside.
it.each([
  ['/longVideoList?id=5', opens('/longVideoList?id=5')],
  ['/videoDetail?id=9&isVideo=true', opens(expect.objectContaining({ name: 'videoDetail', query: { id: '9', zhuanji: 1 } }))],
  ['inside/12', opens({ name: 'mistbridgeHeadlineList', query: { id: '12', channelName: '政策解读' } })],
  ['/themeActivity', opens({ name: 'themeActivity', query: { index: 0 } })],
  ['9', opens(expect.objectContaining({ name: 'mistbridgeNewsDetail', params: { id: '9', channelId: 'c', title: '首页' } }))],
  ['10', opens(today)],
  ['gone', asksAgain],
  ['https://main.test/CMS/news/content/history/0701', opens(today)],
  ['https://main.test/CMS/news/content/history/0702', asksAgain],
  ['https://partner.test/videoDetail?id=9', opensOutside('https://partner.test/videoDetail?id=9')],
])('a tap on the banner of %s', async (url, then) => {
  await openBanner({ title: '标题', url, sfwblj: '0', channelId: 'c' })
  then()
  const calls = [push, openOutside, tip].flatMap(done => (done as Mock).mock.calls)
  // One tap has one outcome: a screen, an outside page or a tip, never two of them.
  expect(calls).toHaveLength(1)
})

// The first tap leaves the detail in `async_data` of the item, and the second opens from there,
// hence two screens but one request.
it('asks for an article once', async () => {
  const item = { title: '', url: '9', sfwblj: '0' }
  await openBanner(item)
  await openBanner(item)
  expect(fetchService.contentPageDetail).toHaveBeenCalledTimes(1)
  expect(push).toHaveBeenCalledTimes(2)
})
