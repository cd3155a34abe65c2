import { countBy } from 'es-toolkit'
import type { BackendData } from '../../subjects'

export function countFriends({ friends, gameProfiles }: BackendData, personId: string) {
  const { friendIds, maxFriends } = friends.byPerson.get(personId)
  const played = friendIds.flatMap((id) => gameProfiles.get(id).gameProfiles)
  return {
    perGameFriendCounts: Object.entries(countBy(played, ({ game }) => game)).map(([game, count]) => ({
      game,
      count,
    })),
    crossGameFriendCount: friendIds.length,
    maxFriends,
  }
}
