import { ByPerson } from '../../ByPerson'

export interface Friends {
  /** Friendships are mutual: setting this list also changes those of the other people. */
  friendIds: readonly string[]
  /** Whom the person has invited to be friends, without an answer yet. */
  invitedFriendIds: string[]
  isIncludeAsFriendSuggestionAllowed: boolean
}

export function createFriends(): ByPerson<Friends> {
  let friendships: (readonly [string, string])[] = []
  const createDefaults = (id: string): Friends => ({
    get friendIds() {
      return friendships.filter((pair) => pair.includes(id)).map(([one, other]) => (one === id ? other : one))
    },
    set friendIds(friendIds) {
      const others = friendships.filter((pair) => !pair.includes(id))
      friendships = [...others, ...friendIds.map((friendId) => [id, friendId] as const)]
    },
    invitedFriendIds: [],
    isIncludeAsFriendSuggestionAllowed: true,
  })
  return new ByPerson(createDefaults, { ada: { friendIds: ['bruno', 'greta', 'ivo'] } })
}
