/*
 * Runs the directives on real elements in small Vue apps. The number limits are driven by typed
 * values and events, and the scroll directives by a scroll, a change of screen and a second app
 * that finds the stored position.
 */
import type { Directive } from 'vue'
import { createApp, h, KeepAlive, nextTick, ref, withDirectives } from 'vue'
import { expect, test } from 'vitest'
import { vMaxNumber, vMinNumber, vRemainScroll, vRemainScrollCube } from './directives'

/**
 * The root is attached to the document and never unmounted; the first rendered element is
 * returned.
 */
function mount(render: () => any) {
  const root = document.body.appendChild(document.createElement('div'))
  createApp({ render }).mount(root)
  return root.firstElementChild as HTMLElement
}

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
  // The first input event brings the typed text into the model. This one sets off the limit, which
  // writes the number back and sends an input event of its own, so field and model must agree.
  input.dispatchEvent(new Event(event))
  expect([input.value, model.value]).toEqual([expected, expected])
})

test('a bound that changes', async () => {
  const most = ref(10)
  const input = mount(() => withDirectives(h('input'), [[vMaxNumber, most.value]])) as HTMLInputElement
  // The listener was added with a bound of 10. It has to ask for the bound at each event, or 15
  // would be cut to 10.
  most.value = 20
  await nextTick()
  input.value = '15'
  input.dispatchEvent(new Event('keyup'))
  expect(input.value).toBe('15')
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
  // Puts the kept element back to the top, so that 800 can only come from the directive when the
  // list is shown again.
  first.scrollTop = 0
  shown.value = true
  await nextTick()
  expect(first.scrollTop).toBe(800)
  // A new app has no kept element, so here the position comes from session storage on mounting.
  expect(mount(() => h(list)).scrollTop).toBe(800)
})
