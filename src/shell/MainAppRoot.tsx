import { Suspense } from 'react'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { QueryFallbackContext } from '@/core/graphql/QueryFallbackContext'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HardwareBackHandler } from '@/core/navigation/back/HardwareBackHandler'
import { BackToGameButton } from '@/embed/frame/BackToGameButton'
import { GameDocumentLayout } from '@/embed/frame/GameDocumentLayout'
import { HostActionListeners } from '@/embed/frame/HostActionListeners'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { AppBootController } from './boot/AppBootController'
import { InnerAppProviders } from './providers/InnerAppProviders'
import { OuterAppProviders } from './providers/OuterAppProviders'

const QueryFailure = ({ retry }: { retry: () => void }) => (
  <ErrorPanel
    errorMessage={useTranslation().t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}
    reload={retry}
  />
)

const QUERY_FALLBACKS = {
  loading: <UIDelayedSpinner />,
  failure: (retry: () => void) => <QueryFailure retry={retry} />,
}

export default function MainAppRoot() {
  return (
    <UIErrorBoundary onRetry={(clearError) => clearError()} footer={isEmbedded && <BackToGameButton />}>
      <GraphQLEnvironmentProvider>
        <QueryFallbackContext value={QUERY_FALLBACKS}>
          <Suspense fallback={<UIDelayedSpinner delayMs={0} />}>
            <OuterAppProviders>
              <InnerAppProviders>
                <HostActionListeners />
                <HardwareBackHandler />
                <GameDocumentLayout>
                  <AppBootController />
                </GameDocumentLayout>
              </InnerAppProviders>
            </OuterAppProviders>
          </Suspense>
        </QueryFallbackContext>
      </GraphQLEnvironmentProvider>
    </UIErrorBoundary>
  )
}
