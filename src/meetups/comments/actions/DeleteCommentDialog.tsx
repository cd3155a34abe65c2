import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useToast } from '@/ui/toasts/ToastContext'
import { MeetupCommentView } from '../MeetupCommentView'
import { type ChosenComment, useChosenComment } from './ChosenComment'
import { DeleteCommentMutation } from './DeleteCommentMutation'

interface Props {
  comment: ChosenComment
  game?: string | null
  isOpen: boolean
  close: () => void
}

export function DeleteCommentDialog({ comment, game, isOpen, close }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const { id, entityId, entityType } = useChosenComment(comment)
  const deleteComment = async () => {
    try {
      await DeleteCommentMutation.commit(environment, { entityId, entityType, commentId: id })
    } catch (error) {
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      logError('DeleteCommentMutation', 'deleteComment', 'MeetupCommentPane', error)
    }
    close()
  }
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={close}>
      <ConfirmationDialogView
        title={t('DELETE_COMMENT')}
        confirmBtnText={t('DELETE')}
        onConfirm={deleteComment}
        onCancel={close}
      >
        <MeetupCommentView comment={comment} game={game} />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
