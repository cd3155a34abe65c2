import { graphql } from 'react-relay'
import type { App_hydrate_Query } from '@/__generated__/App_hydrate_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { AppErrorView } from '../boot/AppErrorView'
import { App } from './App'

/** Asks once for all that the signed-in app begins with. */
export const AppHydrationQR = () => (
  <QueryView<App_hydrate_Query>
    query={graphql`
      query App_hydrate_Query {
        ...App_query
        me {
          ...App_me
        }
      }
    `}
    variables={{}}
    failure={(retry) => <AppErrorView retry={retry} />}
  >
    {(query) => query.me && <App query={query} me={query.me} />}
  </QueryView>
)
