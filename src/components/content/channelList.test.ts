/*
 * Checks which ids a channel list asks the server to leave out, page by page. The fake server
 * gives one pinned row on each of the first three pages, so the exclusions grow by one id per page
 * and show whether a request was built from the rows before it.
 */
import { expect, it, vi } from 'vitest'
import { createApp } from 'vue'
import { showChange } from '@/components/lists/questions'
import { useChannelList } from './channelList'

const specialList = vi.hoisted(() => vi.fn(async ({ pageNo }: { pageNo: number, excludeIds: string[] }) =>
  ({ code: 0, data: { page: pageNo < 4 ? [{ id: String(pageNo), isTop: 1 }] : [] } })))
vi.mock('@/core/service', () => ({ fetchService: { specialList } }))

// Three pages send [], [1] and [1, 2]. A change asks for the same three again with the same
// exclusions, not with all three ids, or the server would hold back rows that belong there.
// `renew` starts over with none and leaves the one row of page 1.
it('leaves out what stands before a page, also when the list is asked for anew', async () => {
  let list!: ReturnType<typeof useChannelList>
  createApp({
    setup() {
      list = useChannelList({ channelId: '7' }, { pinnedFrom: 'isTop' })
      return () => null
    },
  }).mount(document.createElement('div'))
  for (let page = 1; page <= 3; page++)
    await list.more()
  showChange()
  await vi.waitFor(() => expect(specialList).toHaveBeenCalledTimes(6))
  await list.renew()
  const pages = [[], ['1'], ['1', '2']]
  expect(specialList.mock.calls.map(([{ excludeIds }]) => excludeIds)).toEqual([...pages, ...pages, []])
  expect(list.rows.value).toHaveLength(1)
})
