/*
 * Checks visit records, the event queue and error reports against a replaced `fetch` and a clock
 * that moves only when a test advances it. The reporter's queue, its rest after a failure and the
 * content last measured live in modules and pass from one test to the next. Each test therefore
 * has to leave the queue empty, and the order of the tests matters.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { trackErrors, trackVisits } from './usage'
import { logEvent, tagOf } from './usageEvents'

const { user, upUserBehavior } = vi.hoisted(() => ({ user: { id: 'u1' as string | undefined }, upUserBehavior: vi.fn() }))
vi.mock('./service', () => ({ background: { upUserBehavior } }))
vi.mock('./session', () => ({ getUserInfo: () => user, userId: () => user.id }))
// The reporter starts its interval while it is imported, so the clock must be faked before the
// imports run.
vi.hoisted(() => vi.useFakeTimers())

const server = vi.spyOn(window, 'fetch')
/**
 * A request body holds one field, `message`, which is JSON text itself: this reads the outer layer
 * and `eventsOf` the inner one.
 */
const sent = () => server.mock.calls.map(([, request]) => JSON.parse(String(request!.body)))
const eventsOf = ({ message }: { message: string }) => JSON.parse(message).events as any[]

beforeEach(() => {
  server.mockReset().mockImplementation(async () => new Response())
  upUserBehavior.mockClear()
})

it('reports a visit when the user leaves the content for something else', async () => {
  setActivePinia(createPinia())
  const component = {}
  const router = createRouter({
    history: createMemoryHistory(),
    routes: ['list', 'videoDetail', 'mistbridgeNewsDetail'].map(name => ({ name, path: `/${name}/:id?`, component })),
  })
  trackVisits(router)
  await router.push('/videoDetail/5')
  await router.push('/mistbridgeNewsDetail?id=77')
  // Going from one detail screen to another sends nothing; the new record takes the place of the
  // old one. That is why only 77 is reported below.
  expect(upUserBehavior).not.toHaveBeenCalled()
  await router.push('/list')
  // The record is gone after the first report, so moving on within the list sends no second one.
  await router.push('/list/2')
  expect(upUserBehavior.mock.calls).toEqual([[expect.objectContaining({ uid: 'u1', content_id: '77', browse: true, like: false })]])

  // Without a user id no record opens, and the count of calls stays at one.
  user.id = undefined
  await router.push('/videoDetail/5')
  await router.push('/list')
  expect(upUserBehavior).toHaveBeenCalledTimes(1)
})

it('sends events in tens, one request at a time', async () => {
  for (let id = 0; id < 23; id++)
    logEvent(0, { content_id: id })
  // The first beat packs all 23 events into three requests and sends one of them. The two others
  // follow with the next beats.
  await vi.advanceTimersByTimeAsync(500)
  expect(server).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(2000)
  expect(sent().map(request => eventsOf(request).length)).toEqual([10, 10, 3])
  expect(server.mock.calls[0][0]).toBe('https://usage.test')
})

it('measures the time since the first event of the same content', async () => {
  logEvent(0, { content_id: 'a', publish_time: '2026-01-02 03:04:05' })
  await vi.advanceTimersByTimeAsync(4000)
  logEvent(0, { content_id: 'a' })
  logEvent(0, { content_id: 'b' })
  await vi.advanceTimersByTimeAsync(500)
  // The first event left during the four seconds, the two others together, so the events are
  // flattened across requests.
  const [first, second, other] = sent().flatMap(eventsOf).map(({ segmentation }) => segmentation)
  expect(first.tag.publish_time).toBe(new Date(2026, 0, 2, 3, 4, 5).getTime())
  expect(second.action).toMatchObject({ browse_time: 4000, start_time: first.action.start_time })
  expect(other.action).toMatchObject({ browse_time: 0, end_time: 0 })
})

// The rows cover leading digits, a list, a known label, an unknown one, an empty text and an
// absent value.
it.each([['12abc', 12], [[1, 2], '1,2'], ['音频', '2'], ['别的', ''], ['', ''], [undefined, '']])('maps the tag %j', (value, tag) => {
  expect(tagOf(value)).toBe(tag)
})

it('rests a minute after a failure, and keeps no more than a hundred requests', async () => {
  server.mockImplementation(async () => new Response('', { status: 500 }))
  const store = vi.spyOn(Storage.prototype, 'setItem')
  // Each beat packs 210 events into 21 requests, 105 in all, of which the oldest five are dropped.
  // Storing happens once a beat and once after the failed request, six times in all.
  for (let beat = 0; beat < 5; beat++) {
    // A fault that names an id each time, for one.
    for (let id = 0; id < 210; id++)
      logEvent(0, { content_id: `${beat} ${id}` })
    await vi.advanceTimersByTimeAsync(500)
  }
  expect(server).toHaveBeenCalledTimes(1)
  expect(store.mock.calls.length).toBeLessThan(10)
  expect(JSON.parse(localStorage.getItem('usageQueue')!)).toMatchObject({ events: [], requests: { length: 100 } })
  server.mockImplementation(async () => new Response())
  // The rest lasts 60 seconds, and 100 requests at one per half second take another 50, so two
  // minutes are enough.
  await vi.advanceTimersByTimeAsync(120_000)
  expect(JSON.parse(localStorage.getItem('usageQueue')!).requests).toEqual([])
})

it('reports the same error once a minute', async () => {
  trackErrors({ config: {} } as any)
  // The error comes at seconds 0 to 89. The one at 0 is reported, and the next one to pass is at
  // 60, when a full minute is over.
  for (let second = 0; second < 90; second++) {
    dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason: new Error('坏了') }))
    await vi.advanceTimersByTimeAsync(1000)
  }
  expect(sent().flatMap(eventsOf).map(({ segmentation }) => segmentation.tag.content_title)).toEqual(['坏了', '坏了'])
})
