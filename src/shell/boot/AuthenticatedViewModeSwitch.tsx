import { Suspense } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIFadeTransition } from '@/ui/motion/UIFadeTransition'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { LazySignedInApp } from '../app/LazySignedInApp'
import { APP_TIMINGS } from './APP_TIMINGS'
import styles from './AuthenticatedViewModeSwitch.module.css'
import type { AuthenticatedViewMode } from './accountSetup'

const SignedInPerson = lazyPart(() => import('@/accounts/setup/SignedInPerson'))

interface Props {
  isLoggedIn: boolean
  authenticatedViewMode?: AuthenticatedViewMode
  closeAndReset: () => void
}

/** What a signed-in person sees: the app, or first what their account still needs. */
export function AuthenticatedViewModeSwitch({ isLoggedIn, authenticatedViewMode, closeAndReset }: Props) {
  const { t } = useTranslation()
  const isIn = (mode: AuthenticatedViewMode) => isLoggedIn && authenticatedViewMode === mode

  const renderPane = (mode: AuthenticatedViewMode, headline: string) => (
    <UIDialogPane
      isOpen={isIn(mode)}
      close={closeAndReset}
      // It stands there at once, and slides away in the end.
      animated={!isIn(mode)}
      disableDefaultHeader
      disableGlobalDismiss
      enableHardwareBack={false}
      className={styles.pane}
    >
      <UIFadeTransition show={isIn(mode)} durationMs={APP_TIMINGS.appFadeInDelayMS} className={styles.fill}>
        <SignedInPerson headline={headline} />
      </UIFadeTransition>
    </UIDialogPane>
  )

  return (
    <>
      {renderPane('setup', t('ORVENDA_ID_CHOOSE_FIRST'))}
      {renderPane('reset', t('RESET_UPDATE_ORVENDA_ID'))}
      <UIFadeTransition
        type="fade-in"
        show={isIn('app')}
        delayEnterMs={APP_TIMINGS.appFadeInDelayMS}
        durationMs={APP_TIMINGS.appFadeInDurationMS}
        className={styles.app}
      >
        <Suspense fallback={<UIDelayedSpinner />}>
          <LazySignedInApp />
        </Suspense>
      </UIFadeTransition>
    </>
  )
}
