import type { ProfileVisibility } from '../../../src/users/game-profiles/ProfileVisibility'

export interface GameProfile {
  id: string
  game: string
  codename: string
  displayName: string
  faction: string
  factionColor: string
  visibility: ProfileVisibility
  level: number
  lastPlayedTimestampMs: number
}

export const createGameProfile = (
  personId: string,
  game: string,
  details: Partial<GameProfile> = {},
): GameProfile => ({
  id: `${personId}-in-${game.toLowerCase()}`,
  game,
  codename: personId,
  displayName: '',
  faction: 'UNSET',
  factionColor: '',
  visibility: 'EVERYONE',
  level: 0,
  lastPlayedTimestampMs: 0,
  ...details,
})
