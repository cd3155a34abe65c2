import pencil from 'ionicons/svg/create-outline.svg?raw'
import flag from 'ionicons/svg/flag-outline.svg?raw'
import bin from 'ionicons/svg/trash-outline.svg?raw'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { NotifyAction } from '../notifications/NotifyAction'
import { OverrideNotifyCommentThreadMutation } from '../notifications/OverrideNotifyCommentThreadMutation'
import { type ChosenComment, type ChosenCommentData, useChosenComment } from './ChosenComment'
import { type CommentViewer, getCommentRights } from './commentRights'

interface Props {
  comment: ChosenComment
  viewer: CommentViewer
  isOpen: boolean
  close: () => void
  editComment: (comment: ChosenCommentData) => void
  deleteComment: () => void
  reportComment: () => void
}

/** The actions that the person may take on a comment. */
export function CommentActionsDrawer({ viewer, isOpen, close, ...props }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('MeetupCommentPane')
  const comment = useChosenComment(props.comment)
  const { id, author, entityType, isSubscribed } = comment
  const { canEdit, canDelete, canReport } = getCommentRights(viewer, author?.id)
  const overrideNotifyCommentThread = () => {
    close()
    const input = { commentId: id, isSubscribed: !isSubscribed }
    OverrideNotifyCommentThreadMutation.commit(environment, input).catch((error) =>
      reportFailure('OverrideNotifyCommentThreadMutation', 'overrideNotifyCommentThread', error),
    )
  }
  return (
    <ActionSheet title={t('COMMENT')} isOpen={isOpen} close={close}>
      {canEdit && (
        <ActionSheetItem icon={pencil} onClick={() => props.editComment(comment)}>
          {t('EDIT_COMMENT')}
        </ActionSheetItem>
      )}
      {canDelete && (
        <ActionSheetItem icon={bin} color="danger" onClick={props.deleteComment}>
          {t('DELETE_COMMENT')}
        </ActionSheetItem>
      )}
      {canReport && (
        <ActionSheetItem icon={flag} onClick={props.reportComment}>
          {t('REPORT_COMMENT')}
        </ActionSheetItem>
      )}
      {entityType === 'event' && (
        <NotifyAction about="REPLIES" isSubscribed={isSubscribed} onClick={overrideNotifyCommentThread} />
      )}
    </ActionSheet>
  )
}
