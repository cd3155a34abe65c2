import { getMeetupMapPath } from '../../../src/core/navigation/routes/mapObjectPaths'
import { NotificationRoutes } from '../../../src/core/navigation/routes/routePatterns'
import { findMeetup } from '../../meetups/findMeetup'
import type { BackendData } from '../../subjects'

/** Where the app shows a meetup: among those of its group, or else on the map. */
export function getMeetupPath(data: BackendData, id: string): string {
  const { clubId, place, game, mapObjectId } = findMeetup(data, id) ?? {}
  if (clubId) return `/clubs/${clubId}/feed?eventId=${id}&showMeetupDetails=true`
  const onMap = getMeetupMapPath({
    game,
    location: place && `[${place.lng}, ${place.lat}]`,
    mapObjectId: mapObjectId ?? data.mapObjects.placed.get(id)?.id,
  })
  return onMap ?? NotificationRoutes.notifications
}
