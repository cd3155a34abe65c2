import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { PlayableGameLogos } from './PlayableGameLogos'
import { RemoveFriendMutation } from './RemoveFriendMutation'

interface Props {
  userId: string
  /** The friend's name in the questions. */
  username: string
  isOpen: boolean
  onClose: () => void
  /** Called once the friendship has ended, before `onClose`. */
  onRemoveFriend?: () => void
  onDidDismiss?: () => void
}

/** Asks before a friendship ends. If that fails, the dialog stays open for another attempt. */
export default function RemoveFriendDialog({
  userId,
  username,
  isOpen,
  onClose,
  onRemoveFriend,
  onDidDismiss,
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()

  const remove = async () => {
    await RemoveFriendMutation.commit(environment, { userId })
    onRemoveFriend?.()
    onClose()
  }
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={onClose} onDidDismiss={onDidDismiss}>
      <ConfirmationDialogView
        title={t('UNFRIEND_USERNAME', { username })}
        description={t('UNFRIENDING_USERNAME_WILL_REMOVE', { username })}
        confirmBtnText={t('UNFRIEND')}
        onConfirm={remove}
        onCancel={onClose}
      >
        <PlayableGameLogos />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
