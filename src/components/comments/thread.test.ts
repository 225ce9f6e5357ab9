/*
 * Runs `useCommentThread` against a small service held in memory, whose comments the tests change
 * through the thread itself. Reading, writing and removing go through `answer`, so one flag makes
 * them all fail. The tests follow what must survive in between: the chosen reply target, the
 * opened replies, and a complete list while pages shift.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { waits } from '@/core/messages'
import { visits } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'
import type { CommentFamily, CommentRow } from './families'
import { bulletinComments } from './families'
import { useCommentThread } from './thread'

vi.mock('@/components/ask/questions', () => ({ confirmBox: async () => true }))
// Silences the tips but keeps the rest of the module real, as one test reads `waits` from it.
vi.mock('@/core/messages', async original => ({ ...await original<object>(), tip: vi.fn() }))

let comments: { commentId: string, commentTotal: number }[]
let refuses: boolean

const answer = async (data: () => unknown): Promise<ApiResponse> =>
  refuses ? { code: 1, message: '', data: null } : { code: 0, message: '', data: data() }

const write = vi.fn((text: string, to?: object) => answer(() => {
  const saved = { commentId: text, commentTotal: 0 }
  // Only a comment of its own enters the list, at the top, which moves all later ones down by one
  // place. A reply just comes back as saved, with its text as id.
  if (!to)
    comments.unshift(saved)
  return saved
}))

/** A service of 25 comments with one reply each. */
const family: CommentFamily = {
  ...bulletinComments('1'),
  // Pages count from 1: page 2 is the slice from 10 up to 20, and page 4 is empty.
  page: pageNo => answer(() => comments.slice(10 * pageNo - 10, 10 * pageNo)),
  replies: ({ commentId }) => answer(() => [{ commentId: `${commentId}-1`, userName: '顾明远', userId: 3 }]),
  remove: id => answer(() => { comments = comments.filter(({ commentId }) => commentId !== id) }),
  write,
}

const ids = (rows: CommentRow[]) => rows.map(({ commentId }) => commentId)

beforeEach(() => {
  comments = Array.from({ length: 25 }, (_, nr) => ({ commentId: `c${nr}`, commentTotal: 1 }))
  refuses = false
  write.mockClear()
})

async function thread() {
  const opened = useCommentThread(() => family)
  await opened.list.more()
  // Looks the row up anew at each call, so the tests see its present state, not one taken before a
  // change.
  return { ...opened, row: (id: string) => opened.list.rows.value.find(({ commentId }) => commentId === id)! }
}

it('puts a reply under the comment that was chosen, whatever happens above it', async () => {
  const { row, open, answer, hint, remove, write: send } = await thread()
  await open(row('c3'))
  answer(row('c3'), row('c3').child![0])
  expect(hint.value).toBe('回复顾明远:')
  await send('neu')
  // Chosen again because sending 'neu' cleared the target. Removing c0 then shifts the rows, and
  // the answer must still reach c3, whose total goes from 1 to 3.
  answer(row('c3'), row('c3').child![0])
  await remove(row('c0'))
  await send('answer')

  expect(write).toHaveBeenLastCalledWith('answer', expect.objectContaining({ row: row('c3'), name: '顾明远', userId: 3 }))
  expect(row('c3').child!.map(({ commentId }) => commentId)).toEqual(['c3-1', 'neu', 'answer'])
  expect([row('c3').commentTotal, row('c4').commentTotal, hint.value]).toEqual([3, 1, ''])

  answer(row('c4'))
  await remove(row('c4'))
  // The comment to be answered is gone, and the target with it, so this text is sent as a new
  // comment.
  await send('new')
  expect(write).toHaveBeenLastCalledWith('new', undefined)
})

it('unfolds each comment that was tapped, and asks once for its replies', async () => {
  const { row, open } = await thread()
  const replies = vi.spyOn(family, 'replies')
  await Promise.all(['c1', 'c2', 'c2'].map(id => open(row(id))))
  expect(['c1', 'c2'].map(id => row(id).child?.length)).toEqual([1, 1])
  expect(replies).toHaveBeenCalledTimes(2)
})

it('lets nobody wait on the next screen, and unfolds what is tapped again after it', async () => {
  const { row, open } = await thread()
  // The first request never settles, so only the change of `visits` can end the wait; the second
  // tap gets the normal reply.
  vi.spyOn(family, 'replies').mockReturnValueOnce(new Promise(() => {}))
  open(row('c1'))
  await vi.waitFor(() => expect(waits.value).toHaveLength(1))
  visits.value++
  await vi.waitFor(() => expect(waits.value).toHaveLength(0))
  await open(row('c1'))
  expect(row('c1').child).toHaveLength(1)
})

it('shows every comment once, though new and removed ones move the pages', async () => {
  const { list, row, remove, write } = await thread()
  await write('mine')
  await list.more()
  await remove(row('mine'))
  await remove(row('c5'))
  // With 'mine' on top, page 2 brought c9 to c18, c9 for the second time. After both removals page
  // 3 would start at c21, so c19 and c20 have slipped into a page already read and must still be
  // found.
  for (let pulls = 0; pulls < 5; pulls++)
    await list.more()
  expect(ids(list.rows.value)).toEqual(ids(comments as CommentRow[]))
  expect(list.ended.value).toBe(true)
})

it('ends behind its first page, even if that is empty', async () => {
  comments = []
  const { list } = await thread()
  expect(list.ended.value).toBe(false)
  await list.more()
  // The first empty page arrives while the next page is still 1, which is no end; the second
  // arrives at 2 and ends the list, leaving 3.
  expect([list.ended.value, list.nextPage()]).toEqual([true, 3])
})

it('loses nothing by a refusal', async () => {
  const { list, row, open, answer, hint, remove, write } = await thread()
  answer(row('c1'))
  refuses = true
  await Promise.all([list.more(), open(row('c2')), remove(row('c3'))])
  expect(await write('again')).toBe(false)
  // The target outlives the refusal. Its hint has no name because these comments carry no author.
  expect([list.rows.value.length, row('c2').child, hint.value]).toEqual([10, undefined, '回复:'])

  refuses = false
  await list.more()
  expect(await write('again')).toBe(true)
  // The refused page is asked for again, giving 20 rows. The text went out as a reply to c1, so it
  // raises that total to 2 and adds no row.
  expect([ids(list.rows.value), row('c1').commentTotal]).toEqual([ids(comments.slice(0, 20) as CommentRow[]), 2])
})
