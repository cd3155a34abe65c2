import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useReportDialog } from '@/support/report/ReportDialogContext'
import { EVENT_REPORT_REASONS } from '@/support/report/reportReasons'
import { sendReport } from '@/support/report/sendReport'
import { ReportEventMutation } from './ReportEventMutation'
import { ReportedMeetup } from './ReportedMeetup'

export interface ReportableMeetup {
  id: string
  name: string
  /** Empty for a meetup without a group. */
  clubId: string
  coverPhotoUrl?: string | null
}

/**
 * Returns a function that opens the report dialog for the meetup. Only somebody who is signed in can send a report.
 * `onReportSuccess` is called when the backend has accepted it.
 */
export function useReportMeetup(
  { id, name, clubId, coverPhotoUrl }: ReportableMeetup,
  onReportSuccess?: () => void,
): () => void {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showReportDialog } = useReportDialog()

  const report = async (reason: number, customReportReason: string) => {
    const input = { eventId: id, clubId, channelId: '', reason, customReportReason }
    const send = () => ReportEventMutation.commit(environment, input)
    const isAccepted = await sendReport(send, 'ReportEventMutation', 'reportEvent', 'EventReportDialog')
    if (isAccepted) onReportSuccess?.()
    return isAccepted
  }

  return () =>
    showReportDialog({
      title: t('REPORT_MEETUP'),
      renderReportedContent: () => <ReportedMeetup name={name} />,
      reportReasonPrompt: t('WHY_REPORT_MEETUP'),
      reportReasons: EVENT_REPORT_REASONS,
      report,
      confirmationShowsBlock: false,
      imageUrl: coverPhotoUrl,
    })
}
