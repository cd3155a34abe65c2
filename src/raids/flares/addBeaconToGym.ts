import type { RecordSourceProxy } from 'relay-runtime'
import type { PushData, PushJsonAction } from '@/core/realtime/PushJsonAction'
import { addToGym } from './gymBeacons'

export type BeaconData = NonNullable<PushData[typeof PushJsonAction.MRL_BEACON_UPDATE]['beaconData']>

/** Adds a flare to the record store, unless it is there already. `mapObjectId` is its `dropId`. */
export function addBeaconToGym(
  store: RecordSourceProxy,
  mapObjectId: string,
  beaconId: string,
  { createdAt, expiresAt, userId, beaconCreator }: BeaconData,
): void {
  const isGymKnown = store.get(mapObjectId)?.getLinkedRecord('mrlGym')
  // The person may have lit it themselves on another device, at a gym that this one has not loaded.
  if (!isGymKnown && !store.get(userId)) return
  const user = store.get(userId) ?? store.create(userId, 'User').setValue(userId, 'id')
  // The push may leave out what is already known about them.
  user
    .setValue(beaconCreator.isMyFriend || user.getValue('isMyFriend') === true, 'isMyFriend')
    .setValue(beaconCreator.avatarUrl ?? user.getValue('avatarUrl') ?? null, 'avatarUrl')
  const beacon = (store.get(beaconId) ?? store.create(beaconId, 'MRLBeacon'))
    .setValue(beaconId, 'id')
    .setValue(mapObjectId, 'dropId')
    .setValue(createdAt, 'createdAt')
    .setValue(expiresAt, 'expiresAt')
    .setLinkedRecord(user, 'user')
  user.setLinkedRecord(beacon, 'mrlBeacon')
  addToGym(store, mapObjectId, beacon)
}
