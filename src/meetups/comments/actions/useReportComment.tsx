import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useReportDialog } from '@/support/report/ReportDialogContext'
import { CONTENT_REPORT_REASONS } from '@/support/report/reportReasons'
import { sendReport } from '@/support/report/sendReport'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { CommentPreview } from '../thread/CommentPreview'
import type { ChosenCommentData } from './ChosenComment'
import { ReportCommentMutation } from './ReportCommentMutation'

/** Returns a function that opens the report dialog for a comment. A reported comment is hidden from the person. */
export function useReportComment(game: string | null | undefined) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showReportDialog } = useReportDialog()
  const { addReportedEntity } = useReportedEntities()

  return (comment: ChosenCommentData) => {
    const { id, author } = comment
    if (!author) return
    const report = async (reason: number, customReportReason: string) => {
      const send = () =>
        ReportCommentMutation.commit(environment, { commentId: id, reason, customReportReason })
      const isAccepted = await sendReport(send, 'ReportCommentMutation', 'reportComment', 'useReportComment')
      if (isAccepted) addReportedEntity(ReportedEntityKind.COMMENT, id)
      return isAccepted
    }
    showReportDialog({
      title: t('REPORT_COMMENT'),
      reportReasonPrompt: t('WHY_REPORT_COMMENT'),
      reportReasons: CONTENT_REPORT_REASONS,
      renderReportedContent: () => <CommentPreview comment={comment} game={game} />,
      report,
      confirmationShowsBlock: true,
      userId: author.id,
      displayName: author.displayName ?? undefined,
    })
  }
}
