import { commitLocalUpdate, type Environment } from 'relay-runtime'
import { putOut } from './gymBeacons'

/** Removes a flare whose time is over from the record store. `mapObjectId` is its `dropId`. */
export const removeBeaconFromGym = (environment: Environment, mapObjectId: string, beaconId: string): void =>
  commitLocalUpdate(environment, (store) => putOut(store, mapObjectId, beaconId))
