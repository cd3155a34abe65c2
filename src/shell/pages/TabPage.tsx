import { type ReactNode, Suspense } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { ReturnToGameBanner } from '@/ui/pages/ReturnToGameBanner'

/** What all tab pages have around them: the way back to the game, and a second chance for a page that fails. */
export function TabPage({ children }: { children: ReactNode }) {
  const environment = useRelayEnvironment()
  const retry = (drawAnew: () => void) => {
    // It may hold the very answer that the page could not draw.
    clearResponseCache(environment)
    drawAnew()
  }
  return (
    <ReturnToGameBanner>
      <UIErrorBoundary onRetry={retry}>
        <Suspense fallback={<UIDelayedSpinner />}>{children}</Suspense>
      </UIErrorBoundary>
    </ReturnToGameBanner>
  )
}
