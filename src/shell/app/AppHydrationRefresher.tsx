import { useRelayEnvironment } from 'react-relay'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'

const REFRESH_INTERVAL_MS = 5 * TimeMs.MINUTE

/** Refreshes the tab bar and the list of blocked people, in case pushes were lost. */
export function AppHydrationRefresher() {
  const environment = useRelayEnvironment()
  const refresh = async () => {
    try {
      const { refreshHydration } = await import('./refreshHydration')
      await refreshHydration(environment)
    } catch {
      // A failure does not matter, since the next refresh comes soon.
    }
  }
  return <Poller pollingFn={refresh} intervalTimeMs={REFRESH_INTERVAL_MS} />
}
