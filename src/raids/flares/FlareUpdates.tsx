import { useRelayEnvironment } from 'react-relay'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { logError } from '@/core/reporting/logError'

/** Shows at once that somebody near by has lit a flare, or that it is out. */
export function FlareUpdates() {
  const environment = useRelayEnvironment()
  usePush(useMyTopicId(), PushJsonAction.MRL_BEACON_UPDATE, (update) => {
    loadWithRetry(() => import('./applyFlareUpdate'))
      .then(({ applyFlareUpdate }) => applyFlareUpdate(environment, update))
      .catch((error) => logError('flareUpdate', 'applyFlareUpdate', 'FlareUpdates', error))
  })
  return null
}
