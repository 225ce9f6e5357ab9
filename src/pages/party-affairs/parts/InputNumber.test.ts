/*
 * Mounts the number field in a small app whose ref plays the owner, and drives it with input,
 * change and click events. The tests read the value that the owner has received and, for typing,
 * also the text in the field.
 */
import { expect, test } from 'vitest'
import { createApp, h, ref } from 'vue'
import InputNumber from './InputNumber.vue'

/** As the notices have it, bound to a field that may already hold a value. */
function open(start?: number) {
  const hours = ref(start)
  const root = document.createElement('div')
  createApp(() => h(InputNumber, {
    step: 0.5,
    minNumber: 0.5,
    maxNumber: 100,
    defaultNumber: 0.5,
    modelValue: hours.value,
    'onUpdate:modelValue': (value?: number) => { hours.value = value },
  })).mount(root)
  const field = root.querySelector('input')!
  const [less, more] = root.querySelectorAll('button')
  const type = (text: string) => {
    field.value = text
    field.dispatchEvent(new Event('input'))
  }
  const leave = () => field.dispatchEvent(new Event('change'))
  // Vue renders in a microtask after the value has changed, so the text is read only after waiting
  // for one.
  return { hours, field, less, more, type, leave, shown: async () => (await Promise.resolve(), field.value) }
}

test('it starts with the value of its owner, which a way to another screen must not reset', () => {
  expect([open(24).hours.value, open().hours.value]).toEqual([24, 0.5])
})

// An unfinished text may stay while typing, though its value already counts: "1." is 1 and turns
// into "1" on leaving. Too high a number is cut at once.
test.each([
  ['1.', '1.', 1, '1'],
  ['1.5', '1.5', 1.5, '1.5'],
  ['0', '0', 0.5, '0.5'],
  ['', '', 0.5, '0.5'],
  ['250', '100', 100, '100'],
  ['abc', '0.5', 0.5, '0.5'],
])('typing "%s" shows "%s", counts as %s and ends as "%s"', async (text, typing, value, left) => {
  const { hours, type, leave, shown } = open(3)
  type(text)
  expect([await shown(), hours.value]).toEqual([typing, value])
  leave()
  expect([await shown(), hours.value]).toEqual([left, value])
})

test('the steps end at the limits', () => {
  const { hours, less, more, type } = open(1)
  less.click()
  less.click()
  expect(hours.value).toBe(0.5)
  type('99.5')
  // The first click reaches 100 from 99.5, and the second must stay there.
  more.click()
  more.click()
  expect(hours.value).toBe(100)
})
