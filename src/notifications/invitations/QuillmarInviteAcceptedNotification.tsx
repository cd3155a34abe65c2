import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { openConversationWithUser } from '@/chat/conversation/openConversationWithUser'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useRefusalText } from '@/core/graphql/useRefusalText'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useStillOnPageCheck } from '@/core/navigation/useStillOnPageCheck'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { NotificationRow } from '../row/NotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'

/** Somebody whom the person invited has joined the app. A tap asks them for a conversation. */
export function QuillmarInviteAcceptedNotification({ currentUserId, ...props }: NotificationProps) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const watchPage = useStillOnPageCheck()
  const { showErrorToast } = useToast()
  const reportFailure = useReportFailure('DmInviteNotification')
  const getRefusalText = useRefusalText()
  const [isRequesting, setIsRequesting] = useState(false)
  const notification = useNotification(props.notification)

  const createMessageRequest = async () => {
    if (isRequesting) return
    setIsRequesting(true)
    const isStillHere = watchPage()
    try {
      const between = { userId: notification.sender!.id, currentUserId, isFriend: false }
      const channelId = await openConversationWithUser(environment, between)
      if (isStillHere()) {
        entryPointTracker.addEntryPoint(EntryPoint.NOTIFICATIONS_QUILLMAR_INVITE_ACCEPTED)
        navigate(getDmChannelPath(channelId), { state: GO_BACK_ON_CLOSE })
      }
    } catch (error) {
      if (getErrorCode(error) === GraphQLErrorCode.NOT_ACCEPTING_MESSAGE_REQUESTS)
        showErrorToast(t('NOT_ACCEPTING_MESSAGE_REQUESTS', { displayName: notification.senderName }))
      else {
        const text = getRefusalText(error as GraphQLError)
        reportFailure('CreateMessageRequestMutation', 'createMessageRequestWithTargetUser', error, text)
      }
    }
    setIsRequesting(false)
  }
  return (
    <NotificationRow
      notification={notification}
      onClick={createMessageRequest}
      besideAge={
        isRequesting && (
          <UIText variant="h5" weight="medium" color="medium">
            {t('MESSAGING')}…
          </UIText>
        )
      }
    >
      <Trans
        i18nKey="IS_AVAILABLE_TO_CHAT"
        values={{ user: notification.senderName }}
        components={{ USER: <b /> }}
      />
    </NotificationRow>
  )
}
