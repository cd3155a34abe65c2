import flag from 'ionicons/svg/flag-outline.svg?raw'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useReportDialog } from '@/support/report/ReportDialogContext'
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
}

/** Offers to report a club. */
export function ReportClubDrawer({ clubId, clubName, clubAvatarUrl, isOpen, close }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showReportDialog } = useReportDialog()

  const report = async (reason: number, customReportReason: string) => {
    try {
      const answer = await ReportClubMutation.commit(environment, { clubId, reason, customReportReason })
      return Boolean(answer?.success)
    } catch (error) {
      logError('ReportClubMutation', 'reportClub', 'Clubs', error)
      return false
    }
  }
  const openReport = () => {
    close()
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
    <ActionSheet title={clubName} isOpen={isOpen} close={close}>
      <ActionSheetItem icon={flag} dataTestId={TestIds.ClubModSettingsReportGroupBtnId} onClick={openReport}>
        {t('REPORT_CLUB_TITLE')}
      </ActionSheetItem>
    </ActionSheet>
  )
}
