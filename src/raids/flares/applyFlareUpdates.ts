import type { Environment } from 'relay-runtime'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'
import type { PushData, PushJsonAction } from '@/core/realtime/PushJsonAction'
import { addBeaconToGym } from './addBeaconToGym'
import { BEACON_FIELDS, putOut } from './gymBeacons'

export type FlareUpdate = PushData[typeof PushJsonAction.MRL_BEACON_UPDATE]

/** Applies them together, because a full map takes long to read its objects again after each change. */
export const applyFlareUpdates = (environment: Environment, updates: readonly FlareUpdate[]): void =>
  commitPush(environment, BEACON_FIELDS, (store) => {
    for (const { updateType, dropId, beaconId, beaconData } of updates) {
      if (updateType === 'deleted') putOut(store, dropId, beaconId)
      else if (beaconData) addBeaconToGym(store, dropId, beaconId, beaconData)
    }
  })
