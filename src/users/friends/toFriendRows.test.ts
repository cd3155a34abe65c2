import { expect, it } from 'vitest'
import { toFriendRows } from './toFriendRows'

const createFriend = (displayname: string, username: string, access: object = {}) => ({
  userId: username,
  username,
  displayname,
  avatarUrl: `/${username}`,
  isQuillmar: true,
  hasQuillmarStandaloneAccess: true,
  user: null,
  ...access,
})
const FRIENDS = [
  createFriend('Yumi Ito', 'moss', { isQuillmar: false }),
  createFriend('Greta Novak', 'gn'),
  createFriend('Ivo Petrov', 'greenfinch'),
  createFriend('Mia', 'novakova', { hasQuillmarStandaloneAccess: false }),
]

it.each([
  { search: '', onApp: ['Greta Novak', 'Ivo Petrov'], notOnApp: ['moss', 'novakova'] },
  { search: ' GRE ', onApp: ['Greta Novak', 'Ivo Petrov'], notOnApp: [] },
  { search: 'novak', onApp: ['Greta Novak'], notOnApp: ['novakova'] },
  { search: '@g', onApp: ['Greta Novak', 'Ivo Petrov'], notOnApp: [] },
  { search: 'yumi', onApp: [], notOnApp: [] },
])('a search for "$search" finds friends by the names that are shown', ({ search, ...expected }) => {
  const rows = toFriendRows(FRIENDS, search, ({ displayName, username }) => displayName || username || '')
  const getNames = (part: { name: string }[]) => part.map(({ name }) => name)
  expect({ onApp: getNames(rows.onApp), notOnApp: getNames(rows.notOnApp) }).toEqual(expected)
  expect(rows.notOnApp.some(({ avatarUrl }) => avatarUrl)).toBe(false)
})
