import type { BackendData } from '../subjects'
import type { Meetup } from './Meetup'

/** Everybody finds the meetup on the map, unless it is private or nowhere. */
export function putOnMap({ mapObjects: { placed } }: BackendData, { id, place, isPrivate }: Meetup): void {
  if (!place || isPrivate) placed.delete(id)
  else placed.set(id, { id: `made-${id}`, mapObjectType: 'EVENT', isHidden: false, place, event: { id } })
}
