import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { LocationArrowIcon } from '@/ui/icons/LocationArrowIcon'
import { LIVE_LOCATIONS_MAP_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './LocationShareDisclaimerDialog.module.css'

interface Props extends DialogControls {
  onAgree: () => void
}

/** Says what it means to share one's live location, before somebody does so for the first time. */
export default function LocationShareDisclaimerDialog({ onAgree, ...controls }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog {...controls} type="drawer">
      <div className={styles.dialog}>
        <LocationArrowIcon width={28} height={28} className={styles.arrow} />
        <DialogTitle>{t('SHARE_YOUR_LOCATION')}</DialogTitle>
        <UIText color="medium">{t('LOCATION_SHARE_DIALOG_DESCRIPTION')}</UIText>
        <UIImage src={LIVE_LOCATIONS_MAP_IMAGE} alt={t('MAP')} className={styles.picture} />
        <UIButton expand="block" className={styles.button} onClick={onAgree}>
          <UIText variant="h4" weight="bold">
            {t('LETS_GO')}
          </UIText>
        </UIButton>
      </div>
    </UIDialog>
  )
}
