import { expect, it } from 'vitest'
import { getHighestClubRole } from './clubRoles'

it.each([
  [['Chat Moderator', 'Owner'], 'Owner'],
  [['Chat Moderator', 'Admin'], 'Admin'],
  [['Chat Moderator'], 'Chat Moderator'],
  [['owner'], 'Member'],
  [undefined, 'Member'],
])('of the roles %j, the highest is %s', (roles, highest) => {
  expect(getHighestClubRole(roles?.map((name) => ({ name })))).toBe(highest)
})
