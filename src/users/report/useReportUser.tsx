import { useRelayEnvironment } from 'react-relay'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { useReportDialog } from '@/support/report/ReportDialogContext'
import { sendReport } from '@/support/report/sendReport'
import { UILink } from '@/ui/links/UILink'
import { ReportContext } from '@/ui/people/ReportContext'
import { type Person, usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import { ReportedUser } from './ReportedUser'
import { ReportUserMutation } from './ReportUserMutation'
import styles from './useReportUser.module.css'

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
    const { id: userId, username, avatarUrl } = user
    const name = getName(user)
    showReportDialog({
      title: t('REPORT_USER_TITLE'),
      renderDescription: () => (
        <UIText variant="h4" weight="medium" color="dark">
          <Trans
            i18nKey="REPORT_USER_DESCRIPTION"
            components={{
              LINK: <UILink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} className={styles.link} />,
            }}
          />
        </UIText>
      ),
      renderReportedContent: () => <ReportedUser name={name} username={username} avatarUrl={avatarUrl} />,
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
      displayName: name,
      imageUrl: avatarUrl,
    })
  }
}
