import closeIcon from 'ionicons/svg/close.svg?raw'
import { AppConfig } from '@/core/config/AppConfig'
import { useTranslation } from '@/core/i18n/useTranslation'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { QRCodeImage } from '@/ui/images/QRCodeImage'
import { UIImage } from '@/ui/images/UIImage'
import { UILink } from '@/ui/links/UILink'
import { UIText } from '@/ui/text/UIText'
import { AppStoreBadge } from './AppStoreBadge'
import { GooglePlayBadge } from './GooglePlayBadge'
import { isPublicDesktop } from './isPublicDesktop'
import styles from './QRCodeDownloadDialog.module.css'

/** A deployment may have only one of them. */
const findStores = () =>
  [
    { address: AppConfig.get('QUILLMAR_APP_IOS_APP_STORE_URL'), Badge: AppStoreBadge },
    { address: AppConfig.get('QUILLMAR_APP_ANDROID_PLAY_STORE_URL'), Badge: GooglePlayBadge },
  ].filter(({ address }) => address)

/** Nobody can scan the phone in their hand. Held sideways, it may be as wide as a desktop's window. */
const isOnPhone = () => !isPublicDesktop || window.matchMedia('(pointer: coarse)').matches

interface Props extends DialogControls {
  appLink: string
}

/** Leads to the phone app: with a QR code for people at a computer, and with links on the phone itself. */
export default function QRCodeDownloadDialog({ appLink, ...controls }: Props) {
  const { t } = useTranslation()
  const stores = findStores()
  const code = (
    <QRCodeImage
      text={appLink}
      alt={t('CODE_THAT_OPENS_THE_APP')}
      errorCorrectionLevel="L"
      // Where a browser extension darkens the page, nobody could scan the code without a light edge of its own.
      margin={2}
      scale={8}
      className={styles.code}
    />
  )
  return (
    <UIDialog {...controls} type="floating-center" contentClassName={styles.card}>
      <UIIconButton
        icon={closeIcon}
        size={20}
        color="dark"
        aria-label={t('CLOSE')}
        className={styles.close}
        onClick={controls.close}
      />
      <DialogCard
        title={
          <>
            <UIImage src={QUILLMAR_LOGO_IMAGE} alt="Quillmar" className={styles.logo} />
            <DialogTitle>{t('GET_THE_QUILLMAR_APP')}</DialogTitle>
          </>
        }
      >
        {isOnPhone() ? (
          <UILink href={appLink} className={styles.link}>
            {code}
            <UIText variant="bodyMd" weight="semiBold" color="primary">
              {t('OPEN_IN_THE_QUILLMAR_APP')}
            </UIText>
          </UILink>
        ) : (
          <>
            <UIText variant="bodyMd" weight="semiBold" color="dark">
              {t('SCAN_THE_QR_CODE_FROM_YOUR_PHONE_TO_DOWNLOAD_QUILLMAR')}
            </UIText>
            {code}
          </>
        )}
        {stores.length > 0 && (
          <>
            <UIText variant="bodyMd" weight="semiBold" color="dark">
              {t('CHECK_OUT_QUILLMAR_ON_THE_APP_STORES')}
            </UIText>
            <div className={styles.stores}>
              {stores.map(({ address, Badge }) => (
                <UILink key={address} href={address}>
                  <Badge />
                </UILink>
              ))}
            </div>
          </>
        )}
      </DialogCard>
    </UIDialog>
  )
}
