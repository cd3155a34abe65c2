import type { Backend } from '../backend/createBackend'
import { createGameProfile } from '../backend/users/game-profiles/GameProfile'

/** Makes somebody play Grimhollow, where they may have a different name than in the app. */
export function nameHunter({ data }: Backend, id: string, displayName: string): void {
  const mine = data.gameProfiles.get(id)
  mine.gameProfiles = [
    ...mine.gameProfiles.filter(({ game }) => game !== 'GRIMH'),
    createGameProfile(id, 'GRIMH', { displayName }),
  ]
}
