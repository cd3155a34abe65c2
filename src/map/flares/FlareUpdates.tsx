import { useRelayEnvironment } from 'react-relay'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { addBeaconToGym } from './addBeaconToGym'
import { removeBeaconFromGym } from './removeBeaconFromGym'

/** Shows at once that somebody near by has lit a flare, or that it is out. */
export function FlareUpdates() {
  const environment = useRelayEnvironment()
  usePush(
    useMyTopicId(),
    PushJsonAction.MRL_BEACON_UPDATE,
    ({ updateType, dropId, beaconId, beaconData }) => {
      if (updateType === 'deleted') removeBeaconFromGym(environment, dropId, beaconId)
      else if (beaconData) addBeaconToGym(environment, dropId, beaconId, beaconData)
    },
  )
  return null
}
