import { matchesSearch } from '../../../src/core/text/matchesSearch'
import type { Person } from '../../accounts/people'
import type { BackendData } from '../../subjects'
import { isFriend } from '../friends/isFriend'
import type { GameProfile } from './GameProfile'

/** The game profiles that somebody shows to this viewer. */
export function findShownProfiles(data: BackendData, { id }: Person, viewer: Person | null): GameProfile[] {
  const { gameProfiles } = data.gameProfiles.get(id)
  if (viewer?.id === id) return gameProfiles
  return gameProfiles.filter(
    ({ visibility }) =>
      visibility === 'EVERYONE' ||
      (visibility === 'FRIENDS' && viewer !== null && isFriend(data, id, viewer.id)),
  )
}

/** Somebody as a player of Grimhollow, if they show that to this viewer. */
export const findHunter = (...who: Parameters<typeof findShownProfiles>): GameProfile | undefined =>
  findShownProfiles(...who).find(({ game }) => game === 'GRIMH')

/** Whether one of the names that the viewer knows contains this text. Grimhollow's players have another one there. */
export const matchesName = (data: BackendData, person: Person, viewer: Person, text: string): boolean =>
  matchesSearch(text.trim(), [
    person.displayName,
    person.username,
    findHunter(data, person, viewer)?.displayName,
  ])
