/*
 * Checks which home screen and department a user's type and memberships lead to, and how a
 * question's level is named.
 */
import { expect, it } from 'vitest'
import { levelOf, tutoringRole } from './tutoring'

const asker = { userType: '6', dimId: '6', groupId: 'A' }
const leader = (groupId: string) => ({ userType: '8', dimId: '6', groupId })
const member = { userType: '1', dimId: '1', groupId: 'B' }

// The user's own type stands last and so wins if it has a home. Otherwise the last membership with
// one decides: `member` is skipped, which leaves `asker` in the fourth row.
it.each([
  ['6', [leader('A')], 'tutoringVillage', undefined],
  ['7', undefined, 'tutoringVillageTeacher', undefined],
  ['8', [asker], 'tutoringVillageLeader', 'main'],
  ['1', [leader('A'), asker, member], 'tutoringVillage', undefined],
  ['1', [asker, leader('A')], 'tutoringVillageLeader', 'A'],
  ['1', [leader('A'), leader('B')], 'tutoringVillageLeader', 'B'],
  ['10', [member], undefined, undefined],
  [undefined, undefined, undefined, undefined],
])('type %s with %j', (type, canGroups, home, groupId) => {
  const role = tutoringRole({ type, canGroups, mainGroupId: 'main' })
  expect([role?.home, role?.userGroup?.groupId]).toEqual([home, groupId])
})

// The number 0 is falsy but means the city, so it must be told from an empty level first.
it('a level other than the city is a county', () => {
  expect([undefined, '', '0', 0, '1', 2].map(coachLevle => levelOf({ coachLevle }))).toEqual(['', '', '市级', '市级', '区级', '区级'])
})
