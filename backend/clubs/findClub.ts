import { Refusal } from '../graphql/Refusal'
import { findObject } from '../map/objects/findObjects'
import type { BackendData } from '../subjects'
import type { Club } from './Club'

/** The id of a club on the map is the id of its map object with "-club" at the end. */
export function findClub({ clubs, mapObjects }: BackendData, id: string | null | undefined): Club | null {
  const known = clubs.find((club) => club.id === id)
  if (known || !id?.endsWith('-club')) return known ?? null
  return (findObject(mapObjects, id.slice(0, -'-club'.length))?.club as Club | undefined) ?? null
}

export function getClub(data: BackendData, id: string): Club {
  const club = findClub(data, id)
  if (!club) throw new Refusal('There is no such club')
  return club
}
