import { type PropsWithChildren, useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { logError } from '@/core/reporting/logError'
import { FlareContext, useFlares } from './FlareContext'

/**
 * Shows at once when somebody nearby lights a flare, or when it goes out. Lets the screens inside tell the map about
 * the person's own flare.
 */
export function FlareProvider({ children }: PropsWithChildren) {
  const environment = useRelayEnvironment()
  usePush(useMyTopicId(), PushJsonAction.MRL_BEACON_UPDATE, (update) => {
    loadWithRetry(() => import('./applyFlareUpdate'))
      .then(({ applyFlareUpdate }) => applyFlareUpdate(environment, update))
      .catch((error) => logError('flareUpdate', 'applyFlareUpdate', 'FlareProvider', error))
  })

  const { previewCardEvents } = useFlares()
  const flares = useMemo(
    () => ({
      previewCardEvents,
      handleFlareUpdate: (show: boolean) =>
        previewCardEvents.dispatch(show ? 'flareUpdate:showTimer' : 'flareUpdate:hideTimer'),
    }),
    [previewCardEvents],
  )
  return <FlareContext value={flares}>{children}</FlareContext>
}
