import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useReportDialog } from '@/support/report/ReportDialogContext'
import { EVENT_REPORT_REASONS } from '@/support/report/reportReasons'
import { sendReport } from '@/support/report/sendReport'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { useEventRenderer } from '../actions/EventRendererContext'
import { ReportEventMutation } from './ReportEventMutation'
import { ReportedMeetup } from './ReportedMeetup'

/** Returns a function that opens the report dialog for the meetup. A reported meetup is hidden from the person. */
export function useReportMeetup(): () => void {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { event, onReportComplete } = useEventRenderer()
  const { showReportDialog } = useReportDialog()
  const { addReportedEntity } = useReportedEntities()

  const report = async (reason: number, customReportReason: string) => {
    const input = {
      eventId: event.id,
      clubId: event.club?.id ?? '',
      channelId: '',
      reason,
      customReportReason,
    }
    const send = () => ReportEventMutation.commit(environment, input)
    const isAccepted = await sendReport(send, 'ReportEventMutation', 'reportEvent', 'EventReportDialog')
    if (isAccepted) {
      addReportedEntity(ReportedEntityKind.EVENT, event.id)
      onReportComplete?.()
    }
    return isAccepted
  }

  return () =>
    showReportDialog({
      title: t('REPORT_MEETUP'),
      renderReportedContent: () => <ReportedMeetup name={event.name} />,
      reportReasonPrompt: t('WHY_REPORT_MEETUP'),
      reportReasons: EVENT_REPORT_REASONS,
      report,
      confirmationShowsBlock: false,
      imageUrl: event.coverPhotoUrl,
    })
}
