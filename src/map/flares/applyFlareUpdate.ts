import type { Environment } from 'relay-runtime'
import { addBeaconToGym, type BeaconData } from './addBeaconToGym'
import { removeBeaconFromGym } from './removeBeaconFromGym'

/** What the push gateway tells of a flare. `dropId` is the map object of its gym. */
export interface FlareUpdate {
  updateType: 'created' | 'deleted'
  dropId: string
  beaconId: string
  /** Of a new one. */
  beaconData: BeaconData
}

/** Shows at once that somebody has lit a flare, or that it is out. */
export function applyFlareUpdate(
  environment: Environment,
  { updateType, dropId, beaconId, beaconData }: FlareUpdate,
): void {
  if (updateType === 'created') addBeaconToGym(environment, dropId, beaconId, beaconData)
  if (updateType === 'deleted') removeBeaconFromGym(environment, dropId, beaconId)
}
