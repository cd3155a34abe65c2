import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIText } from '@/ui/text/UIText'
import styles from './GameProfilesInfoDialog.module.css'

interface Props {
  isOpen: boolean
  onClose: () => void
}

/** Explains what it means that others can see which games somebody plays. */
export function GameProfilesInfoDialog({ isOpen, onClose }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={onClose} contentClassName={styles.dialog}>
      <DialogCard
        title={t('GAME_PROFILES')}
        buttons={
          <UIButton color="light" onClick={onClose}>
            {t('CLOSE')}
          </UIButton>
        }
      >
        <UIText color="dark">{t('GAME_PROFILES_INFO')}</UIText>
      </DialogCard>
    </UIDialog>
  )
}
