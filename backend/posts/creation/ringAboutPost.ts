import { getDistanceKm } from '../../../src/core/geo/distance'
import { parseLocationString } from '../../../src/core/geo/locationText'
import { getMapObjectPath } from '../../../src/core/navigation/routes/mapObjectPaths'
import { PostVisibility } from '../../../src/posts/audience/PostVisibility'
import { ringPhones } from '../../notifications/push/ringPhones'
import type { BackendData } from '../../subjects'
import type { PostOnMap } from '../Post'

const NEAR_KM = 10

/** Notifies the author's friends and, of a post for everyone, those who are near. */
export function ringAboutPost(data: BackendData, { id: mapObjectId, place, post }: PostOnMap): void {
  const { authorId, visibility } = post
  if (visibility === PostVisibility.ONLY_ME) return
  const { friendIds } = data.friends.byPerson.get(authorId)
  const location = { latitude: place.lat, longitude: place.lng }
  const quillmarPayload = getMapObjectPath(String(place.lat), String(place.lng), mapObjectId)
  for (const { id } of data.accounts.people) {
    if (id === authorId) continue
    const isNear = getDistanceKm(location, parseLocationString(data.location.get(id) ?? '')) <= NEAR_KM
    if (friendIds.includes(id) || (isNear && visibility === PostVisibility.EVERYONE))
      ringPhones(data, id, { type: 'post_created', senderId: authorId, isNear, quillmarPayload })
  }
}
