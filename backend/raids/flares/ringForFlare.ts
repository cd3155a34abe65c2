import { getMapObjectPath } from '../../../src/core/navigation/routes/mapObjectPaths'
import type { RingType } from '../../notifications/push/RING_SETTINGS'
import { ringPhones } from '../../notifications/push/ringPhones'
import type { BackendData } from '../../subjects'
import { findGym, findListeners } from './findListeners'
import type { Flare } from './flares'

/** Notifies the phones of those whom the owner of a flare wants to be told, each of them once at most. */
export function ringForFlare(data: BackendData, flare: Flare): void {
  const { user, dropId } = flare
  const { outgoingFlareScope } = data.notifications.get(user.id).notificationSettings
  if (outgoingFlareScope === 'none') return
  const { latitude, longitude } = findGym(data, dropId)!.location
  const quillmarPayload = getMapObjectPath(String(latitude), String(longitude), dropId, 'MRL')
  for (const { person, isNear, isFriend } of findListeners(data, flare)) {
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
