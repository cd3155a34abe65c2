import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UIButton } from '@/ui/buttons/UIButton'
import { CopyToClipboard } from '@/ui/menus/CopyToClipboard'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useEventRenderer } from '../../actions/EventRendererContext'
import styles from './RewardBanner.module.css'

/** The promo code that the person has received for checking in. */
export function PasscodeBanner() {
  const { t, i18n } = useTranslation()
  const { event, entryData } = useEventRenderer()
  const { trackClientAction } = useAnalytics()
  const { showFeedbackToast } = useToast()
  const { passcode } = event
  if (!passcode) return null

  const onCodeCopied = (copyEntryPoint: 'passCode' | 'copyText') => {
    void trackClientAction('CopyMeetupReward', {
      copyEntryPoint,
      promoCode: passcode,
      entryPoint: entryData.entryPoint,
      channelId: event.club?.id ?? '',
      eventId: event.id,
    })
    showFeedbackToast(t('CODE_COPIED_TO_CLIPBOARD'), 'none', true)
  }
  const copy = {
    textToCopy: passcode,
    onFailToCopy: () => showFeedbackToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'), 'none', true),
  }
  return (
    <div className={styles.banner}>
      <UIText weight="bold">{t('THANKS_FOR_CHECKING_IN')}</UIText>
      <UIText variant="subtitle2">{t('CHECK_IN_REDEMPTION_CODE_EXPIRATION')}</UIText>
      <div className={styles.code}>
        <CopyToClipboard {...copy} onSuccessfulCopy={() => onCodeCopied('passCode')}>
          {() => (
            <UIButton color="white" size="small" className={styles.passcode}>
              {t('CODE_IS', { passcode })}
            </UIButton>
          )}
        </CopyToClipboard>
        <CopyToClipboard {...copy} onSuccessfulCopy={() => onCodeCopied('copyText')}>
          {({ copyStateStr }) => (
            <UIButton color="dark" fill="clear" size="small">
              {copyStateStr}
            </UIButton>
          )}
        </CopyToClipboard>
      </div>
      <UIButton
        color="dark"
        className={styles.action}
        href={EXTERNAL_LINKS.getRedeemOfferCodesUrl(i18n.language)}
        target="_blank"
        rel="noopener noreferrer"
      >
        {t('HOW_TO_REDEEM')}
      </UIButton>
    </div>
  )
}
