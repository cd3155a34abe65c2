import { useRelayEnvironment } from 'react-relay'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useLeftPageCheck } from '@/core/navigation/useLeftPageCheck'
import { logError } from '@/core/reporting/logError'
import { AnswerButtons } from '@/ui/buttons/AnswerButtons'
import { TestListIds } from '@/ui/test-ids'
import { useToast } from '@/ui/toasts/ToastContext'
import { AcceptFriendInviteMutation } from '@/users/friends/AcceptFriendInviteMutation'
import { DeclineFriendInviteMutation } from '@/users/friends/DeclineFriendInviteMutation'
import { getInviteRefusal } from '@/users/friends/getInviteRefusal'

interface Props {
  senderId: string
  senderName: string
  notificationId: string
  /** Called when it is accepted, unless the person has left the page meanwhile. */
  onAccept: () => void
}

/** The buttons that accept or decline an invitation to be friends. */
export function FriendInviteAnswer({ senderId, senderName, notificationId, onAccept }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const watchPage = useLeftPageCheck()
  const input = { senderId, notificationId }

  const accept = async () => {
    const isStillHere = watchPage()
    try {
      await AcceptFriendInviteMutation.commit(environment, input)
      if (isStillHere()) onAccept()
    } catch (error) {
      showErrorToast(getInviteRefusal(error as GraphQLError) ?? t('ACCEPT_FRIEND_REQUEST_GENERIC_ERR'))
      logError('AcceptFriendInviteMutation', 'onClickAccept', 'FriendInviteNotification', error)
    }
  }
  const decline = async () => {
    try {
      await DeclineFriendInviteMutation.commit(environment, input)
    } catch (error) {
      showErrorToast(t('DECLINE_FRIEND_REQUEST_GENERIC_ERR'))
      logError('DeclineFriendInviteMutation', 'onClickDecline', 'FriendInviteNotification', error)
    }
  }
  return (
    <AnswerButtons
      accept={accept}
      decline={decline}
      name={senderName}
      acceptTestListId={TestListIds.FriendInviteNotificationAcceptBtnId}
      declineTestListId={TestListIds.FriendInviteNotificationDeclineBtnId}
    />
  )
}
