import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Directive } from 'vue'
import { createApp, h, KeepAlive, nextTick, ref, withDirectives } from 'vue'
import { $noMultipleClicks, vMaxNumber, vMinNumber, vPreventReClick, vRemainScroll, vRemainScrollCube, vSaveImage } from './directives'

vi.mock('./saveImage', () => ({ saveImage: vi.fn() }))

function mount(render: () => any) {
  const root = document.body.appendChild(document.createElement('div'))
  createApp({ render }).mount(root)
  return root.firstElementChild as HTMLElement
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test.each<[string, Directive, number, string, string, string]>([
  ['above the largest', vMaxNumber, 10, 'keyup', '25', '10'],
  ['no number', vMaxNumber, 10, 'keyup', 'a', '0'],
  ['on its way to 12', vMinNumber, 5, 'keyup', '1', '1'],
  ['below the smallest', vMinNumber, 5, 'change', '3', '5'],
])('a number %s', (_, limit, bound, event, typed, expected) => {
  const model = ref('')
  const input = mount(() => withDirectives(h('input', { onInput: (e: any) => { model.value = e.target.value } }), [[limit, bound]])) as HTMLInputElement
  input.value = typed
  input.dispatchEvent(new Event('input'))
  input.dispatchEvent(new Event(event))
  expect([input.value, model.value]).toEqual([expected, expected])
})

test('a bound that changes', async () => {
  const most = ref(10)
  const input = mount(() => withDirectives(h('input'), [[vMaxNumber, most.value]])) as HTMLInputElement
  most.value = 20
  await nextTick()
  input.value = '15'
  input.dispatchEvent(new Event('keyup'))
  expect(input.value).toBe('15')
})

test.each([[1000, 1000], [undefined, 3000]])('a throttled click rests: %s', (period, rest) => {
  const run = vi.fn()
  const button = mount(() => withDirectives(h('button', { onClick: run }), [[vPreventReClick, period]]))
  for (const wait of [0, 100, rest - 200]) {
    vi.advanceTimersByTime(wait)
    button.click()
  }
  expect(run).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(200)
  button.click()
  expect(run).toHaveBeenCalledTimes(2)
})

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

test.each([
  ['its own key', vRemainScroll, 'noticeNew', '800'],
  ['the plugin\'s key', vRemainScrollCube, 'kiosk_noticeNew', '{"x":0,"y":-800}'],
])('a list comes back where it was, by %s', async (_, remain, key, stored) => {
  const shown = ref(true)
  const list = { render: () => withDirectives(h('ul'), [[remain, 'noticeNew']]) }
  const first = mount(() => h(KeepAlive, () => h(shown.value ? list : 'p')))
  Object.defineProperty(first, 'scrollLeft', { value: 0, writable: true })
  first.scrollTop = 800
  first.dispatchEvent(new Event('scroll'))
  expect(sessionStorage.getItem(key)).toBe(stored)

  shown.value = false
  await nextTick()
  first.scrollTop = 0
  shown.value = true
  await nextTick()
  expect(first.scrollTop).toBe(800)
  expect(mount(() => h(list)).scrollTop).toBe(800)
})

test('one call for the whole app at a time', () => {
  const run = vi.fn()
  const blocked = vi.fn()
  $noMultipleClicks(run, 7)
  $noMultipleClicks(run, 8, 3000, blocked)
  vi.advanceTimersByTime(3000)
  $noMultipleClicks(run)
  expect([run.mock.calls, blocked.mock.calls]).toEqual([[[7], []], [[]]])
})
