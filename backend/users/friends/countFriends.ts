import type { BackendData } from '../../subjects'

export function countFriends({ friends }: BackendData, personId: string) {
  const { friendIds, maxFriends } = friends.byPerson.get(personId)
  return {
    perGameFriendCounts: [
      { game: 'MRL', count: 7 },
      { game: 'GRIMH', count: 1 },
    ],
    crossGameFriendCount: friendIds.length,
    maxFriends,
  }
}
