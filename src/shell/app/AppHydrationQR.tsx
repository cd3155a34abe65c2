import { useEffect } from 'react'
import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { App_hydrate_Query } from '@/__generated__/App_hydrate_Query.graphql'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { prefetch } from '@/core/graphql/prefetch'
import { QueryView } from '@/core/graphql/QueryView'
import { isEmbeddedInGrimh } from '@/core/host/hostBridge'
import { AppErrorView } from '../boot/AppErrorView'
import { App } from './App'
import { CorvantaApp } from './lazyApps'

const AppOfHost = isEmbeddedInGrimh ? CorvantaApp : App

const QUERY = graphql`
  query App_hydrate_Query @raw_response_type {
    ...App_query
    ...CorvantaApp_query
    me {
      ...App_me
      ...CorvantaApp_me
    }
  }
`

export const prefetchAppData = (environment: Environment) =>
  prefetch<App_hydrate_Query>(environment, QUERY, {})

/** The backend has answered without a `me`: whichever query found out, the session is over. */
function SessionEnd() {
  const { logoutGracefully } = useAuthProvider()
  useEffect(() => void logoutGracefully(), [logoutGracefully])
  return null
}

/** Asks once for all that the signed-in app begins with. */
export const AppHydrationQR = () => (
  <QueryView<App_hydrate_Query>
    query={QUERY}
    variables={{}}
    failure={(retry) => <AppErrorView retry={retry} />}
  >
    {(query) => (query.me ? <AppOfHost query={query} me={query.me} /> : <SessionEnd />)}
  </QueryView>
)
