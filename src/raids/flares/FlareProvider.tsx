import { throttle } from 'es-toolkit'
import { type PropsWithChildren, useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { logError } from '@/core/reporting/logError'
import type { FlareUpdate } from './applyFlareUpdates'
import { FlareContext, useFlares } from './FlareContext'

/** The pause between changes to the map while many people light flares. */
const PAUSE_MS = 2000

/**
 * Shows at once when somebody nearby lights a flare, or when it goes out. Lets the screens inside tell the map about
 * the person's own flare.
 */
export function FlareProvider({ children }: PropsWithChildren) {
  const environment = useRelayEnvironment()
  const receive = useMemo(() => {
    const waiting: FlareUpdate[] = []
    const applySoon = throttle(() => {
      loadWithRetry(() => import('./applyFlareUpdates'))
        .then(({ applyFlareUpdates }) => applyFlareUpdates(environment, waiting.splice(0)))
        .catch((error) => logError('flareUpdate', 'applyFlareUpdate', 'FlareProvider', error))
    }, PAUSE_MS)
    return (update: FlareUpdate) => {
      waiting.push(update)
      applySoon()
    }
  }, [environment])
  usePush(useMyTopicId(), PushJsonAction.MRL_BEACON_UPDATE, receive)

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
