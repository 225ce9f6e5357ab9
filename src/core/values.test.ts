import { expect, it } from 'vitest'
import { hasFile, isImage } from './files'
import * as values from './values'

const { getMeetStatus, getMinZero, getRoleType, getSex, isNoData, isNullStr, NotIsNull, parseNumber, percent, resumeEnter, sameId, uniqueById } = values

it.each<[string, unknown, unknown]>([
  ['percent of a third', percent(1, 3), 33],
  ['percent without rounding fault', percent(29, 100), 29],
  ['percent of nothing', percent(1, 0), 0],
  ['percent below zero', percent(-1, 3), -33],
  ['percent of absent values', percent(undefined, undefined), 0],
  ['leading number', parseNumber('12人'), 12],
  ['no number', parseNumber('人'), 0],
  ['below zero', getMinZero(-2), 0],
  ['unchanged', getMinZero('3'), '3'],
  ['CR LF', resumeEnter('a\r\nb'), 'a<br><br>b'],
  ['ids of two kinds', sameId(12, '12'), true],
  ['blanks', isNullStr('  '), true],
  ['a tab is no blank', isNullStr('\t'), false],
  ['empty list', NotIsNull([]), false],
  ['empty record', NotIsNull({}), true],
  ['text is no data', isNoData('x'), true],
  ['empty record is no data', isNoData({}), true],
  ['record', isNoData({ a: undefined }), false],
  ['role', getRoleType(5), 'ZBFSJ'],
  ['label of its own', getMeetStatus(0, { statusLaveb: '延期' }), '延期'],
  ['status as text', getMeetStatus('-1', {}), '续办'],
  ['unknown status', getMeetStatus(9), undefined],
  ['sex', [getSex('Male'), getSex('女'), getSex('x'), getSex()], ['男', '女', 'x', '']],
  ['first of each id', uniqueById([{ id: 1, a: 1 }, { id: 2 }, { id: 1, a: 2 }]), [{ id: 1, a: 1 }, { id: 2 }]],
  ['pictures', ['a.b.JPG', 'a.gif', 'a.png.zip', 'png.txt'].map(isImage), [true, true, false, false]],
  ['file texts', ['', '[]', '[{"id":1}]', '{'].map(hasFile), [false, false, true, false]],
])('%s', (_, value, expected) => {
  expect(value).toEqual(expected)
})
