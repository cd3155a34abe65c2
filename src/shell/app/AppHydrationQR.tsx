import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { App_hydrate_Query } from '@/__generated__/App_hydrate_Query.graphql'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { prefetch } from '@/core/graphql/prefetch'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { isEmbeddedInGrimh } from '@/core/host/hostBridge'
import { TimeMs } from '@/core/time/TimeMs'
import { AppErrorView } from '../boot/AppErrorView'
import { AppLoading } from '../boot/AppLoading'
import { checkSession } from '../boot/checkSession'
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

/**
 * Shown when the backend has answered without a `me`, whichever query it was. A single answer like that may be a fault,
 * and people would lose what they are doing, so this checks the session itself. If the query then gets the same answer
 * again, the app stays closed for a while.
 */
function SessionCheck({ latestAt }: { latestAt: RefObject<number> }) {
  const environment = useRelayEnvironment()
  const { logoutGracefully } = useAuthProvider()
  const refresh = useRefresh()
  const [isFault, setIsFault] = useState(() => performance.now() - latestAt.current < TimeMs.MINUTE)
  const [tries, setTries] = useState(isFault ? 0 : 1)

  const check = useEffectEvent(async () => {
    latestAt.current = performance.now()
    const isOver = await checkSession(environment).then(
      ({ me }) => !me,
      () => false,
    )
    if (isOver) return logoutGracefully()
    // Otherwise, the query would get the same answer again from the cache.
    clearResponseCache(environment)
    await refresh()
    // If this has brought the person back, this component is gone by now.
    setIsFault(true)
  })
  useEffect(() => {
    if (tries) void check()
  }, [tries])
  return isFault ? <AppErrorView retry={() => setTries(tries + 1)} /> : <AppLoading />
}

/** Loads everything that the signed-in app needs to start, in one query. */
export function AppHydrationQR() {
  const latestCheckAt = useRef(-Infinity)
  return (
    <QueryView<App_hydrate_Query>
      query={QUERY}
      variables={{}}
      loading={<AppLoading />}
      failure={(retry) => <AppErrorView retry={retry} />}
    >
      {(query) =>
        query.me ? <AppOfHost query={query} me={query.me} /> : <SessionCheck latestAt={latestCheckAt} />
      }
    </QueryView>
  )
}
