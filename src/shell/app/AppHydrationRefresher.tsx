import { graphql, useRelayEnvironment } from 'react-relay'
import type { AppHydrationRefresher_Query } from '@/__generated__/AppHydrationRefresher_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'

const REFRESH_INTERVAL_MS = 5 * TimeMs.MINUTE

/** Keeps what shows all the time in step with the backend, also where the push gateway has missed something. */
export function AppHydrationRefresher() {
  const environment = useRelayEnvironment()
  const refresh = () =>
    fetchData<AppHydrationRefresher_Query>(
      environment,
      graphql`
        query AppHydrationRefresher_Query {
          ...CoreNavigationFloatingTabBar_query
          me {
            ...BlockedUserProvider_me
            ...CoreNavigationFloatingTabBar_me
          }
        }
      `,
      {},
      // The next one comes anyway.
    ).catch(() => {})
  return <Poller pollingFn={refresh} intervalTimeMs={REFRESH_INTERVAL_MS} />
}
