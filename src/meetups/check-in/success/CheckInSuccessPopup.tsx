import { useEffect } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { hapticNotification } from '@/core/device/hapticNotification'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { TestIds } from '@/ui/test-ids'
import { UISpacer } from '@/ui/text/UISpacer'
import { CheckInBonusText } from '../../web-store/CheckInBonusText'
import { MeetupWebStoreBanner } from '../../web-store/MeetupWebStoreBanner'
import { GoToGameButton } from '../rewards/GoToGameButton'
import { Celebration, type RewardProps } from './Celebration'
import styles from './CheckInSuccessPopup.module.css'

interface Props extends RewardProps {
  eventId: string
  onClose: () => void
  showWebStoreCTA: boolean
  showWebStoreCheckInBonusNotice: boolean
}

/** The success message after a check-in in the app. */
export default function CheckInSuccessPopup({
  eventId,
  onClose,
  hasPasscode,
  showMrlRewardsUI,
  showWebStoreCTA,
  showWebStoreCheckInBonusNotice,
}: Props) {
  const { t } = useTranslation()
  const { trackClientAction } = useAnalytics()
  useEffect(hapticNotification, [])

  return (
    <div className={styles.popup}>
      <div className={styles.content}>
        <Celebration
          hasPasscode={hasPasscode}
          showMrlRewardsUI={showMrlRewardsUI}
          // By default, a title has a colour of its own. Here, it has the same colour as the texts around it.
          titleLook={{ variant: 'h2', weight: 'bold', color: undefined }}
          textLook={{ weight: 'bold' }}
          gap={16}
        />
        {(showWebStoreCTA || showWebStoreCheckInBonusNotice) && (
          <>
            <UISpacer h={showMrlRewardsUI ? 32 : 54} />
            <div className={styles.store}>
              {showWebStoreCTA ? (
                <MeetupWebStoreBanner
                  themeStyle="dark"
                  showCheckInBonus={showWebStoreCheckInBonusNotice}
                  onClickWebStoreLink={() =>
                    trackClientAction('MeetupWebStoreClick', { eventId, entryPoint: 'CheckInMeetup' })
                  }
                />
              ) : (
                <CheckInBonusText />
              )}
            </div>
          </>
        )}
      </div>
      <div className={styles.buttons}>
        {showMrlRewardsUI && <GoToGameButton color="dark" expand="block" onOpenGame={onClose} />}
        <UIButton
          color={showMrlRewardsUI ? 'white' : 'dark'}
          expand="block"
          dataTestId={TestIds.CheckInDoneBtnId}
          onClick={onClose}
        >
          {t(hasPasscode && !showMrlRewardsUI ? 'VIEW_PROMO_CODE' : 'DONE')}
        </UIButton>
      </div>
    </div>
  )
}
