import { commitLocalUpdate, type Environment } from 'relay-runtime'

/** Removes a flare from its gym in the record store. `mapObjectId` is the flare's `dropId`. */
export const removeBeaconFromGym = (environment: Environment, mapObjectId: string, beaconId: string): void =>
  commitLocalUpdate(environment, (store) => {
    const gym = store.get(mapObjectId)?.getLinkedRecord('mrlGym')
    if (!gym) return
    const beacons = gym.getLinkedRecords('beacons') ?? []
    gym.setLinkedRecords(
      beacons.filter((beacon) => beacon?.getDataID() !== beaconId),
      'beacons',
    )
    store.delete(beaconId)
  })
