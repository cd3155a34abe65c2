import { useEffect, useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicFetch } from '@/core/realtime/useTopicFetch'
import { logError } from '@/core/reporting/logError'
import { getUnconfirmedIds } from './UnconfirmedShareStore'
import { UserLocationStore } from './UserLocationStore'

/** Shows at once when somebody stops sharing their location. If this device was sharing it, it stops, too. */
export function ShareEndListener({ userId }: { userId: string }) {
  const environment = useRelayEnvironment()
  const topicId = useMyTopicId()
  usePush(topicId, PushJsonAction.LOCATION_SHARE_ENDED, ({ sessionId }) => {
    loadWithRetry(() => import('./markShareStopped'))
      .then(({ markShareStopped }) => markShareStopped(environment, sessionId))
      .catch((error) => logError('markShareStopped', 'markShareStopped', 'ShareEndListener', error))
  })

  const check = useTopicFetch(topicId, async () => {
    if (!UserLocationStore.get('shares')?.length && !getUnconfirmedIds(userId).length) return
    const { checkShares } = await loadWithRetry(() => import('./checkShares'))
    await checkShares(environment, userId)
  })
  // Some may have ended while the app was closed or in the background.
  const isAppActive = useIsAppActive()
  const checkNow = useEffectEvent(check)
  useEffect(() => {
    if (isAppActive) checkNow()
  }, [isAppActive])
  return null
}
