import { useRelayEnvironment } from 'react-relay'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicFetch } from '@/core/realtime/useTopicFetch'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'

const REFRESH_INTERVAL_MS = 5 * TimeMs.MINUTE

/**
 * Refreshes the tab bar and the list of blocked people from time to time, when pushes may have been lost, and after a
 * push that changes the notifications.
 */
export function AppHydrationRefresher() {
  const environment = useRelayEnvironment()
  const refresh = async () => {
    const { refreshHydration } = await import('./refreshHydration')
    await refreshHydration(environment)
  }
  const topicId = useMyTopicId()
  const update = useTopicFetch(topicId, refresh)
  usePush(topicId, PushJsonAction.NOTIFICATIONS_UPDATED, update)
  usePush(topicId, PushJsonAction.NOTIFICATIONS_READ, update)
  return <Poller pollingFn={update} intervalTimeMs={REFRESH_INTERVAL_MS} />
}
