import type { Location } from '../../../src/core/geo/LatLng'
import { getMapObjectPath } from '../../../src/core/navigation/routes/mapObjectPaths'
import { findRecipients } from '../../location/findRecipients'
import type { RingType } from '../../notifications/push/RING_SETTINGS'
import { ringPhones } from '../../notifications/push/ringPhones'
import type { BackendData } from '../../subjects'
import type { Flare } from './flares'

/** Notifies the phones of the people whom the owner of a flare wants to tell, each of them at most once. */
export function ringForFlare(data: BackendData, { user, dropId }: Flare, place: Location): void {
  const { outgoingFlareScope } = data.notifications.get(user.id).notificationSettings
  if (outgoingFlareScope === 'none') return
  const quillmarPayload = getMapObjectPath(place.latitude, place.longitude, dropId, 'MRL')
  for (const { person, isNear, isFriend } of findRecipients(data, user.id, place)) {
    if (!isFriend && outgoingFlareScope === 'friends') continue
    const reasons: [type: RingType, isTrue: boolean][] = [
      ['beacon_same_lit', data.flares.get(person.id)?.dropId === dropId],
      ['beacon_near_me_lit', isNear],
      ['beacon_friend_lit', isFriend],
    ]
    reasons.some(
      ([type, isTrue]) => isTrue && ringPhones(data, person.id, { type, senderId: user.id, quillmarPayload }),
    )
  }
}
