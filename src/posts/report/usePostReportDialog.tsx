import { graphql, useRelayEnvironment } from 'react-relay'
import type { usePostReportDialog_post$key } from '@/__generated__/usePostReportDialog_post.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useReportDialog } from '@/support/report/ReportDialogContext'
import { sendReport } from '@/support/report/sendReport'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { PostReportPreview } from './PostReportPreview'
import { ReportPostMutation } from './ReportPostMutation'

/** Returns a function that opens the report dialog for a post. A reported post is hidden from the person. */
export function usePostReportDialog(postRef: usePostReportDialog_post$key, mapObjectId: string): () => void {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showReportDialog } = useReportDialog()
  const { addReportedEntity } = useReportedEntities()
  const post = useFragmentData(
    graphql`
      fragment usePostReportDialog_post on Post {
        id
        photoUrls
        ...PostSummary_post
      }
    `,
    postRef,
  )

  const report = async (reason: number, customReportReason: string) => {
    const send = () => ReportPostMutation.commit(environment, { postId: post.id, reason, customReportReason })
    const isAccepted = await sendReport(send, 'ReportPostMutation', 'reportPost', 'Posts')
    if (isAccepted) addReportedEntity(ReportedEntityKind.POST, mapObjectId)
    return isAccepted
  }

  return () =>
    showReportDialog({
      title: t('REPORT_POST'),
      renderReportedContent: () => <PostReportPreview post={post} />,
      reportReasonPrompt: t('WHY_REPORT_POST'),
      report,
      confirmationShowsBlock: false,
      imageUrl: post.photoUrls[0],
    })
}
