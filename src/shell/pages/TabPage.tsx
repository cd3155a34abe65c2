import { type ReactNode, Suspense } from 'react'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { ReturnToGameBanner } from '@/ui/pages/ReturnToGameBanner'

/** What all tab pages have around them: the way back to the game, and a second chance for a page that fails. */
export const TabPage = ({ children }: { children: ReactNode }) => (
  <ReturnToGameBanner>
    <UIErrorBoundary onRetry={(drawAnew) => drawAnew()}>
      <Suspense fallback={<UIDelayedSpinner />}>{children}</Suspense>
    </UIErrorBoundary>
  </ReturnToGameBanner>
)
