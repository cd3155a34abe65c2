import { useEffect, useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicFetch } from '@/core/realtime/useTopicFetch'
import { logError } from '@/core/reporting/logError'
import { ShareStartStore } from './ShareStartStore'
import { UserLocationStore } from './UserLocationStore'

/** Shows at once that somebody shares their location no longer. If this device has shared it, that ends, too. */
export function ShareEndListener({ userId }: { userId: string }) {
  const environment = useRelayEnvironment()
  const topicId = useMyTopicId()
  usePush(topicId, PushJsonAction.LOCATION_SHARE_ENDED, ({ sessionId }) => {
    loadWithRetry(() => import('./noteShareEnd'))
      .then(({ noteShareEnd }) => noteShareEnd(environment, sessionId))
      .catch((error) => logError('noteShareEnd', 'noteShareEnd', 'ShareEndListener', error))
  })

  const checkOwnShares = useTopicFetch(topicId, async () => {
    const hasStarts = Object.keys({ ...ShareStartStore.getStore() }).length > 0
    if (!UserLocationStore.get('shares')?.length && !hasStarts) return
    const { endPastShares } = await loadWithRetry(() => import('./endPastShares'))
    await endPastShares(environment, userId)
  })
  // Some may have ended while the app was closed or in the background.
  const isAppActive = useIsAppActive()
  const checkNow = useEffectEvent(checkOwnShares)
  useEffect(() => {
    if (isAppActive) checkNow()
  }, [isAppActive])
  return null
}
