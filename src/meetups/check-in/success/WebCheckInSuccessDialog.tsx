import { generatePath, matchPath } from 'react-router'
import { useTranslation } from '@/core/i18n/useTranslation'
import { WEBSITE_ROUTES } from '@/core/navigation/routes/routePatterns'
import { useRouter } from '@/core/navigation/useRouter'
import { UIButton } from '@/ui/buttons/UIButton'
import { UISpacer } from '@/ui/text/UISpacer'
import { useUIBreakpoint } from '@/ui/viewport/UIBreakpointContext'
import { GoToGameButton } from '../rewards/GoToGameButton'
import { Celebration, type RewardProps } from './Celebration'
import styles from './WebCheckInSuccessDialog.module.css'

interface Props extends RewardProps {
  eventId: string
  onClose: () => void
}

/** The success message after a check-in on the discovery site. */
export default function WebCheckInSuccessDialog({ eventId, onClose, hasPasscode, showMrlRewardsUI }: Props) {
  const { t } = useTranslation()
  const { isDesktop } = useUIBreakpoint()
  const { location, navigate } = useRouter()

  const viewPromoCode = () => {
    onClose()
    if (matchPath(WEBSITE_ROUTES.meetupDetails, location.pathname)) return
    navigate(generatePath(WEBSITE_ROUTES.meetupDetails, { meetupId: eventId }))
  }
  const isGameHere = showMrlRewardsUI && !isDesktop
  return (
    <div className={styles.content}>
      <Celebration
        key={String(isDesktop)}
        hasPasscode={hasPasscode}
        showMrlRewardsUI={showMrlRewardsUI}
        titleLook={{ variant: 'heading', weight: 'semiBold', color: 'slate-900' }}
        textLook={{ variant: 'bodyLg', weight: 'medium', color: 'slate-600' }}
        gap={24}
      />
      <UISpacer h={20} />
      {hasPasscode && !showMrlRewardsUI && (
        <UIButton discoverySize="large" expand="block" onClick={viewPromoCode}>
          {t('VIEW_PROMO_CODE')}
        </UIButton>
      )}
      {isGameHere && (
        <>
          <GoToGameButton discoverySize="large" expand="block" onOpenGame={onClose} />
          <UISpacer h={20} />
        </>
      )}
      {showMrlRewardsUI && (
        <UIButton
          discoverySize="large"
          expand="block"
          fill={isGameHere ? 'clear' : 'solid'}
          onClick={onClose}
        >
          {t('DONE')}
        </UIButton>
      )}
    </div>
  )
}
