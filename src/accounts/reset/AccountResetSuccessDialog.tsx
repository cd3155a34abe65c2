import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import styles from './AccountResetSuccessDialog.module.css'

interface Props {
  isOpen: boolean
  /** Whether moderation removed the old name for breaking the rules. */
  isAbusive: boolean
  closeDialog: () => void
}

/** Says that the new name is saved. */
export function AccountResetSuccessDialog({ isOpen, isAbusive, closeDialog }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={closeDialog} contentClassName={styles.dialog}>
      <ConfirmationDialogView
        renderTitle={() => <DialogTitle variant="h2">{t('RESET_USER_DATA_SUCCESS')}</DialogTitle>}
        description={isAbusive && t('RESET_REPEATED_OFFENSES')}
        onCancel={closeDialog}
        cancelBtnText={t('CLOSE')}
      />
    </UIDialog>
  )
}
