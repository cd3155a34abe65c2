import { Suspense } from 'react'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { PublicProviders } from './PublicProviders'
import { PublicRouter } from './PublicRouter'

/** The pages for people without an account. They need neither a session nor the app's providers. */
export default function PublicSiteRoot() {
  return (
    <UIErrorBoundary>
      <Suspense fallback={<UIDelayedSpinner />}>
        <PublicProviders>
          <PublicRouter />
        </PublicProviders>
      </Suspense>
    </UIErrorBoundary>
  )
}
