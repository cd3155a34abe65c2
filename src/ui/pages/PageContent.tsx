import { type ReactNode, Suspense, useContext } from 'react'
import { UIDelayedSpinner } from '../errors/UIDelayedSpinner'
import { UIErrorBoundary } from '../errors/UIErrorBoundary'
import { PageRetryContext } from './PageRetryContext'

/** The content of a page or view. Shows a spinner in its place while it loads, and a retry button if it fails. */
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
