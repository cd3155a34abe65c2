import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { useUnblockUser } from '@/users/blocked/useUnblockUser'

interface Props extends DialogControls {
  userId: string
  username: string
}

/** Asks before somebody is unblocked. */
export function UnblockUserDialog({ userId, username, ...controls }: Props) {
  const { t } = useTranslation()
  const unblockUser = useUnblockUser()
  return (
    <UIDialog type="floating-center" {...controls}>
      <ConfirmationDialogView
        title={t('UNBLOCK_USERNAME', { username })}
        description={t('UNBLOCK_CONFIRMATION_DESCRIPTION', { username })}
        confirmBtnText={t('UNBLOCK')}
        onConfirm={() => unblockUser(userId).then(controls.close)}
        onCancel={controls.close}
      />
    </UIDialog>
  )
}
