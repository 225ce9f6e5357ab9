/*
 * Runs small value helpers and the picture test through one table of name, result and expected
 * value. The results are computed while the table is built, so a helper that throws stops the
 * whole file.
 */
import { expect, it } from 'vitest'
import { isImage } from './files'
import { getMinZero, getSex, isNullStr, NotIsNull, percent, sameId, uniqueById } from './values'

// 29 of 100 stands for a rounding trap: 29 / 100 * 100 gives 28.999…, which would be cut to 28.
it.each<[string, unknown, unknown]>([
  ['percent of a third', percent(1, 3), 33],
  ['percent without rounding fault', percent(29, 100), 29],
  ['percent of nothing', percent(1, 0), 0],
  ['percent below zero', percent(-1, 3), -33],
  ['percent of absent values', percent(undefined, undefined), 0],
  ['below zero', getMinZero(-2), 0],
  ['unchanged', getMinZero('3'), '3'],
  ['ids of two kinds', sameId(12, '12'), true],
  ['blanks', isNullStr('  '), true],
  ['a tab is no blank', isNullStr('\t'), false],
  ['empty list', NotIsNull([]), false],
  ['empty record', NotIsNull({}), true],
  ['sex', [getSex('Male'), getSex('女'), getSex('x'), getSex()], ['男', '女', 'x', '']],
  ['first of each id', uniqueById([{ id: 1, a: 1 }, { id: 2 }, { id: 1, a: 2 }]), [{ id: 1, a: 1 }, { id: 2 }]],
  ['pictures', ['a.b.JPG', 'a.gif', 'a.png.zip', 'png.txt'].map(isImage), [true, true, false, false]],
])('%s', (_, value, expected) => {
  expect(value).toEqual(expected)
})
