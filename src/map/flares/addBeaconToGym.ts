import { commitLocalUpdate, type Environment } from 'relay-runtime'

export interface BeaconData {
  createdAt: string
  expiresAt: string
  userId: string
  beaconCreator: { isMyFriend: boolean; avatarUrl: string }
}

/**
 * Lights a flare in the record store, once however often it is reported. `mapObjectId` is the flare's `dropId`. Data
 * that is not whole changes nothing.
 */
export function addBeaconToGym(
  environment: Environment,
  mapObjectId: string,
  beaconId: string,
  beaconData: BeaconData,
): void {
  try {
    const { createdAt, expiresAt, userId, beaconCreator } = beaconData
    const { isMyFriend, avatarUrl } = beaconCreator
    commitLocalUpdate(environment, (store) => {
      const gym = store.get(mapObjectId)?.getLinkedRecord('mrlGym')
      if (!gym || store.get(beaconId)) return
      const user = store.get(userId) ?? store.create(userId, 'User').setValue(userId, 'id')
      user.setValue(isMyFriend, 'isMyFriend').setValue(avatarUrl, 'avatarUrl')
      const beacon = store
        .create(beaconId, 'MRLBeacon')
        .setValue(beaconId, 'id')
        .setValue(mapObjectId, 'dropId')
        .setValue(createdAt, 'createdAt')
        .setValue(expiresAt, 'expiresAt')
        .setLinkedRecord(user, 'user')
      gym.setLinkedRecords([...(gym.getLinkedRecords('beacons') ?? []), beacon], 'beacons')
    })
  } catch (failure) {
    console.error(failure)
  }
}
