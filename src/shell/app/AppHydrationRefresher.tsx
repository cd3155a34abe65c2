import { graphql, useRelayEnvironment } from 'react-relay'
import type { AppHydrationRefresher_Query } from '@/__generated__/AppHydrationRefresher_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'

const REFRESH_INTERVAL_MS = 5 * TimeMs.MINUTE

/** Refreshes the tab bar and the list of blocked people, in case pushes were lost. */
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
      // A failure doesn't matter, since the next refresh comes soon.
    ).catch(() => {})
  return <Poller pollingFn={refresh} intervalTimeMs={REFRESH_INTERVAL_MS} />
}
