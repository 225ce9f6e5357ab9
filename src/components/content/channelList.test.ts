import { expect, it, vi } from 'vitest'
import { useChannelList } from './channelList'

const specialList = vi.hoisted(() => vi.fn(async (_: { excludeIds: string[] }) => ({ code: 0, data: { page: [{ id: '1', isTop: 1 }] } })))
vi.mock('@/core/service', () => ({ fetchService: { specialList } }))

it('leaves out what it shows already, but not when it starts again', async () => {
  const { rows, more, renew } = useChannelList({ channelId: '7' }, { pinnedFrom: 'isTop' })
  await more()
  await more()
  await renew()
  expect(specialList.mock.calls.map(([{ excludeIds }]) => excludeIds)).toEqual([[], ['1'], []])
  expect(rows.value).toHaveLength(1)
})
