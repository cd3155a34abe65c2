import { ProfileVisibility } from './ProfileVisibility'

/** A player's profile in one game, as lists show it. */
export interface GameProfileItem {
  id: string
  /** The game's code. */
  shortCode: string
  username: string
  factionName: string
  factionColor: string
  visibility: ProfileVisibility
  level: number
  lastPlayedTimestampMs: number
}

/** A player's profile in one game, as the backend sends it. */
interface GameProfile {
  readonly id: string
  readonly game: string
  readonly codename?: string | null
  readonly displayName?: string | null
  readonly faction?: string | null
  readonly factionColor?: string | null
  readonly visibility: string
  readonly level?: number | null
  readonly lastPlayedTimestampMs?: number | null
}

export const toGameProfileItems = (
  profiles: readonly (GameProfile | null | undefined)[],
): GameProfileItem[] =>
  profiles.flatMap((profile) =>
    profile
      ? [
          {
            id: profile.id,
            shortCode: profile.game,
            username: profile.displayName || profile.codename || '',
            factionName: profile.faction ?? '',
            factionColor: profile.factionColor ?? '',
            visibility: profile.visibility as ProfileVisibility,
            level: profile.level ?? 0,
            lastPlayedTimestampMs: profile.lastPlayedTimestampMs ?? 0,
          },
        ]
      : [],
  )

/** The profiles that others may see. Friends see more than strangers. */
export const getVisibleGameProfiles = (
  profiles: readonly (GameProfile | null | undefined)[],
  isFriend: boolean,
): GameProfileItem[] =>
  toGameProfileItems(profiles).filter(
    ({ visibility }) =>
      visibility === ProfileVisibility.EVERYONE || (isFriend && visibility === ProfileVisibility.FRIENDS),
  )
