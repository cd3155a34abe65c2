import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lastPerson } from '@/core/session/lastPerson'
import { endSharesWith } from '@/location/sharing/own-shares/endSharesWith'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { UnsentMessageStore } from '../../core/sending/UnsentMessageStore'
import { LeaveGroupDMChannelMutation } from '../../groups/LeaveGroupDMChannelMutation'
import { HideDMChannelMutation } from './HideDMChannelMutation'

interface Props extends DialogControls {
  channelId: string
  /** A group is left, and a conversation between two people archived. */
  isGroup?: boolean
  /** Shown where people may have hit the button of another conversation. */
  name?: string
  /** Called when the conversation has left the list, unless the person has since closed the dialog. */
  onRemove?: () => void
  /** Called when that has failed. The dialog stays open for another try. */
  onFail?: () => void
}

/** Otherwise, it would go out by itself at the next start if others have added the person again. */
function forgetUnsent(channelId: string): void {
  for (const { id } of UnsentMessageStore.find(channelId, lastPerson.getId())) UnsentMessageStore.forget(id)
}

/** Asks before a conversation is removed from the person's list. */
export function RemoveConversationDialog({
  channelId,
  isGroup = false,
  name,
  onRemove,
  onFail,
  ...controls
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('RemoveConversationDialog')
  const watchDialog = useStillOpenCheck(controls.isOpen)

  const remove = async () => {
    const isStillOpen = watchDialog()
    // They will no longer see that they share their location there, even if the answer is lost or they close the app. For
    // those who leave a group, the backend ends that.
    if (!isGroup) void endSharesWith(environment, channelId)
    try {
      await (isGroup ? LeaveGroupDMChannelMutation : HideDMChannelMutation).commit(environment, channelId)
      if (isGroup) forgetUnsent(channelId)
      if (isStillOpen()) onRemove?.()
      controls.close()
    } catch (error) {
      const mutation = isGroup ? 'LeaveGroupDMChannelMutation' : 'HideDMChannelMutation'
      reportFailure(mutation, 'remove', error)
      onFail?.()
    }
  }
  return (
    <UIDialog type="floating-center" {...controls}>
      <ConfirmationDialogView
        title={t(isGroup ? 'ARE_YOU_SURE_LEAVE_CONVERSATION' : 'ARE_YOU_SURE_ARCHIVE_CONVERSATION')}
        description={
          (name || isGroup) && (
            <>
              {name && <b>{name}</b>}
              {name && isGroup && <br />}
              {isGroup && t('LEAVE_GROUP_DM_NOTE')}
            </>
          )
        }
        onConfirm={remove}
        onCancel={controls.close}
      />
    </UIDialog>
  )
}
