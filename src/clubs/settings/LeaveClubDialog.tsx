import { useRelayEnvironment } from 'react-relay'
import { RemoveInteractionHistoryKeyMutation } from '@/accounts/interactions/RemoveInteractionHistoryKeyMutation'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { useClubsPageState } from '../current/ClubsPageStateContext'
import { getClubGuidelineKey } from '../membership/getClubGuidelineKey'
import { LeaveClubMutation } from '../membership/LeaveClubMutation'

interface Props extends DialogControls {
  clubId: string
  userId: string
  onLeave: () => void
}

/** Asks before somebody leaves a group. */
export function LeaveClubDialog({ clubId, userId, onLeave, ...controls }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { removeClub } = useClubsPageState()
  /** People who come back have to read them again. */
  const forgetGuidelines = () =>
    RemoveInteractionHistoryKeyMutation.commit(environment, userId, getClubGuidelineKey(clubId)).catch(
      (failure) => logError('LeaveClubMutation', 'leaveClub', 'LeaveClubDialog', failure),
    )
  return (
    <UIDialog {...controls} type="floating-center">
      <ConfirmationDialogView
        title={t('LEAVE_THIS_GROUP')}
        onCancel={controls.close}
        confirmBtnText={t('LEAVE')}
        onConfirm={() => LeaveClubMutation.commit(environment, clubId)}
        onConfirmSuccess={() => {
          controls.close()
          onLeave()
          // At once, as a private group says nothing more about itself.
          removeClub(clubId)
          void forgetGuidelines()
        }}
      />
    </UIDialog>
  )
}
