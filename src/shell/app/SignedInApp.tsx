import { useEffect } from 'react'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { UrlActionProvider } from '@/core/navigation/url-actions/UrlActionProvider'
import { AppHydrationQR } from './AppHydrationQR'

export { prefetchAppData } from './AppHydrationQR'
export { loadFirstPage } from './lazyApps'

/** The app of a signed-in person. While it shows, a refused request ends the session. */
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
  return (
    <UrlActionProvider>
      <AppHydrationQR />
    </UrlActionProvider>
  )
}
