import { graphql, useRelayEnvironment } from 'react-relay'
import type { DirectMessageDisclaimer_me$key } from '@/__generated__/DirectMessageDisclaimer_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getClubsRootPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { PlayerGuidelinesDialog } from '@/ui/dialogs/PlayerGuidelinesDialog'
import { TestIds } from '@/ui/test-ids'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { UpdateAcceptedDisclaimersMutation } from './UpdateAcceptedDisclaimersMutation'

/**
 * Covers the messages, even an open conversation, at each visit until the person has agreed to the guidelines. There is
 * no way around an answer: people who decline go to their groups.
 */
export function DirectMessageDisclaimer(props: { me: DirectMessageDisclaimer_me$key }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const reportFailure = useReportFailure('DirectMessageDisclaimer')
  const { isActivePage } = useQuillmarPage()
  const { acceptedDisclaimers } = useFragmentData(
    graphql`
      fragment DirectMessageDisclaimer_me on User {
        acceptedDisclaimers {
          DM
        }
      }
    `,
    props.me,
  )
  const accept = async () => {
    try {
      await UpdateAcceptedDisclaimersMutation.commit(environment, { DM: true })
    } catch (error) {
      reportFailure('UpdateAcceptedDisclaimersMutation', 'updateAcceptedDisclaimers', error)
    }
  }
  return (
    <PlayerGuidelinesDialog
      isOpen={isActivePage && !acceptedDisclaimers?.DM}
      renderDialogHeader={() => <DialogTitle variant="h2">{t('START_DIRECT_MESSAGING')}</DialogTitle>}
      acceptGuidelines={accept}
      // A step back from there must not lead to the same question again.
      dismissGuidelines={() => navigate(getClubsRootPath(), { replace: true })}
      closeDialog={() => {}}
      acceptGuidelinesButtonDataTestId={TestIds.DirectMessageGuidelinesAgreeBtnId}
      dismissGuidelinesButtonDataTestId={TestIds.DirectMessageGuidelinesNoThanksBtnId}
    />
  )
}
