/*
 * Checks where links, shared items and media lead, by watching the navigation, native and outside
 * calls instead of making them. Each test first fills the empty fake service with the answers it
 * needs, then opens something and compares the target. The session and the on-screen message are
 * real, so the user's id and the tip can be checked as the app sees them.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { openOutside } from '@/core/links'
import { hideTip, toast } from '@/core/messages'
import { callNative } from '@/core/native'
import { push } from '@/core/navigation'
import { fetchService } from '@/core/service'
import { useSession } from '@/core/session'
import { $createVideoPlayerComponent } from '@/components/media/dialogs'
import { askDetail, openLink, openMedia, openReference, openVideoPopup } from './open'

vi.mock('@/core/navigation', () => ({ fromHere: () => () => true, startOpening: () => () => true, push: vi.fn(), router: {} }))
vi.mock('@/core/native', () => ({ callNative: vi.fn() }))
// Gives an empty text for anything that is no http address, which is how `openLink` knows not to
// hand it to the native side.
vi.mock('@/core/links', () => ({ openOutside: vi.fn(), withToken: (address: string) => address.startsWith('http') ? `${address}?token` : '', getImgUrl: String }))
vi.mock('@/core/service', () => ({ fetchService: {}, background: {} }))
vi.mock('@/components/media/dialogs', () => ({ $createVideoPlayerComponent: vi.fn() }))

/**
 * Adds to the one shared service object, so answers given earlier stay until a later call replaces
 * them.
 */
const answers = (replies: Record<string, unknown>) => Object.assign(fetchService, Object.fromEntries(
  Object.entries(replies).map(([name, reply]) => [name, vi.fn(async () => reply)]),
))

// A fresh store for each test; user 7 is the `loginId` expected further down.
beforeEach(() => {
  vi.clearAllMocks()
  setActivePinia(createPinia())
  useSession().user = { id: '7' }
})

// The second address contains 'inside' but goes outside, because http is looked for first. An
// inlink with a slash is pushed as a path, without one as a route name. A text that fits no form
// opens nothing.
test.each([
  ['outlink|https://a.cn/x?y=1', () => expect(openOutside).toHaveBeenCalledWith('https://a.cn/x?y=1', {})],
  ['https://a.cn/inside/1', () => expect(openOutside).toHaveBeenCalledWith('https://a.cn/inside/1', {})],
  ['inlink|/noticeNew?from=1', () => expect(push).toHaveBeenCalledWith('/noticeNew?from=1')],
  ['inlink|oneAnswerEveryday', () => expect(push).toHaveBeenCalledWith({ name: 'oneAnswerEveryday' })],
  ['inside/news/abc', () => expect(push).toHaveBeenCalledWith({ name: 'mistbridgeNewsDetail', params: { id: 'abc' } })],
  ['browerLink|https://a.cn', () => expect(callNative).toHaveBeenCalledWith('browerOpenUrl', 'https://a.cn?token')],
  ['browerLink|javascript:alert(1)', () => expect(callNative).not.toHaveBeenCalled()],
  ['themeActivity', () => [push, openOutside, callNative].forEach(way => expect(way).not.toHaveBeenCalled())],
])('link %s', (link, opens) => {
  openLink(link)
  opens()
})

/**
 * What a link adds to the params: the item stands alone, without comments and counts.
 */
const bare = { title: '学习资料', isComment: false, isUpsComponent: false, allowProhibit: false }

