import { expect, it } from 'vitest'
import { orderMembers } from './orderMembers'

const person = (id: string, blocks = {}) => ({ id, isBlocked: false, amIBlocked: false, ...blocks })
const owner = person('owner', { isBlocked: true })
const me = person('me')
const others = [
  person('ben'),
  me,
  person('blocked', { isBlocked: true }),
  person('blocking', { amIBlocked: true }),
  owner,
  person('dan'),
]

it.each([
  ['the owner and the viewer come first, and blocked people are left out', owner, me, 'owner me ben dan'],
  ['an owner who is the viewer is listed once', me, me, 'me ben dan'],
  ['a viewer who is not a member is not moved to the top', owner, null, 'owner ben me dan'],
  [
    'without the filter, blocked people are listed, too',
    null,
    me,
    'me ben blocked blocking owner dan',
    false,
  ],
])('%s', (_, creator, viewer, order, filterOutBlockedUsers = true) => {
  expect(
    orderMembers(creator, viewer, others, filterOutBlockedUsers)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(order)
})
