import type { Backend } from '../backend/createBackend'
import { createGameProfile } from '../backend/users/game-profiles/GameProfile'

export const NAME_OUTSIDE = 'Somebody outside the game'

/** Has everybody play Grimhollow under their usual name. Only outside the game they are called something else. */
export function nameHunters({ data }: Backend): void {
  const { people, crowd } = data.accounts
  for (const person of [...people, ...crowd]) {
    const { id, displayName } = person
    const mine = data.gameProfiles.get(id)
    mine.gameProfiles = [
      ...mine.gameProfiles.filter(({ game }) => game !== 'GRIMH'),
      createGameProfile(id, 'GRIMH', { displayName }),
    ]
    person.displayName = NAME_OUTSIDE
  }
}
