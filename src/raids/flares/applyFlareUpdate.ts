import type { Environment } from 'relay-runtime'
import type { PushData, PushJsonAction } from '@/core/realtime/PushJsonAction'
import { addBeaconToGym } from './addBeaconToGym'
import { removeBeaconFromGym } from './removeBeaconFromGym'

export function applyFlareUpdate(
  environment: Environment,
  { updateType, dropId, beaconId, beaconData }: PushData[typeof PushJsonAction.MRL_BEACON_UPDATE],
): void {
  if (updateType === 'deleted') removeBeaconFromGym(environment, dropId, beaconId)
  else if (beaconData) addBeaconToGym(environment, dropId, beaconId, beaconData)
}
