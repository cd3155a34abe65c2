import { type ReactNode, Suspense } from 'react'
import { useTranslation } from 'react-i18next'
import { AppPermissionProvider } from '@/core/device/AppPermissionProvider'
import { KeyboardProvider } from '@/core/device/KeyboardProvider'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { QueryLooksContext } from '@/core/graphql/QueryLooksContext'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { AppBootController } from './boot/AppBootController'

const QueryFailure = ({ retry }: { retry: () => void }) => (
  <ErrorPanel
    errorMessage={useTranslation().t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}
    reload={retry}
  />
)

const QUERY_LOOKS = {
  loading: <UIDelayedSpinner />,
  failure: (retry: () => void) => <QueryFailure retry={retry} />,
}

/** What every screen of the main app can ask for, outermost first. */
const AppProviders = ({ children }: { children: ReactNode }) => (
  <GraphQLEnvironmentProvider>
    <QueryLooksContext value={QUERY_LOOKS}>
      <Suspense fallback={<UIDelayedSpinner delayMs={0} />}>
        <KeyboardProvider>
          <AppPermissionProvider>{children}</AppPermissionProvider>
        </KeyboardProvider>
      </Suspense>
    </QueryLooksContext>
  </GraphQLEnvironmentProvider>
)

export default function MainAppRoot() {
  return (
    <AppProviders>
      <AppBootController />
    </AppProviders>
  )
}
