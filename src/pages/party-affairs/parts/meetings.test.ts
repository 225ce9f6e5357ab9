/*
 * Pins down what a meeting allows, depending on its time, type, state and user, and how its types
 * are named. The current time is passed in as an argument, so no clock has to be faked.
 */
import { expect, test } from 'vitest'
import type { Meeting } from './meetings'
import { canCancel, canSignIn, listTypeOf, rightsOf, subTypesFor, typeLine } from './meetings'

const at = (time: string) => new Date(`2026-03-02T${time}`)
const meeting = (values: Partial<Meeting>): Meeting =>
  ({ id: '7', type: 'shyk', theme: '', startTime: '2026-03-02 10:00', status: '0', createUser: '1002', editPower: true, ...values })

test('a meeting is cancelled until an hour before it, and signed in to until two hours after', () => {
  const start = '2026-03-02 10:00'
  // Exactly one hour before the start is already too late to cancel, while signing in lasts
  // through the whole minute of 12:00 and ends at 12:01:00.
  expect(['08:59:59', '09:00:00'].map(time => canCancel(start, at(time)))).toEqual([true, false])
  expect(['00:00:00', '12:00:59', '12:01:00'].map(time => canSignIn(start, at(time)))).toEqual([true, true, false])
})

test.each([
  ['shyk', '123456'],
  ['shyk,ztdr', '13456'],
  ['shyk,mzpy', '1356'],
  ['ztdr,shyk,mzpy', '1356'],
])('%s offers the parts %s', (type, parts) => {
  expect(subTypesFor(type).map(({ value }) => value).join('')).toBe(parts)
})

// The user's id comes as a number or as text, and both must match the creator "1002". Rows without
// a start of their own begin at 10:00, half an hour after the time used below.
test.each<[string, Partial<Meeting>, unknown, string]>([
  ['its creator', {}, 1002, 'edit signIn addPeople'],
  ['somebody else', {}, '1001', ''],
  ['its creator without the right', { editPower: false }, '1002', 'addPeople'],
  ['its creator, after it', { status: '2', startTime: '2026-03-02 07:00' }, '1002', 'edit addMaterials'],
  ['its creator, when it is registered', { status: '3', startTime: '2026-03-01 07:00' }, '1002', 'edit'],
])('rights of %s', (_, values, userId, rights) => {
  // The names are joined in the order of the returned object's keys, so that order is checked too.
  const granted = Object.entries(rightsOf(meeting(values), userId, at('09:30:00'))).filter(([, granted]) => granted)
  expect(granted.map(([name]) => name).join(' ')).toBe(rights)
})

test('several types in one meeting', () => {
  const both = meeting({ type: 'shyk,ztdr', subTypeName: '党小组会' })
  expect(typeLine(both)).toBe('党小组会\u00A0\u00A0主题党日')
  expect(typeLine({ ...both, type: 'ztdr' })).toBe('主题党日')
  // A type that the meeting has is kept; "zzsh" or none gives "shyk".
  expect(['ztdr', 'zzsh', undefined].map(from => listTypeOf(both, from))).toEqual(['ztdr', 'shyk', 'shyk'])
})
