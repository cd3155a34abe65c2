import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TextChannelStore } from '@/core/storage/TextChannelStore'
import { useReportDialog } from '@/support/report/ReportDialogContext'
import { sendReport } from '@/support/report/sendReport'
import { ReportedClub } from '../../report/ReportedClub'
import { ReportChannelMutation } from './ReportChannelMutation'

interface Options {
  channelId: string
  channelName: string
  avatarUrl: string | null | undefined
  onReportSuccess: () => void
}

/** Returns a function that opens the dialog for reporting a text channel. Reported ones are marked on this device. */
export function useReportChannel({ channelId, channelName, avatarUrl, onReportSuccess }: Options) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showReportDialog } = useReportDialog()

  return () => {
    let isReported = false
    showReportDialog({
      title: t('REPORT_CHANNEL_TITLE'),
      renderReportedContent: () => <ReportedClub name={channelName} avatarUrl={avatarUrl} />,
      reportReasonPrompt: t('WHY_REPORT_CHANNEL'),
      async report(reason, customReportReason) {
        const send = () =>
          ReportChannelMutation.commit(environment, { channelId, reason, customReportReason })
        isReported = await sendReport(send, 'ReportChannelMutation', 'reportChannel', 'Channels')
        if (isReported) TextChannelStore.add(channelId)
        return isReported
      },
      // If the page closed below the open dialog, it would take the dialog with it.
      onConfirmationDidDismiss: () => isReported && onReportSuccess(),
      confirmationShowsBlock: false,
      imageUrl: avatarUrl,
    })
  }
}
