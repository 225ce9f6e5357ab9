/*
 * Mounts small elements with the directives on them and sends them events by hand, on a fake
 * clock, so that rests and long presses take no real time. What gets through to the handlers shows
 * which events were swallowed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, h, withDirectives } from 'vue'
import { $noMultipleClicks, vHold, vPreventReClick, vSaveImage } from './directives'

vi.mock('./saveImage', () => ({ saveImage: vi.fn() }))

function mount(render: () => any) {
  const root = document.body.appendChild(document.createElement('div'))
  createApp({ render }).mount(root)
  return root.firstElementChild as HTMLElement
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test.each([[1000, 1000], [undefined, 3000]])('a throttled click rests: %s', (period, rest) => {
  const run = vi.fn()
  const button = mount(() => withDirectives(h('button', { onClick: run }), [[vPreventReClick, period]]))
  // With a rest of 1000 the clicks fall at 0, 100 and 900 ms, and the one after the loop at 1100.
  // The swallowed ones do not prolong the rest, or that last click would be lost as well.
  for (const wait of [0, 100, rest - 200]) {
    vi.advanceTimersByTime(wait)
    button.click()
  }
  expect(run).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(200)
  button.click()
  expect(run).toHaveBeenCalledTimes(2)
})

// The limit is 500 ms. The directive listens on the surrounding div in the capture phase, so after
// a long press the picture's own touchend handler is never reached: a press either saves or taps.
test.each([
  ['short', 400, false, 0],
  ['long', 600, false, 1],
  ['moving', 600, true, 0],
])('a %s press on a picture', (_, ms, moves, saves) => {
  const save = vi.fn()
  const tapped = vi.fn()
  const body = mount(() => withDirectives(h('div', h('img', { src: 'http://x.cn/a.png', onTouchend: tapped })), [[vSaveImage, save]]))
  const picture = body.querySelector('img')!
  picture.dispatchEvent(new Event('touchstart', { bubbles: true }))
  if (moves)
    picture.dispatchEvent(new Event('touchmove', { bubbles: true }))
  vi.advanceTimersByTime(ms)
  picture.dispatchEvent(new Event('touchend', { bubbles: true, cancelable: true }))
  expect(save.mock.calls).toEqual(saves ? [['http://x.cn/a.png']] : [])
  expect(tapped).toHaveBeenCalledTimes(1 - saves)
})

test('a long press in place of a tap, and a tap without a wish for one', () => {
  const [held, tapped] = [vi.fn(), vi.fn()]
  const press = (wish: (() => void) | undefined) => {
    const row = mount(() => withDirectives(h('li', { onClick: tapped }), [[vHold, wish]]))
    row.dispatchEvent(new Event('mousedown'))
    vi.advanceTimersByTime(600)
    row.dispatchEvent(new Event('mouseup'))
    // A browser sends a click after mouseup, and that has to be swallowed too: the hold stays
    // marked until the next press begins. Without a wish no timer starts, and the click passes.
    row.click()
  }
  press(held)
  expect([held.mock.calls.length, tapped.mock.calls.length]).toEqual([1, 0])
  press(undefined)
  expect([held.mock.calls.length, tapped.mock.calls.length]).toEqual([1, 1])
})

// The gate is a variable of the module, not of a caller. The last call shuts it again and its
// timer ends with the fake clock, so a test placed behind this one would find it shut.
test('one call for the whole app at a time', () => {
  const run = vi.fn()
  const blocked = vi.fn()
  $noMultipleClicks(run, 7)
  $noMultipleClicks(run, 8, 3000, blocked)
  vi.advanceTimersByTime(3000)
  $noMultipleClicks(run)
  // The last call has no argument, so `run` is called with none at all rather than with undefined.
  expect([run.mock.calls, blocked.mock.calls]).toEqual([[[7], []], [[]]])
})
