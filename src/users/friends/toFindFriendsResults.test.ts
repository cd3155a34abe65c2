import { expect, it } from 'vitest'
import { toFindFriendsResults } from './toFindFriendsResults'

const createUser = (id: string, displayName: string, { username = id, isMyFriend = false } = {}) => ({
  id,
  username,
  displayName,
  avatarUrl: '',
  badges: [],
  isMyFriend,
  hasPendingFriendInviteFromMe: false,
})
const USERS = [
  createUser('finch-fan', 'Birder'),
  createUser('me', 'finch'),
  createUser('friend', 'finch', { isMyFriend: true }),
  createUser('nobody', 'finch', { username: 'nobody||unclaimed' }),
  createUser('finch', 'Ida'),
  createUser('zoe', 'finch'),
  // Moderation has removed her username.
  { ...createUser('lee', 'Finchley'), username: null },
]

it.each([
  { searchStr: 'finch', ids: ['zoe', 'finch-fan', 'finch', 'lee'] },
  { searchStr: '@finch', ids: ['finch', 'finch-fan', 'zoe', 'lee'] },
  { searchStr: 'fin', ids: ['finch-fan', 'finch', 'zoe', 'lee'] },
])('a search for "$searchStr" lists strangers, with exact matches first', ({ searchStr, ids }) => {
  const getName = ({ displayName }: { displayName?: string | null }) => displayName ?? ''
  const results = toFindFriendsResults(USERS, { hiddenIds: ['me', 'friend'], searchStr, getName })
  expect(results.map(({ id }) => id)).toEqual(ids)
  expect(results.find(({ id }) => id === 'lee')?.details).toBeNull()
})
