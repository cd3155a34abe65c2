import { expect, it } from 'vitest'
import { isBan } from './isBan'

it.each([
  ['You can’t join.', 100, true],
  ['You are banned from this group.', 115, true],
  ['Ban: you can’t join.', undefined, true],
  ['This urban group is full.', 115, false],
])('with the message "%s" and the code %s, sees a ban: %s', (message, code, expected) => {
  expect(isBan({ message, extensions: { display: true, code } })).toBe(expected)
})
