import { useEffect } from 'react'
import { LandingPage } from '@/accounts/landing/LandingPage'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { useVersionInfo } from '@/core/device/VersionInfoContext'
import { isEmbedded } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { isAndroid, isStandalone } from '@/core/platform/platform'
import { useStandaloneSettings } from '@/core/settings/StandaloneSettingsContext'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { BackToGameButton } from '@/embed/frame/BackToGameButton'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { UIFadeTransition } from '@/ui/motion/UIFadeTransition'
import { APP_TIMINGS } from './APP_TIMINGS'
import styles from './AppBootController.module.css'
import { AppErrorView } from './AppErrorView'
import { AuthenticatedViewModeSwitch } from './AuthenticatedViewModeSwitch'
import { getVersionInfo } from './getVersionInfo'
import { StartPicture } from './StartPicture'
import { TakingAWhileView } from './TakingAWhileView'
import { useBoot } from './useBoot'

const DeepLinkHandler = lazyPart(() => import('../deep-links/DeepLinkHandler'))

const EmbeddedViewSwitch = lazyPart(() => import('@/embed/frame/EmbeddedViewSwitch'))

const ImageShareReceiver = lazyPart(() => import('@/chat/media-share/ImageShareReceiver'))

const UnseenSharingEnd = lazyPart(() => import('@/location/UnseenSharingEnd'))

const MASTER_KILL_SWITCH_POLL_MS = TimeMs.HOUR

/** Decides what the person sees: the landing page, the app, or why there is neither. */
export function AppBootController() {
  const { isLoggedIn, handleDeepLinkFromGame } = useAuthProvider()
  const versionInfo = useVersionInfo()
  const standaloneSettings = useStandaloneSettings()
  const boot = useBoot()
  const { isInitializing, isTakingAWhile, isMasterKillSwitchActive } = boot

  // Loads the code during the session check, not after it. If that fails, it loads again when the component renders.
  useEffect(() => {
    if (isEmbedded) EmbeddedViewSwitch.preload().catch(() => {})
  }, [])

  const unseenSharingEnd = isStandalone && (
    <UIErrorBoundarySilent>
      <UnseenSharingEnd isAwaitingNetwork={boot.isAwaitingNetwork} />
    </UIErrorBoundarySilent>
  )
  if (isMasterKillSwitchActive) {
    return (
      <>
        <AppErrorView />
        {unseenSharingEnd}
      </>
    )
  }

  const renderForEmbedded = () => (
    <EmbeddedViewSwitch isLoggedIn={isLoggedIn} isAwaitingNetwork={boot.isAwaitingNetwork}>
      <AuthenticatedViewModeSwitch {...boot} isLoggedIn={isLoggedIn} />
    </EmbeddedViewSwitch>
  )

  const renderForMobileAndWeb = () => {
    const missing = navigator.onLine ? 'outOfReach' : 'offline'
    const { outOfDate, hasRequiredVersionInfo, ...updatedTexts } = getVersionInfo(
      versionInfo,
      standaloneSettings,
    )
    const isKeptOut = outOfDate || !isLoggedIn || Object.values(updatedTexts).some(Boolean)
    const showsLandingPage = hasRequiredVersionInfo && isKeptOut
    return (
      <>
        <UIFadeTransition
          className={styles.landing}
          show={showsLandingPage}
          type={boot.hasLeft ? 'fade-in-out' : 'fade-out'}
          durationMs={
            isLoggedIn ? APP_TIMINGS.landingPageFadeOutDurationMS : APP_TIMINGS.landingPageFadeInDurationMS
          }
        >
          <LandingPage
            appOutOfDate={outOfDate}
            {...updatedTexts}
            reason={boot.isAwaitingNetwork ? missing : boot.isSignedOut ? 'signedOut' : undefined}
            finishAuthAndProceedToApp={boot.finishAuthAndProceedToAppAfterLogin}
          />
        </UIFadeTransition>
        {isKeptOut && unseenSharingEnd}
        <AuthenticatedViewModeSwitch {...boot} isLoggedIn={isLoggedIn && !showsLandingPage} />
      </>
    )
  }

  const renderContent = () => (
    <UIErrorBoundary onRetry={(clearError) => clearError()} footer={isEmbedded && <BackToGameButton />}>
      {isStandalone && <DeepLinkHandler onDeepLink={handleDeepLinkFromGame} openLink={boot.openLink} />}
      {isAndroid && !isInitializing && <ImageShareReceiver />}
      <Poller
        pollingFn={boot.longPollChangesInMasterKillSwitch}
        intervalTimeMs={MASTER_KILL_SWITCH_POLL_MS}
      />
      <UIFadeTransition type="fade-out" show={isTakingAWhile} className={styles.waiting}>
        <TakingAWhileView />
      </UIFadeTransition>
      {!isInitializing && (isEmbedded ? renderForEmbedded() : renderForMobileAndWeb())}
    </UIErrorBoundary>
  )

  return (
    <>
      <StartPicture
        hasWords={isInitializing && !isEmbedded}
        isLeaving={!isInitializing && (isEmbedded || isLoggedIn)}
      />
      {(!isInitializing || isTakingAWhile) && renderContent()}
    </>
  )
}
