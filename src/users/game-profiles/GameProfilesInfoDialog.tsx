import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './GameProfilesInfoDialog.module.css'

interface Props {
  isOpen: boolean
  onClose: () => void
}

/** Tells what it means that others see which games somebody plays. */
export function GameProfilesInfoDialog({ isOpen, onClose }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={onClose}>
      <div className={styles.content}>
        <DialogTitle variant="h3" weight="bold">
          {t('GAME_PROFILES')}
        </DialogTitle>
        <UISpacer h={8} />
        <UIText color="dark">{t('GAME_PROFILES_INFO')}</UIText>
        <UISpacer h={20} />
        <UIButton color="light" onClick={onClose}>
          {t('CLOSE')}
        </UIButton>
      </div>
    </UIDialog>
  )
}
