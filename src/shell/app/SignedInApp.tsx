import { useCallback } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { UrlActionProvider } from '@/core/navigation/url-actions/UrlActionProvider'
import { PageRetryContext } from '@/ui/pages/PageRetryContext'
import { AppHydrationQR } from './AppHydrationQR'

export { prefetchAppData } from './AppHydrationQR'

/** The app of a signed-in person. */
export default function SignedInApp() {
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
