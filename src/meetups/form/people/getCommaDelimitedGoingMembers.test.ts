import { expect, it } from 'vitest'
import { getCommaDelimitedGoingMembers } from './getCommaDelimitedGoingMembers'

it('names the current user first, and the others in alphabetical order', () => {
  const members = ['Bob', 'alice', 'Me'].map((name) => ({ id: name, name }))
  expect(getCommaDelimitedGoingMembers(members, 'Me', 'You')).toBe('You, alice, Bob')
  expect(getCommaDelimitedGoingMembers(members, 'somebody', 'You')).toBe('alice, Bob, Me')
})
