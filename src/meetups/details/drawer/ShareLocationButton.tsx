import { useTranslation } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import { LocationArrowIcon } from '@/ui/icons/LocationArrowIcon'
import { UIText } from '@/ui/text/UIText'
import { useEventRenderer } from '../../actions/EventRendererContext'
import styles from './ShareLocationButton.module.css'

/** Opens the pane in which the host shares their live location with guests. That needs the phone app. */
export function ShareLocationButton({ isSharing }: { isSharing: boolean }) {
  const { t } = useTranslation()
  const { open } = useEventRenderer()
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  return (
    <button
      type="button"
      className={styles.button}
      onClick={() => (isStandalone ? open('shareLocation') : showGetQuillmarDialog())}
    >
      <UIText variant="h4" weight="bold" textTransform="uppercase">
        {t(isSharing ? 'SHARING_LOCATION' : 'SHARE_LOCATION')}
      </UIText>
      <span className={styles.arrow}>
        <LocationArrowIcon />
        {isSharing && <LocationArrowIcon className={styles.pulse} />}
      </span>
    </button>
  )
}
