/*
 * Checks the two tables that hide differences between services: the mappers that turn each
 * service's records into common rows and replies, and the links made from a shared item's type
 * code. Both tests compare whole results against literal expectations, so a renamed field or a
 * changed address shows up here.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import type { CommentFamily } from './families'
import { bulletinComments, entryComments, newsComments, spaceComments } from './families'
import { sharedMaterialLink, sharePageLink } from './shareLinks'

it('makes the same rows of the records of each service, listed or just written', () => {
  setActivePinia(createPinia())
  const row = { commentId: 'c', commentContent: '好', commentUser: '林若溪', commentUserId: 7, commentTime: '10:00', ups: 3, isUp: true, commentTotal: 2 }
  const reply = { commentId: 'c', content: '好', userName: '林若溪', userId: 7, replyToUser: '顾明远', commentTime: '10:00', ups: 3, isUp: true }

  // Lacks the text and the author's id, because a listed and a just written comment name these
  // differently; the first two cases add them each way.
  const news = { commentId: 'c', commentUser: '林若溪', commentTime: '10:00', ups: 3, isUp: true }
  const bulletin = { commentId: 'c', content: '好', userName: '林若溪', userId: 7, commentTime: '10:00', ups: 3, isUp: '1' }
  const space = { optContent: '好', userName: '林若溪', userId: 7, createTime: '10:00', supportTotal: 3 }
  const cases: [CommentFamily, record: object, reply: object][] = [
    [newsComments('1'), { ...news, commentContent: '好', commentUserId: 7 }, reply],
    [newsComments('1'), { ...news, content: '好', userId: 7 }, reply],
    [bulletinComments('1'), bulletin, reply],
    [spaceComments('1'), { ...space, id: 'c', selfSupport: true }, reply],
    [spaceComments('1'), { ...space, optLogId: 'c', selfSupport: '1' }, reply],
    [entryComments('1'), { id: 'c', comment: '好', createUserName: '林若溪', createUser: 7, createTime: '10:00', supportTotal: 3, selfSupport: 1 }, reply],
  ]
  for (const [family, record, expected] of cases) {
    // The total is added here for all cases, since `toRow` reads it from the record itself and not
    // through the family's own mapping. `toReply` must leave it out.
    expect(family.toRow({ ...record, commentTotal: 2 })).toEqual(row)
    expect(family.toReply({ ...record, replyToUser: '顾明远' })).toEqual(expected)
  }
  // An almost empty record still gives a usable row: missing texts become empty, missing counts 0,
  // and the string '0' counts as not liked although it is truthy.
  expect(bulletinComments('1').toRow({ isUp: '0' })).toMatchObject({ commentId: '', commentContent: '', ups: 0, isUp: false, commentTotal: 0 })
})

it('links a shared item by what it is', () => {
  const page = (name: string) => `https://share.test/share/${name}.html?newsId=9`
  // The position in this list is the type code, so the order matters. Code 9 is unknown and gives
  // two empty strings.
  const links: [page: string, material: string][] = [
    [page('news'), '/mistbridgeNewsDetail/9?source=0'],
    [page('video'), '/videoDetail?id=9&zhuanji=1&source=1'],
    ['', '9?source=2'],
    ['', '9?source=3'],
    ['', '9?source=4'],
    ['', '/branchMemorabiliaDetail/9/5?source=5'],
    [page('audio'), '/videoDetail?id=9&zhuanji=1&source=6'],
    [page('group'), '/groupInfoDetail?id=9&source=7'],
    ['', '/mistbridgeNewsDetail/9?source=8'],
    ['', ''],
  ]
  expect(links.map((_, type) => [sharePageLink(type, '9'), sharedMaterialLink(type, '9')])).toEqual(links)
})
