import { useRelayEnvironment } from 'react-relay'
import { openConversationWithUser } from '@/chat/conversation/openConversationWithUser'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { logError } from '@/core/reporting/logError'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { useInterruptControl } from '@/ui/layers/InterruptControlContext'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import type { Person } from '@/ui/people/PeopleContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { useToast } from '@/ui/toasts/ToastContext'

export interface Correspondent extends Person {
  readonly id: string
  readonly isMyFriend: boolean
}

/**
 * Returns a function that goes from a profile to a conversation. Friends have one at once, others are sent a message
 * request first. `onLeave` is called once the conversation exists, before the app goes there.
 */
export function useGoToConversation(myUserId: string, onLeave?: () => void) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const getName = usePersonName()
  const { showErrorToast } = useToast()
  const { dismissAllActiveInterrupts } = useInterruptControl()
  const watchDialog = useStillOpenCheck(useIsLayerOpen())

  return async (user: Correspondent): Promise<void> => {
    const isStillOpen = watchDialog()
    let channelId: string
    try {
      channelId = await openConversationWithUser(environment, {
        userId: user.id,
        currentUserId: myUserId,
        isFriend: user.isMyFriend,
      })
    } catch (error) {
      const code = getErrorCode(error)
      if (code === GraphQLErrorCode.NOT_ACCEPTING_MESSAGE_REQUESTS) {
        return showErrorToast(t('NOT_ACCEPTING_MESSAGE_REQUESTS', { displayName: getName(user) }))
      }
      const isFull = code === GraphQLErrorCode.MAX_DM_USERS
      showErrorToast(t(isFull ? 'MAX_DM_USERS_ERR' : 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      return logError('openConversationWithUser', 'goToConversation', 'useGoToConversation', error)
    }
    // Don't navigate if the person has closed the profile in the meantime.
    if (!isStillOpen()) return
    dismissAllActiveInterrupts()
    onLeave?.()
    entryPointTracker.addEntryPoint(EntryPoint.USER_PROFILE)
    navigate(getDmChannelPath(channelId), { state: GO_BACK_ON_CLOSE })
  }
}
