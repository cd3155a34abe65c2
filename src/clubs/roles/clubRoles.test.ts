import { expect, it } from 'vitest'
import { getHighestClubRole, outranksInClub } from './clubRoles'

it.each([
  [['Chat Moderator', 'Owner'], 'Owner'],
  [['Chat Moderator', 'Admin'], 'Admin'],
  [['Chat Moderator'], 'Chat Moderator'],
  [['owner'], 'Member'],
  [undefined, 'Member'],
])('the highest of the roles %j is %s', (roles, highest) => {
  expect(getHighestClubRole(roles?.map((name) => ({ name })))).toBe(highest)
})

it.each([
  [{ clubRank: 4 }, { clubRank: 5 }, true],
  [{ clubRank: 5 }, { clubRank: 5 }, false],
  [{ clubRank: 2 }, { clubRank: 0 }, true],
  [{ clubRank: null }, { clubRank: null }, false],
  [{ clubRank: 1000, isSuperAdmin: true }, { clubRank: 1 }, true],
])('whether somebody with %j outranks somebody with %j: %s', (viewer, target, outranks) => {
  expect(outranksInClub(viewer, target)).toBe(outranks)
})
