import { fetchQuery, graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { App_hydrate_Query } from '@/__generated__/App_hydrate_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { AppErrorView } from '../boot/AppErrorView'
import { App } from './App'

const QUERY = graphql`
  query App_hydrate_Query {
    ...App_query
    me {
      ...App_me
    }
  }
`

/** Lets the answer be there already when the app is drawn. If it fails, the app asks again. */
export const askAhead = (environment: Environment) =>
  void fetchQuery(environment, QUERY, {}, { networkCacheConfig: { force: false } })
    .toPromise()
    .catch(() => {})

/** Asks once for all that the signed-in app begins with. */
export const AppHydrationQR = () => (
  <QueryView<App_hydrate_Query>
    query={QUERY}
    variables={{}}
    failure={(retry) => <AppErrorView retry={retry} />}
  >
    {(query) => query.me && <App query={query} me={query.me} />}
  </QueryView>
)
