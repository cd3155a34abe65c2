import { getMapObjectPath } from '../../../src/core/navigation/routes/mapObjectPaths'
import { PostVisibility } from '../../../src/posts/audience/PostVisibility'
import { findRecipients } from '../../location/findRecipients'
import { ringPhones } from '../../notifications/push/ringPhones'
import type { BackendData } from '../../subjects'
import type { PostOnMap } from '../Post'

/** Notifies the author's friends and, if the post is for everyone, people nearby. */
export function ringAboutPost(data: BackendData, { id: mapObjectId, place, post }: PostOnMap): void {
  const { authorId, visibility } = post
  if (visibility === PostVisibility.ONLY_ME) return
  const location = { latitude: place.lat, longitude: place.lng }
  const quillmarPayload = getMapObjectPath(place.lat, place.lng, mapObjectId)
  for (const { person, isNear, isFriend } of findRecipients(data, authorId, location)) {
    if (!isFriend && visibility === PostVisibility.FRIENDS) continue
    const ring = { senderId: authorId, quillmarPayload }
    const isTold = isFriend && ringPhones(data, person.id, { type: 'post_created', ...ring })
    if (isNear && !isTold) ringPhones(data, person.id, { type: 'post_created_near_me', ...ring })
  }
}
