/*
 * Feeds made-up channel replies through the row rules and compares the order of the ids that come
 * out. Replies pass through `rows` and then `merge`, one page after the other as a paged list
 * would do it, so rules that span pages are covered too. The end of the list and the exclusions
 * for the next request are checked on the same kind of data.
 */
import { expect, test } from 'vitest'
import type { ContentRecord } from './records'
import { channelRows, excludedIds } from './channelRows'

const item = (id: string, isTop = 0): ContentRecord => ({ id, title: id, isTop })
const reply = (data: object | null) => ({ code: 0, message: '', data })
const album = { id: 'a', channelName: '合集', pic: 'p1' }

/**
 * Folds the pages into one list, starting from an empty one; pages count from 1.
 */
const show = (options: Parameters<typeof channelRows>[0], ...pages: (object | null)[]) => {
  const { rows, merge } = channelRows(options)
  return pages.reduce<ReturnType<typeof merge>>((shown, page, nr) => merge(shown, rows(reply(page))!, nr + 1), [])
}
const ids = (...given: Parameters<typeof show>) => show(...given).map(row => row.id).join(' ')

// In the case with a limit of three, the album is dropped, the second r2 is a duplicate, and r4 is
// one too many. Page 2 repeats t and 2, which stay single, and r5 finds the three places taken. In
// the second case `isTop` is the text '1', which counts as pinned like the number. With
// `pinnedFrom` 'top', an `isTop` of 1 on an article moves nothing.
test.each([
  ['pinned, recommended, albums, articles', { pinnedFrom: 'isTop' }, [{ album: [album], page: [item('1'), item('2', 1)], recommend: [item('r')] }], '2 r a 1'],
  ['the pinned of a later page go up', { pinnedFrom: 'isTop' }, [{ page: [item('1')] }, { page: [{ ...item('2'), isTop: '1' }, item('3')] }], '2 1 3'],
  ['pinned in a list of their own', { pinnedFrom: 'top' }, [{ top: [item('t')], page: [item('1', 1)] }], 't 1'],
  ['as the server orders them', {}, [{ page: [item('1'), item('2', 1)], recommend: [item('r')] }], '1 2'],
  ['albums by role', { keepAlbum: ({ id }: ContentRecord) => id !== 'a' }, [{ album: [album, { ...album, id: 'b' }], page: null }], 'b'],
  ['each once, three recommended at most', { pinnedFrom: 'top', recommendLimit: 3 }, [{ album: [album], top: [item('t')], page: [item('1'), item('2')], recommend: ['r1', 'r2', 'r2', 'r3', 'r4'].map(id => item(id)) }, { top: [item('t')], page: [item('2'), item('3')], recommend: [item('r5')] }], 't r1 r2 r3 1 2 3'],
  ['no data', {}, [null], ''],
] as const)('%s', (_, options, pages, shown) => {
  expect(ids(options, ...pages)).toBe(shown)
})

test('an album is a row with its name and cover', () => {
  expect(show({}, { album: [album] })).toMatchObject([{ id: 'a', title: '合集', listPic: 'p1', zhuanji: 1 }])
})

// Row 1 is plain and so stays out of the exclusions.
test('the shown pinned and recommended ones are asked for no more', () => {
  expect(excludedIds(show({ pinnedFrom: 'isTop' }, { page: [item('1'), item('2', 1)], recommend: [item('r')] }))).toEqual(['2', 'r'])
})

// An album alone keeps the channel going, while recommendations alone do not. With a limit set,
// even an empty page is no end.
test('a channel ends without albums and articles, the recommendations never', () => {
  const end = (data: object, options = {}) => channelRows(options).isEnd(reply(data), [])
  expect(end({ album: [album], page: [] })).toBe(false)
  expect(end({ page: [], recommend: [item('r')] })).toBe(true)
  expect(end({ page: [] }, { recommendLimit: 3 })).toBe(false)
})
