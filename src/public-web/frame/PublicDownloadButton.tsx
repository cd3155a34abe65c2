import openOutline from 'ionicons/svg/open-outline.svg?raw'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './PublicDownloadButton.module.css'

interface Props {
  openQRCodeDownloadDialog: () => void
  isDisabled?: boolean
  buttonText: string
}

/** The bar at the bottom of a public page, with what people can do in the app. */
export const PublicDownloadButton = ({ openQRCodeDownloadDialog, isDisabled, buttonText }: Props) => (
  <div className={styles.bar}>
    <UIButton disabled={isDisabled} className={styles.button} onClick={() => openQRCodeDownloadDialog()}>
      {buttonText}
      <UIIcon icon={openOutline} size={16} slot="end" />
    </UIButton>
  </div>
)
