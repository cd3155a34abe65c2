import { useCallback, useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { UrlActionProvider } from '@/core/navigation/url-actions/UrlActionProvider'
import { PageRetryContext } from '@/ui/pages/PageRetryContext'
import { AppHydrationQR } from './AppHydrationQR'

export { prefetchAppData } from './AppHydrationQR'

/** The app of a signed-in person. While it is mounted, a refused request ends the session. */
export default function SignedInApp() {
  const { listenFor401Responses, stopListeningFor401s, listenForNoToken, stopListeningForNoToken } =
    useAuthProvider()
  useEffect(() => {
    listenFor401Responses()
    listenForNoToken()
    return () => {
      stopListeningFor401s()
      stopListeningForNoToken()
    }
  }, [listenFor401Responses, stopListeningFor401s, listenForNoToken, stopListeningForNoToken])

  const environment = useRelayEnvironment()
  // The response cache may hold the very response that a page could not render.
  const forgetAnswers = useCallback(() => clearResponseCache(environment), [environment])
  return (
    <PageRetryContext value={forgetAnswers}>
      <UrlActionProvider>
        <AppHydrationQR />
      </UrlActionProvider>
    </PageRetryContext>
  )
}
