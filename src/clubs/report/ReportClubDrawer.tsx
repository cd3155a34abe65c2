import flag from 'ionicons/svg/flag-outline.svg?raw'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useReportDialog } from '@/support/report/ReportDialogContext'
import { sendReport } from '@/support/report/sendReport'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { TestIds } from '@/ui/test-ids'
import { ReportClubMutation } from './ReportClubMutation'
import { ReportedClub } from './ReportedClub'

export interface ReportableClub {
  clubId: string
  clubName: string
  clubAvatarUrl?: string | null
}

interface Props extends ReportableClub {
  isOpen: boolean
  close: () => void
  onDidDismiss?: () => void
}

/** Offers to report a club. */
export default function ReportClubDrawer({ clubId, clubName, clubAvatarUrl, ...controls }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showReportDialog } = useReportDialog()

  const report = (reason: number, customReportReason: string) => {
    const send = () => ReportClubMutation.commit(environment, { clubId, reason, customReportReason })
    return sendReport(send, 'ReportClubMutation', 'reportClub', 'Clubs')
  }
  const openReport = () => {
    controls.close()
    showReportDialog({
      title: t('REPORT_CLUB_TITLE'),
      renderReportedContent: () => <ReportedClub name={clubName} avatarUrl={clubAvatarUrl} />,
      reportReasonPrompt: t('WHY_REPORT_CLUB'),
      report,
      confirmationShowsBlock: false,
      imageUrl: clubAvatarUrl,
    })
  }
  return (
    <ActionSheet {...controls} title={clubName}>
      <ActionSheetItem icon={flag} dataTestId={TestIds.ClubModSettingsReportGroupBtnId} onClick={openReport}>
        {t('REPORT_CLUB_TITLE')}
      </ActionSheetItem>
    </ActionSheet>
  )
}
