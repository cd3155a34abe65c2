import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { MAP_AND_PIN_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './LocationPermissionPromptView.module.css'

interface Props {
  onAccept: () => Promise<void>
  onDecline: () => void
}

/** Says what the position is good for, before the system asks for it. */
export function LocationPermissionPromptView({ onAccept, onDecline }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.card}>
      <UIImage src={MAP_AND_PIN_IMAGE} />
      <UISpacer h={24} />
      <DialogTitle variant="h3" weight="bold">
        {t('ENABLE_LOCATION')}
      </DialogTitle>
      <UISpacer h={8} />
      <UIText variant="subtitle1" color="dark">
        {t('LOCATION_PERMISSION_PROMPT_DESCRIPTION')}
      </UIText>
      <UISpacer h={24} />
      <UIAsyncButton expand="block" onClick={onAccept}>
        <UIText weight="bold" textTransform="uppercase">
          {t('ENABLE_LOCATION')}
        </UIText>
      </UIAsyncButton>
      <UISpacer h={12} />
      <UIButton expand="block" color="light" onClick={onDecline}>
        <UIText weight="bold" textTransform="uppercase">
          {t('NOT_NOW')}
        </UIText>
      </UIButton>
    </div>
  )
}
