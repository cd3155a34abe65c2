import { photoOf, pictureUrl } from '../images/images'
import type { Context } from '../subject'
import type { Club } from './Club'

/** The address of a club's picture; empty if it has none. */
export function pictureOfClub({ id, name, photoId }: Club, context: Context): string {
  const path = photoId === undefined ? photoOf(name, id) : photoId
  return path ? pictureUrl(context, path) : ''
}
