import { createCrowd } from '../../accounts/crowd'
import { ByPerson } from '../../ByPerson'

/** There are 60 of them. */
export const getQuirinsFriends = (): string[] => [
  'zora',
  ...createCrowd()
    .slice(32, 91)
    .map(({ id }) => id),
]

export interface Friends {
  /** Friendships are mutual: setting this list also changes those of the other people. */
  friendIds: readonly string[]
  /** People whom the person has invited to be friends, and who have not answered yet. */
  invitedFriendIds: string[]
  /** The same from inside a game, where invitations are the game's own. */
  invitedFromGameIds: string[]
  /** Whether the person uses the app, and not only its games. */
  isOnApp: boolean
  isIncludeAsFriendSuggestionAllowed: boolean
  maxFriends: number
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
    invitedFromGameIds: [],
    isOnApp: true,
    isIncludeAsFriendSuggestionAllowed: true,
    maxFriends: 400,
  })
  return new ByPerson(createDefaults, {
    ada: { friendIds: ['bruno', 'greta', 'ivo', 'sipho-mahlangu', 'yumi-ito'], invitedFriendIds: ['pilar'] },
    lena: { invitedFriendIds: ['ada'] },
    mila: {
      friendIds: [
        'theo',
        ...createCrowd()
          .slice(0, 20)
          .map(({ id }) => id),
      ],
      invitedFriendIds: ['lena', 'abena-owusu'],
    },
    quirin: { friendIds: getQuirinsFriends() },
    viktor: {
      friendIds: createCrowd()
        .slice(20, 32)
        .map(({ id }) => id),
      maxFriends: 12,
    },
    'sipho-mahlangu': { isOnApp: false },
    'yumi-ito': { isOnApp: false },
  })
}
