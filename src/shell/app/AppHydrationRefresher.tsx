import { useRelayEnvironment } from 'react-relay'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'

const REFRESH_INTERVAL_MS = 5 * TimeMs.MINUTE

/** Keeps what shows all the time in step with the backend, also where the push gateway has missed something. */
export function AppHydrationRefresher() {
  const environment = useRelayEnvironment()
  const refresh = async () => {
    try {
      const { refreshHydration } = await import('./refreshHydration')
      await refreshHydration(environment)
    } catch {
      // The next one comes anyway.
    }
  }
  return <Poller pollingFn={refresh} intervalTimeMs={REFRESH_INTERVAL_MS} />
}
