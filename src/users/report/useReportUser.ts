import { createElement } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useReportDialog } from '@/support/report/ReportDialogContext'
import { sendReport } from '@/support/report/sendReport'
import type { Person } from '@/ui/people/PeopleContext'
import { ReportContext } from '@/ui/people/ReportContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { ReportedUser } from './ReportedUser'
import { ReportUserMutation } from './ReportUserMutation'
import { UserReportDescription } from './UserReportDescription'

export interface ReportableUser extends Person {
  readonly id: string
  readonly avatarUrl?: string | null
}

/** Returns a function that opens the report dialog for a person. Afterwards it offers to block them. */
export function useReportUser(): (user: ReportableUser, reportContext?: ReportContext) => void {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const getName = usePersonName()
  const { showReportDialog } = useReportDialog()

  return (user, context = ReportContext.UNKNOWN) => {
    const { id: userId, avatarUrl } = user
    showReportDialog({
      title: t('REPORT_USER_TITLE'),
      renderDescription: () => createElement(UserReportDescription),
      renderReportedContent: () => createElement(ReportedUser, { user }),
      reportReasonPrompt: t('WHY_REPORT_USER'),
      report: (reason, customReportReason) =>
        sendReport(
          () => ReportUserMutation.commit(environment, { userId, reason, customReportReason, context }),
          'ReportUserMutation',
          'reportUser',
          'useReportUser',
        ),
      confirmationShowsBlock: true,
      userId,
      displayName: getName(user),
      imageUrl: avatarUrl,
    })
  }
}
