import { beforeEach, expect, it, vi } from 'vitest'
import { readScore } from './readScore'
import { $localStorage } from './storage'

const { user, background } = vi.hoisted(() => ({
  user: { id: 'u1' },
  background: { getcontentRead: vi.fn(), getstudyTime: vi.fn() },
}))
vi.mock('./service', () => ({ background }))
vi.mock('./session', () => ({ getUserInfo: () => user, userId: () => user.id }))

const waiting = () => $localStorage.get<any[]>('readScoreCache')!.map(({ params }) => params.businessId)

vi.useFakeTimers()
const nativeWindow = 'nativeWindowOpenTime'
sessionStorage.setItem(nativeWindow, '1')
readScore.init()
const leftOver = sessionStorage.getItem(nativeWindow)

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  user.id = 'u1'
  background.getcontentRead.mockReset().mockResolvedValue({ code: 0 })
  background.getstudyTime.mockReset().mockResolvedValue({ code: 0 })
})

it('keeps points until the server has counted them, and sends none twice at a time', async () => {
  let answer = (_reply: object) => {}
  background.getcontentRead.mockResolvedValueOnce({}).mockImplementationOnce(() => new Promise(done => answer = done))
  expect(await readScore.score('read', 'a')).toBe(false)
  expect(waiting()).toEqual(['a'])

  await vi.advanceTimersByTimeAsync(9000)
  expect(background.getcontentRead.mock.calls).toEqual(Array(2).fill([{ businessId: 'a', userId: 'u1' }]))
  answer({ code: 1 })
  await vi.advanceTimersByTimeAsync(6000)
  expect(background.getcontentRead).toHaveBeenCalledTimes(3)
  expect(waiting()).toEqual([])
})

it('tells two points of one millisecond apart', async () => {
  background.getcontentRead.mockResolvedValueOnce({ code: 0 }).mockResolvedValueOnce({ code: 1 })
  await Promise.all([readScore.score('read', 'a'), readScore.score('read', 'b')])
  expect(waiting()).toEqual(['b'])
})

it('keeps another user\'s points for that user, and drops those of nobody', async () => {
  background.getcontentRead.mockResolvedValue({})
  await readScore.score('read', 'a')
  readScore.add({ key: 1, status: 1, methodName: 'getcontentRead', params: { businessId: 'b', userId: '' } })
  user.id = 'u2'
  await vi.advanceTimersByTimeAsync(3000)
  expect(background.getcontentRead).toHaveBeenCalledTimes(1)
  expect(waiting()).toEqual(['a'])
})

it('counts 180 seconds, those in the phone\'s own windows too', async () => {
  const full = vi.fn()
  $localStorage.set('newsTime', 178)
  readScore.addTime(1, full)
  expect(full).not.toHaveBeenCalled()
  readScore.addTime(1, full)
  expect(full).toHaveBeenCalledTimes(1)

  // One that was open before a reload is gone.
  expect(leftOver).toBeNull()
  sessionStorage.setItem(nativeWindow, '1')
  await vi.advanceTimersByTimeAsync(180_000)
  expect(background.getstudyTime.mock.calls).toEqual([[{ businessId: 'theThirdPage', userId: 'u1' }]])
  expect($localStorage.get('newsTime')).toBe(0)
})
