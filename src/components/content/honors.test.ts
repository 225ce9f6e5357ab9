/*
 * Checks how honours are grouped by level and paired on shelves, with an empty place filling up an
 * odd group.
 */
import { expect, test } from 'vitest'
import { levelOf, onShelves } from './honors'

// Level 1 has three honours, among them the text '1', so its second shelf ends in null. 7,
// undefined and 'x' name no known level and share the last group in their given order.
test('each level begins a shelf of its own', () => {
  const honors = [7, 1, 2, 1, undefined, '1', 'x'].map((level, id) => ({ id: String(id), level }))
  expect(onShelves(honors).map(shelf => shelf.map(honor => honor && honor.id + levelOf(honor)))).toEqual([
    ['1国家级', '3国家级'],
    ['5国家级', null],
    ['2省(部)级', null],
    ['0其他', '4其他'],
    ['6其他', null],
  ])
  expect(onShelves([])).toEqual([])
})
