import { type ReactNode, useEffect } from 'react'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import type { AuthenticatedViewMode, SetupStepsNeeded } from '@/accounts/setup/accountSetup'
import { isEmbedded } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIFadeTransition } from '@/ui/motion/UIFadeTransition'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { LazySignedInApp } from '../app/LazySignedInApp'
import { APP_TIMINGS } from './APP_TIMINGS'
import { AtLinkedPage } from './AtLinkedPage'
import styles from './AuthenticatedViewModeSwitch.module.css'

const AccountSetupFlowQR = lazyPart(() => import('@/accounts/setup/AccountSetupFlowQR'))
const ResetAccountDataQR = lazyPart(() => import('@/accounts/reset/ResetAccountDataQR'))

interface Props {
  isLoggedIn: boolean
  authenticatedViewMode?: AuthenticatedViewMode
  setupStepsNeeded: SetupStepsNeeded
  closeAndReset: () => void
  finishSetupFlow: () => Promise<void>
  proceedToNextSequenceInApp: () => Promise<void>
}

/**
 * Shows a signed-in person the app, preceded by any steps that their account still needs. From the first step on, a
 * refused request ends the session.
 */
export function AuthenticatedViewModeSwitch({
  isLoggedIn,
  authenticatedViewMode,
  setupStepsNeeded,
  closeAndReset,
  finishSetupFlow,
  proceedToNextSequenceInApp,
}: Props) {
  const { listenFor401Responses, stopListeningFor401s, listenForNoToken, stopListeningForNoToken } =
    useAuthProvider()
  useEffect(() => {
    if (!isLoggedIn) return
    listenFor401Responses()
    listenForNoToken()
    return () => {
      stopListeningFor401s()
      stopListeningForNoToken()
    }
  }, [isLoggedIn, listenFor401Responses, stopListeningFor401s, listenForNoToken, stopListeningForNoToken])

  const isIn = (mode: AuthenticatedViewMode) => isLoggedIn && authenticatedViewMode === mode

  const renderPane = (mode: AuthenticatedViewMode, content: ReactNode) => (
    <UIDialogPane
      isOpen={isIn(mode)}
      close={closeAndReset}
      // The pane appears at once, but slides out when it closes.
      animated={!isIn(mode)}
      disableDefaultHeader
      disableGlobalDismiss
      enableHardwareBack={false}
      className={styles.pane}
    >
      <UIFadeTransition show={isIn(mode)} durationMs={APP_TIMINGS.appFadeInDelayMS} className={styles.fill}>
        {content}
      </UIFadeTransition>
    </UIDialogPane>
  )

  return (
    <>
      {renderPane(
        'setup',
        <AccountSetupFlowQR
          stepsNeeded={setupStepsNeeded}
          disableBack={isEmbedded}
          closeAndReset={closeAndReset}
          finishSetupFlow={finishSetupFlow}
        />,
      )}
      {renderPane('reset', <ResetAccountDataQR proceedToNextSequenceInApp={proceedToNextSequenceInApp} />)}
      <UIFadeTransition
        type="fade-in"
        show={isIn('app')}
        delayEnterMs={APP_TIMINGS.appFadeInDelayMS}
        durationMs={APP_TIMINGS.appFadeInDurationMS}
        className={styles.app}
      >
        <AtLinkedPage>
          <LazySignedInApp />
        </AtLinkedPage>
      </UIFadeTransition>
    </>
  )
}
