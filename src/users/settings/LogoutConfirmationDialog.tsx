import { useAuthProvider } from '@/accounts/session/AuthContext'
import { UnsentMessageStore } from '@/chat/core/sending/UnsentMessageStore'
import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lastPerson } from '@/core/session/lastPerson'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'

interface Props {
  isOpen: boolean
  onClose: () => void
}

export function LogoutConfirmationDialog({ isOpen, onClose }: Props) {
  const { t } = useTranslation()
  const { logout } = useAuthProvider()

  // Inside a game, the game closes the app instead of signing the person out.
  const leave = () => AppInterop.logout() && logout()
  const hasUnsent = UnsentMessageStore.findAll(lastPerson.getId()).length > 0

  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={onClose}>
      <ConfirmationDialogView
        title={t('ARE_YOU_SURE_LOGOUT')}
        description={hasUnsent && t('UNDELIVERED_MESSAGES_MAY_BE_LOST')}
        onCancel={onClose}
        onConfirm={leave}
        confirmBtnText={t('LOG_OUT')}
      />
    </UIDialog>
  )
}
