import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmCard } from '@/ui/actions/ConfirmCard'
import styles from '@/ui/actions/locationRequest.module.css'
import { MAP_AND_PIN_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'

interface Props {
  onAccept: () => Promise<void>
  onDecline: () => void
}

/** Says what the position is good for, before the system asks for it. */
export default function LocationPermissionPromptView({ onAccept, onDecline }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.request}>
      <ConfirmCard
        picture={<UIImage src={MAP_AND_PIN_IMAGE} className={styles.picture} />}
        title={t('ENABLE_LOCATION')}
        description={t('LOCATION_PERMISSION_PROMPT_DESCRIPTION')}
        confirmBtnText={t('ENABLE_LOCATION')}
        onConfirm={onAccept}
        onCancel={onDecline}
      />
    </div>
  )
}
