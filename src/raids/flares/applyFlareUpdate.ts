import type { Environment } from 'relay-runtime'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'
import type { PushData, PushJsonAction } from '@/core/realtime/PushJsonAction'
import { addBeaconToGym } from './addBeaconToGym'
import { BEACON_FIELDS, putOut } from './gymBeacons'

export function applyFlareUpdate(
  environment: Environment,
  { updateType, dropId, beaconId, beaconData }: PushData[typeof PushJsonAction.MRL_BEACON_UPDATE],
): void {
  if (updateType === 'deleted')
    commitPush(environment, BEACON_FIELDS, (store) => putOut(store, dropId, beaconId))
  else if (beaconData) addBeaconToGym(environment, dropId, beaconId, beaconData)
}
