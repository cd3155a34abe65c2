import { useRelayEnvironment } from 'react-relay'
import { openConversationWithUser } from '@/chat/conversation/openConversationWithUser'
import type { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useRefusalText } from '@/core/graphql/useRefusalText'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { getDmChannelPath, getMessagesPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { logError } from '@/core/reporting/logError'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { useInterruptControl } from '@/ui/layers/InterruptControlContext'
import type { Person } from '@/ui/people/PeopleContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { useToast } from '@/ui/toasts/ToastContext'
import { isUserFriend } from '@/users/friends/isUserFriend'

interface Props extends DialogControls {
  user: Person & { readonly id: string }
  currentUserId: string
  entryPoint: EntryPoint
}

/** Asks whether to write to somebody, and leads to the conversation, or to the list of them if it can't be opened. */
export function ConversationPrompt({ user, currentUserId, entryPoint, isOpen, close, ...dialog }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const getName = usePersonName()
  const getRefusalText = useRefusalText()
  const { showErrorToast } = useToast()
  const { dismissAllActiveInterrupts } = useInterruptControl()
  const watchDialog = useStillOpenCheck(isOpen)

  const findChannel = async () =>
    openConversationWithUser(environment, {
      userId: user.id,
      currentUserId,
      isFriend: await isUserFriend(environment, user.id),
    })
  const openDmWithInvitee = async () => {
    const isStillOpen = watchDialog()
    const channelId = await findChannel().catch((error: GraphQLError) => {
      logError('openConversationWithUser', 'openDmWithInvitee', 'ConversationPrompt', error)
      if (isStillOpen()) showErrorToast(getRefusalText(error))
    })
    // Don't navigate if the person has closed the prompt in the meantime.
    if (!isStillOpen()) return
    if (channelId) entryPointTracker.addEntryPoint(entryPoint)
    // Somebody who accepts several invitations in a row has a prompt for each.
    dismissAllActiveInterrupts()
    navigate(channelId ? getDmChannelPath(channelId) : getMessagesPath(), { state: GO_BACK_ON_CLOSE })
    close()
  }
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={close} {...dialog}>
      <ConfirmationDialogView
        title={t('START_A_CONVERSATION_WITH_QUESTION', { username: getName(user) })}
        onCancel={close}
        confirmBtnText={t('OK')}
        confirmBtnColor="primary"
        onConfirm={openDmWithInvitee}
      />
    </UIDialog>
  )
}
