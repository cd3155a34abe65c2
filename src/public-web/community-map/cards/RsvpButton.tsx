import phone from 'ionicons/svg/phone-portrait-outline.svg?raw'
import { AppConfig } from '@/core/config/AppConfig'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIIcon } from '@/ui/text/UIIcon'
import { isPublicDesktop } from '../../get-the-app/isPublicDesktop'
import { useQRCodeDownloadDialog } from '../../get-the-app/useQRCodeDownloadDialog'
import styles from './RsvpButton.module.css'

/** On a phone, the app or its store page is a tap away. */
const PHONE_LINK = {
  href: AppConfig.get('QUILLMAR_APP_APPSFLYER_DEEPLINK_URL'),
  target: '_blank',
  rel: 'noopener noreferrer',
}

/** People can only RSVP in the app. `appLink` leads to the meetup there. */
export function RsvpButton({ appLink }: { appLink: string }) {
  const { t } = useTranslation()
  const { openQRCodeDownloadDialog, qrCodeDownloadDialog } = useQRCodeDownloadDialog(appLink)
  return (
    <>
      <UIButton
        {...(isPublicDesktop ? { onClick: () => openQRCodeDownloadDialog() } : PHONE_LINK)}
        color="dark"
        fill="outline"
        size="small"
        className={styles.button}
      >
        {t('RSVP')}
        <UIIcon icon={phone} size={16} slot="end" />
      </UIButton>
      {qrCodeDownloadDialog}
    </>
  )
}
