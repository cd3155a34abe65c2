import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { BlockUserMutation } from './BlockUserMutation'

interface Props {
  userId: string
  displayName: string
  isOpen: boolean
  onClose: () => void
  /** Called after the attempt, with whether it worked. */
  onBlock?: (isBlocked: boolean) => void
  onDidDismiss?: () => void
}

/** Asks before somebody is blocked. */
export default function BlockUserDialog({
  userId,
  displayName,
  isOpen,
  onClose,
  onBlock,
  onDidDismiss,
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('BlockUserDialog')

  const block = async () => {
    let isBlocked = false
    try {
      await BlockUserMutation.commit(environment, { userId })
      isBlocked = true
    } catch (error) {
      reportFailure('BlockUserMutation.commit', 'blockUser', error, t('FAILED_BLOCK'))
    }
    onBlock?.(isBlocked)
  }
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={onClose} onDidDismiss={onDidDismiss}>
      <ConfirmationDialogView
        title={t('BLOCK_USERNAME', { username: displayName })}
        description={t('BLOCK_CONFIRMATION_DESCRIPTION', { username: displayName })}
        confirmBtnText={t('BLOCK')}
        onConfirm={block}
        onCancel={onClose}
      />
    </UIDialog>
  )
}
