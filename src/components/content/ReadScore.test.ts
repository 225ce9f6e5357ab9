/*
 * Runs the reading timer in a mounted Vue app against a fake score service and fake clock, so
 * minutes pass at once. The fake notes what is reported and counts the seconds handed to it, and
 * the tests read both from one shared object. Mounting starts the clock, and hiding, stopping or
 * unmounting must halt it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, h, KeepAlive, nextTick, ref } from 'vue'
import ReadScore from './ReadScore.vue'

/**
 * Hoisted because the mock factory below runs while the component is being imported, before an
 * ordinary constant would exist.
 */
const server = vi.hoisted(() => ({ sent: [] as string[], counts: true, seconds: 0 }))
vi.mock('@/core/readScore', () => ({
  readScore: {
    score: async (kind: string, id: string) => {
      server.sent.push(`${kind} ${id}`)
      return server.counts
    },
    // Calls back on every 180th second, so a test has to let three full minutes pass to see it.
    addTime(_: number, full: () => void) {
      if (++server.seconds % 180 === 0)
        full()
    },
  },
}))

const shown = ref(true)
const timer = ref<InstanceType<typeof ReadScore>>()

/**
 * KeepAlive keeps the component alive while the paragraph stands in its place, so hiding
 * deactivates it rather than unmounting it.
 */
function open(type: 1 | 2) {
  const app = createApp(() => h(KeepAlive, () => shown.value ? h(ReadScore, { _contentId: 'a', type, ref: timer }) : h('p')))
  app.mount(document.createElement('div'))
  return app
}
/**
 * The async form lets promises settle between timers, which the async `score` needs.
 */
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(1000 * seconds)

// Fills the same object again instead of replacing it, since the mock holds on to that object.
beforeEach(() => {
  vi.useFakeTimers()
  Object.assign(server, { sent: [], counts: true, seconds: 0 })
  shown.value = true
})
afterEach(() => void vi.useRealTimers())

// Both sides are sorted because the order of the reports does not matter here. The second three
// minutes, after unmounting, must add none.
test.each([
  [1, ['read a', 'read a', 'read a', 'read a', 'read a', 'read a', 'readTrue a']],
  [2, ['watchTrue a']],
] as const)('three minutes of type %i', async (type, sent) => {
  const app = open(type)
  await pass(180)
  expect([...server.sent].sort()).toEqual([...sent].sort())
  app.unmount()
  await pass(180)
  expect(server.sent.length).toBe(sent.length)
})

// The 500 hidden seconds do not count: 100 + 10 = 110. After `stopRead`, hiding and showing again
// must not restart the clock, so it stays at 110 until `startRead` brings it to 120. Each
// `nextTick` lets Vue carry out the switch before time moves on.
test('rests while its screen is hidden, and stays stopped when a player stopped it', async () => {
  open(2)
  await pass(100)
  shown.value = false
  await nextTick()
  await pass(500)
  shown.value = true
  await nextTick()
  await pass(10)
  expect(server.seconds).toBe(110)

  timer.value!.stopRead()
  shown.value = false
  await nextTick()
  shown.value = true
  await nextTick()
  await pass(10)
  expect(server.seconds).toBe(110)
  timer.value!.startRead()
  await pass(10)
  expect(server.seconds).toBe(120)
})

// 200 seconds pass but the count ends at 180: once the three minutes are full and the server has
// refused, the clock stops.
test('adds nothing more to what the server does not count', async () => {
  server.counts = false
  open(1)
  await pass(200)
  expect(server.sent).toEqual(['read a', 'readTrue a'])
  expect(server.seconds).toBe(180)
})
