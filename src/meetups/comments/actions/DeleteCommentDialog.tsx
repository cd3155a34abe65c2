import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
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
  const reportFailure = useReportFailure('MeetupCommentPane')
  const { id, entityId, entityType } = useChosenComment(comment)
  const deleteComment = async () => {
    try {
      await DeleteCommentMutation.commit(environment, { entityId, entityType, commentId: id })
    } catch (error) {
      reportFailure('DeleteCommentMutation', 'deleteComment', error)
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
