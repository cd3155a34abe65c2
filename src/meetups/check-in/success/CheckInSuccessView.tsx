import { useEffect } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { logError } from '@/core/reporting/logError'
import { useBackgroundLocation } from '@/location/background/BackgroundLocationContext'
import { getEventCommunityRoles } from '@/ui/badges/communityRoles'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useEventRenderer } from '../../actions/EventRendererContext'
import type { MeetupDialogProps } from '../../actions/MeetupDialogProps'
import { useMrlWebStoreCTA } from '../../web-store/useMrlWebStoreCTA'
import styles from './CheckInSuccessView.module.css'

const CheckInSuccessPopup = lazyPart(() => import('./CheckInSuccessPopup'))
const WebCheckInSuccessDialog = lazyPart(() => import('./WebCheckInSuccessDialog'))
const GameMapCheckInSuccessDialog = lazyPart(() => import('./GameMapCheckInSuccessDialog'))

/** The success message after a check-in, which differs in the app, on the discovery site and on the game's map. */
export function CheckInSuccessView({ isOpen, close, onDidDismiss }: MeetupDialogProps) {
  const { removeMeetupCheckInGeofence } = useBackgroundLocation()
  const { event, isWeb, isMrlGameMap, openEventDetails } = useEventRenderer()
  const { hasFeatureFlag } = useFeatureFlags()
  const showWebStoreCTA = useMrlWebStoreCTA(event.game)

  // Otherwise, the phone would remind people to check in when they come back from a walk.
  useEffect(() => {
    removeMeetupCheckInGeofence(event.id).catch((error) =>
      logError('removeMeetupCheckInGeofence', 'useEffect', 'CheckInSuccessView', error),
    )
  }, [removeMeetupCheckInGeofence, event.id])

  const onClose = () => {
    close()
    openEventDetails?.()
  }
  if (isWeb && isMrlGameMap) {
    return <GameMapCheckInSuccessDialog isDialogOpen={isOpen} onClose={onClose} onDidDismiss={onDidDismiss} />
  }
  const dialog = { isOpen, close: onClose, onDidDismiss }
  const rewardFlag = isWeb
    ? FeatureFlag.DISCOVERY_MRL_NON_TRANSACTIONAL_REWARDS
    : FeatureFlag.MRL_NON_TRANSACTIONAL_REWARDS
  const view = {
    eventId: event.id,
    onClose,
    hasPasscode: Boolean(event.passcode),
    showMrlRewardsUI: Boolean(event.isPasscodeRewardEligible) && hasFeatureFlag(rewardFlag),
  }
  if (isWeb) {
    return (
      <UIDialog {...dialog} type="floating-center" contentClassName={styles.card}>
        <WebCheckInSuccessDialog {...view} />
      </UIDialog>
    )
  }
  return (
    <UIDialog
      {...dialog}
      type={isEmbeddedInMrl ? 'drawer' : 'custom'}
      isFullScreen={!isEmbeddedInMrl}
      contentClassName={isEmbeddedInMrl ? styles.sheet : styles.screen}
    >
      <CheckInSuccessPopup
        {...view}
        showWebStoreCTA={showWebStoreCTA}
        showWebStoreCheckInBonusNotice={
          hasFeatureFlag(FeatureFlag.WEBSTORE_CHECK_IN_BONUS) &&
          getEventCommunityRoles(hasFeatureFlag, event.badgeGrants).isMrlCA
        }
      />
    </UIDialog>
  )
}
