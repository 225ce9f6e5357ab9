/*
 * Checks the texts and field values that the village helpers make from server records, by passing
 * plain records in and comparing what comes back. The helpers for areas, posts, cadres and shares
 * are called directly, while those for a person come from `usePersonView`, whose screen name
 * decides which posts and rows apply.
 */
import { expect, test } from 'vitest'
import { ownArea } from './areas'
import { rate } from './counts'
import { kindOf } from './kinds'
import { usePersonView } from './persons'
import { cadreRole, committeePosts } from './posts'

// Only the listed fields are compared. A nameless level is passed over even with an id: an empty
// `csqName` leaves `csqdGroupId` 9 unused, and the district's 2 wins.
test.each([
  ['the town of a user without a village', { csqName: null, xzjdName: '北岭镇', xzjdGroupId: 12, path: '1.12.' }, { groupId: 12, name: '北岭镇', trail: ['', '', '北岭镇'] }],
  ['an empty name is none', { csqName: '', csqdGroupId: 9, qxName: '澄湖区', qxGroupId: 2 }, { groupId: 2, trail: ['', '澄湖区'] }],
  ['the city', { sname: '雾桥市', sgroupId: 1 }, { groupId: 1, trail: ['雾桥市'] }],
  ['no area at all', {}, { groupId: '', name: '', path: '' }],
])('own area: %s', (_, record, area) => expect(ownArea(record)).toMatchObject(area))

test.each([
  [{ dzbzwText: '书记', lwzwText: '无' }, '书记 '],
  [{ dzbzwText: '书记', lwzwText: '主任' }, '书记 、主任'],
  [{ dzbzwText: '无', lwzwText: '主任' }, '主任'],
  [{ dzbzwText: '', lwzwText: null }, '无'],
])('posts in a list: %o', (posts, text) => expect(committeePosts(posts)).toBe(text))

// The split is that of `== 0`: an empty text equals 0 there, null and undefined do not.
test.each([[0, '队员'], ['0', '队员'], ['', '队员'], [1, '第一书记'], [undefined, '第一书记'], [null, '第一书记']])(
  'cadre %o is %s',
  (isHead, role) => expect(cadreRole(isHead)).toBe(role),
)

// Decimals are cut, not rounded: 0.57 * 100 is 56.99999999999999 in floating point, hence 56.99.
test.each([[0.5, 50], [0.12345, 12.34], [0.57, 56.99], [1, 100], [0, 0], [undefined, '-']])(
  'share %o shows %s',
  (share, text) => expect(rate(share)).toBe(text),
)

const jd = { lwUserJd: { zwText: '监委会主任' } }
test.each([
  ['personInfo', { dzbzwText: '书记', lwUserXr: { lwZwText: '主任' }, ...jd }, '职务：书记、主任'],
  ['personInfo', { dzbzwText: '无', lwUserXr: { lwZwText: '主任' } }, '职务：主任'],
  ['personInfo', { dzbzwText: '无', lwUserXr: null, ...jd }, '职务：监委会主任'],
  ['personInfo', {}, ''],
  ['personInfoByJd', { dzbzwText: '书记', lwUserJd: { zwText: '无' } }, ''],
])('post of a person in %s: %o', (screen, person, line) => expect(usePersonView(screen).post(person)).toBe(line))

test('rows that need a value', () => {
  const rows = (person: object) => usePersonView('personInfo').rows(person).map(([label, value]) => `${label} ${value ?? ''}`)
  // The two amounts are added as numbers although one is a text: 1200 + 300 is 1500, not 1200300.
  expect(rows({ gzbzYjcbc: 1200, gzbzJx: '300', csrq: '1980-04-12' })).toEqual(expect.arrayContaining(['待遇标准 1500元', '出生日期 1980-04', '出身地 ']))
  expect(rows({ gzbzYjcbc: 1200, gzbzJx: 0 }).join()).not.toMatch(/待遇|出生|入党|两代表/)
  const [, isHead] = usePersonView('cadresInfo').rows({ lwUserZc: { sfdysjText: '' } }).pop()!
  expect(isHead).toBe('队员')
})

test('a person found in the tree opens the screen of the chosen kind', () =>
  expect(['villageReserve', 'villageSupervise', 'villageAssistant', undefined].map(list => kindOf(list).detail))
    .toEqual(['personInfo', 'personInfoByJd', 'assistantInfo', 'personInfo']))
