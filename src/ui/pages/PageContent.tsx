import { type ReactNode, Suspense, useContext } from 'react'
import { UIDelayedSpinner } from '../errors/UIDelayedSpinner'
import { UIErrorBoundary } from '../errors/UIErrorBoundary'
import { PageRetryContext } from './PageRetryContext'

/** What a page shows, or one of its views. It waits and fails in its own place, and is then tried again from there. */
export function PageContent({ children }: { children: ReactNode }) {
  const prepareRetry = useContext(PageRetryContext)
  const retry = (clearError: () => void) => {
    prepareRetry()
    clearError()
  }
  return (
    <UIErrorBoundary onRetry={retry}>
      <Suspense fallback={<UIDelayedSpinner />}>{children}</Suspense>
    </UIErrorBoundary>
  )
}
