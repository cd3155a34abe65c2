import { graphql, useRelayEnvironment } from 'react-relay'
import type { useShowReportRoute_mrlRoute$key } from '@/__generated__/useShowReportRoute_mrlRoute.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useReportDialog } from '@/support/report/ReportDialogContext'
import { ROUTE_REPORT_REASONS } from '@/support/report/reportReasons'
import { sendReport } from '@/support/report/sendReport'
import { ReportedRoute } from './ReportedRoute'
import { ReportRouteMutation } from './ReportRouteMutation'

/** Returns a function that opens the dialog to report a route. */
export function useShowReportRoute(mrlRoute: useShowReportRoute_mrlRoute$key): () => void {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showReportDialog } = useReportDialog()
  const { id, name, startPoi } = useFragmentData(
    graphql`
      fragment useShowReportRoute_mrlRoute on MRLRoute {
        id
        name
        startPoi {
          imageUrl
        }
      }
    `,
    mrlRoute,
  )
  const { imageUrl } = startPoi

  const reportWithReasons = (reasons: readonly number[], customReportReason: string) => {
    const send = () => ReportRouteMutation.commit(environment, { routeId: id, reasons, customReportReason })
    return sendReport(send, 'ReportRouteMutation', 'reportRoute', 'Routes')
  }
  return () =>
    showReportDialog({
      title: t('REPORT_A_ROUTE'),
      renderReportedContent: () => <ReportedRoute name={name} imageUrl={imageUrl} />,
      reportReasonPrompt: t('WHY_REPORT_ROUTE'),
      reportReasons: ROUTE_REPORT_REASONS,
      customSubmitDisclaimer: t('REPORT_ROUTE_SUBMIT_DISCLAIMER'),
      reportWithReasons,
      confirmationShowsBlock: false,
      imageUrl,
    })
}
