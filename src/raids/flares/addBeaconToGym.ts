import { commitLocalUpdate, type Environment } from 'relay-runtime'
import type { PushData, PushJsonAction } from '@/core/realtime/PushJsonAction'

export type BeaconData = NonNullable<PushData[typeof PushJsonAction.MRL_BEACON_UPDATE]['beaconData']>

/** Adds a flare to its gym in the record store, unless it is there already. `mapObjectId` is the flare's `dropId`. */
export const addBeaconToGym = (
  environment: Environment,
  mapObjectId: string,
  beaconId: string,
  { createdAt, expiresAt, userId, beaconCreator }: BeaconData,
): void =>
  commitLocalUpdate(environment, (store) => {
    const gym = store.get(mapObjectId)?.getLinkedRecord('mrlGym')
    if (!gym || store.get(beaconId)) return
    const user = store.get(userId) ?? store.create(userId, 'User').setValue(userId, 'id')
    user
      .setValue(beaconCreator.isMyFriend, 'isMyFriend')
      .setValue(beaconCreator.avatarUrl ?? null, 'avatarUrl')
    const beacon = store
      .create(beaconId, 'MRLBeacon')
      .setValue(beaconId, 'id')
      .setValue(mapObjectId, 'dropId')
      .setValue(createdAt, 'createdAt')
      .setValue(expiresAt, 'expiresAt')
      .setLinkedRecord(user, 'user')
    gym.setLinkedRecords([...(gym.getLinkedRecords('beacons') ?? []), beacon], 'beacons')
  })
