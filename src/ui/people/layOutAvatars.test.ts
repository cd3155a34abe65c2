import { expect, it } from 'vitest'
import { layOutAvatars } from './layOutAvatars'

const room = {
  width: 200,
  avatarSize: 24,
  spaceBetween: 8,
  numberOfRows: 1,
  known: 20,
  hasEndAdornment: false,
}

it.each([
  ['all who fit', { total: 6 }, { shown: 6, hidden: 0 }],
  ['a counter in the last place', { total: 7 }, { shown: 5, hidden: 2 }],
  ['many more', { total: 105 }, { shown: 5, hidden: 100 }],
  ['two rows', { total: 20, numberOfRows: 2 }, { shown: 11, hidden: 9 }],
  ['a place kept for the end', { total: 6, hasEndAdornment: true }, { shown: 4, hidden: 2 }],
  ['one px too few', { total: 6, width: 183 }, { shown: 4, hidden: 2 }],
  ['no room', { total: 6, width: 23 }, { shown: 0, hidden: 0 }],
  ['room for the end alone', { total: 6, width: 24, hasEndAdornment: true }, { shown: 0, hidden: 6 }],
  ['more people than are known', { total: 9, known: 3 }, { shown: 3, hidden: 6 }],
  ['an old total', { total: 2, known: 3 }, { shown: 3, hidden: 0 }],
])('%s', (_, change, expected) => {
  expect(layOutAvatars({ ...room, ...change })).toEqual(expected)
})
