import sms from 'ionicons/svg/chatbubble-ellipses.svg?raw'
import link from 'ionicons/svg/link.svg?raw'
import whatsApp from 'ionicons/svg/logo-whatsapp.svg?raw'
import telegram from 'ionicons/svg/paper-plane.svg?raw'
import share from 'ionicons/svg/share-social.svg?raw'
import type { ReactNode } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './ExternalShareButtons.module.css'
import { ExternalShareTarget } from './ExternalShareTarget'
import { ShareRowTitle } from './ShareRowTitle'

export interface ExternalShareProps {
  /** Opens the phone's own share sheet. The button is busy until the promise settles. */
  onExternalShare?: () => Promise<void>
  /** Creates a link and opens the other app with it, or copies it. The button is busy until the promise settles. */
  handleShareShortLinkClick: (target: ExternalShareTarget) => Promise<void>
  isNativeShareSupported: boolean
}

const renderIcon = (icon: string) => <UIIcon icon={icon} size={26} />

const APPS: [ExternalShareTarget, name: string, FeatureFlag, picture: ReactNode][] = [
  [ExternalShareTarget.SMS, 'SMS', FeatureFlag.SMS_EXTERNAL_SHARE_BUTTON, renderIcon(sms)],
  [
    ExternalShareTarget.WHATSAPP,
    'WhatsApp',
    FeatureFlag.WHATSAPP_EXTERNAL_SHARE_BUTTON,
    renderIcon(whatsApp),
  ],
  [
    ExternalShareTarget.LINE,
    'LINE',
    FeatureFlag.LINE_EXTERNAL_SHARE_BUTTON,
    <UIText key="LINE" variant="body2" weight="black">
      LINE
    </UIText>,
  ],
  [
    ExternalShareTarget.TELEGRAM,
    'Telegram',
    FeatureFlag.TELEGRAM_EXTERNAL_SHARE_BUTTON,
    renderIcon(telegram),
  ],
]

/** Buttons that share a link outside the app. Those of other apps show only in the phone app, which can open them. */
export function ExternalShareButtons({
  onExternalShare,
  handleShareShortLinkClick,
  isNativeShareSupported,
}: ExternalShareProps) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const apps = isStandalone ? APPS.filter(([, , flag]) => hasFeatureFlag(flag)) : []
  return (
    <>
      <ShareRowTitle>{t('SHARE_WITH_OTHERS')}</ShareRowTitle>
      <div className={styles.row}>
        {isNativeShareSupported && onExternalShare && (
          <UIAsyncButton
            color="light"
            aria-label={t('SHARE')}
            className={styles.tile}
            onClick={() => onExternalShare()}
          >
            {renderIcon(share)}
          </UIAsyncButton>
        )}
        <UIAsyncButton
          aria-label={t('COPY_LINK')}
          className={styles.tile}
          onClick={() => handleShareShortLinkClick(ExternalShareTarget.COPY)}
        >
          {renderIcon(link)}
        </UIAsyncButton>
        {apps.map(([target, name, , picture]) => (
          <UIAsyncButton
            key={target}
            color="success"
            aria-label={name}
            className={styles.tile}
            onClick={() => handleShareShortLinkClick(target)}
          >
            {picture}
          </UIAsyncButton>
        ))}
      </div>
    </>
  )
}