// The answers bear ids of their own, so 'loaded' or 'space' in a target proves that the record was
// fetched, while n1, g1 or b1 was read straight from the reference. In the last row the record is
// fetched too, but the given id v1 overrides its id in the query. The links hold the id in three
// ways: as `id=`, after `Detail/`, or at the very start.
test.each([
  [{ link: '/mistbridgeNewsDetail/n1?source=0' }, { name: 'mistbridgeNewsDetail', params: { id: 'n1', ...bare } }],
  [{ link: '/mistbridgeNewsDetail/n1?newsType=2' }, { name: 'videoDetail', query: { id: 'loaded' }, params: { isVideo: false, ...bare } }],
  [{ link: '/videoDetail?id=v1&zhuanji=1&source=1' }, { name: 'videoDetail', query: { id: 'loaded' }, params: { isVideo: true, ...bare } }],
  [{ link: '/videoDetail?id=v1&zhuanji=1&source=6' }, { name: 'videoDetail', query: { id: 'loaded' }, params: { isVideo: false, ...bare } }],
  [{ link: '/groupInfoDetail?id=g1&source=7' }, { name: 'groupInfoDetail', query: { id: 'g1' }, params: bare }],
  [{ link: '/branchMemorabiliaDetail/b1/5?source=5' }, '/branchMemorabiliaDetail/b1/5'],
  [{ link: 'b1?source=2' }, '/branchMemorabiliaDetail/b1/2'],
  [{ link: 'b1?source=3' }, { name: 'albumsDetail', query: { id: 'b1', index: -1 } }],
  [{ source: '4', id: 'b1' }, '/branchMemorabiliaDetail/space/-1'],
  [{ source: '7', id: 'g1' }, { name: 'groupInfoDetail', query: { id: 'g1' }, params: {} }],
  [{ source: '6', id: 'v1' }, { name: 'videoDetail', query: { id: 'v1', channelName: '岚友圈分享' }, params: { isVideo: false } }],
])('reference %o', async (reference, target) => {
  answers({
    contentPageDetail: { code: 0, data: { newsContent: { id: 'loaded' } } },
    spaceInfoDetail: { code: 0, data: { id: 'space' } },
  })
  await openReference(reference)
  expect(push).toHaveBeenCalledExactlyOnceWith(target)
})

// 101 characters is just over the limit of 100, so kind 1, otherwise played as a video, opens as
// an article.
test('a shared item with a long text is an article, whatever it was shared as', async () => {
  answers({ contentPageDetail: { code: 0, data: { newsContent: { id: 'n1' }, newsContentExt: { contents: '长'.repeat(101) } } } })
  await openReference({ source: '1', id: 'n1' })
  expect(push).toHaveBeenCalledWith(expect.objectContaining({ name: 'mistbridgeNewsDetail' }))
})

// The two kinds ask different services, yet both must treat code 0 without data as gone. The tip
// is hidden at the end so that it doesn't reach the next test.
test.each(['1', '4'])('a shared item of kind %s that is gone says so', async (source) => {
  answers({ contentPageDetail: { code: 0, data: null }, spaceInfoDetail: { code: 0, data: null } })
  await openReference({ source, id: '1' })
  expect(push).not.toHaveBeenCalled()
  expect(toast.value).toBe('暂无数据')
  hideTip()
})

// The visit is reported as read after the page has been opened, with the id from the record and
// the user's own.
test('a branch record that is an outside page opens there, without the token', async () => {
  answers({ spaceInfoDetail: { code: 0, data: { id: 's1', externalUrl: 'https://a.cn' } }, saveSpaceInfoRead: { code: 0 } })
  await openReference({ source: 5, id: 's1' })
  expect(openOutside).toHaveBeenCalledWith('https://a.cn', { token: false })
  expect(fetchService.saveSpaceInfoRead).toHaveBeenCalledWith({ loginId: '7', spaceId: 's1' })
})

// Without an album the params hold an undefined `album`, which the comparison treats like a
// missing one.
test('media take their album along, if they have one', () => {
  const [first, second] = ['1', '2'].map(id => ({ id, title: id }))
  openMedia(first, false, [first, second])
  expect(push).toHaveBeenLastCalledWith({ name: 'videoDetail', query: { id: '1', zhuanji: 1 }, params: { isVideo: false, album: [first, second] } })
  openMedia(second, true)
  expect(push).toHaveBeenLastCalledWith({ name: 'videoDetail', query: { id: '2' }, params: { isVideo: true } })
})

// A like of 1 counts as yes, while the collection's true is ignored because its code is 1. The
// refused content from the second step still stands in the third, so the popup plays from the
// list's own item together with the newly given file.
test('a detail needs its content; files, like and collection may fail', async () => {
  answers({ contentDetailNew: { code: 0, data: { newsContent: { id: '1' } } }, newsFiles: {}, contentGetSfdz: { code: 0, data: 1 }, contentGetSfsc: { code: 1, data: true } })
  expect((await askDetail('1')).data).toEqual({ newsContent: { id: '1' }, files: [], upOrDown: true, collected: false })
  answers({ contentDetailNew: { code: 1 } })
  expect(await askDetail('1')).toEqual({ code: 1, data: null })

  // What its list knows of a short video is enough to play it.
  const item = { id: '1', title: '短视频' }
  answers({ newsFiles: { code: 0, data: [{ fileId: 'f' }] } })
  await openVideoPopup(item)
  expect($createVideoPlayerComponent).toHaveBeenCalledWith({ item, content: expect.objectContaining({ newsContent: item, files: [{ fileId: 'f' }] }) })
})
