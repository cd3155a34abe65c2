import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AppHydrationRefresher_Query } from '@/__generated__/AppHydrationRefresher_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Refreshes the tab bar and the list of blocked people. */
export const refreshHydration = (environment: Environment) =>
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
  )
