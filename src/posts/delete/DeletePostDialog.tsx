import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { DeletePostMutation } from './DeletePostMutation'

interface Props {
  postId: string
  isOpen: boolean
  close: () => void
  onDelete: () => void
}

/** Asks for confirmation and deletes the post. If that fails, it stays open and shows why. */
export function DeletePostDialog({ postId, isOpen, close, onDelete }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={close}>
      <ConfirmationDialogView
        title={t('ARE_YOU_SURE_DELETE_POST')}
        confirmBtnText={t('DELETE')}
        onConfirm={() => DeletePostMutation.commit(environment, postId)}
        onConfirmSuccess={onDelete}
        onCancel={close}
      />
    </UIDialog>
  )
}
