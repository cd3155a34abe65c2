import { useRelayEnvironment } from 'react-relay'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useStillOnPageCheck } from '@/core/navigation/useStillOnPageCheck'
import { AnswerButtons } from '@/ui/buttons/AnswerButtons'
import { useDialog } from '@/ui/dialogs/useDialog'
import { TestListIds } from '@/ui/test-ids'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { AcceptFriendInviteMutation } from '@/users/friends/AcceptFriendInviteMutation'
import { DeclineFriendInviteMutation } from '@/users/friends/DeclineFriendInviteMutation'
import { getInviteRefusal } from '@/users/friends/getInviteRefusal'
import { NotificationRow } from '../row/NotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'
import { ConversationPrompt } from './ConversationPrompt'
import { InvitationAnswer } from './InvitationAnswer'

/** Somebody wants to be friends. The person answers in the row. */
export function FriendInviteNotification({ currentUserId, ...props }: NotificationProps) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('FriendInviteNotification')
  const watchPage = useStillOnPageCheck()
  const notification = useNotification(props.notification)
  const sender = notification.sender!
  const input = { senderId: sender.id, notificationId: notification.id }
  const prompt = useDialog((_, controls) => (
    <ConversationPrompt
      {...controls}
      user={sender}
      currentUserId={currentUserId}
      entryPoint={EntryPoint.NOTIFICATIONS_FRIEND_INVITE}
    />
  ))

  const accept = async () => {
    const isStillHere = watchPage()
    try {
      await AcceptFriendInviteMutation.commit(environment, input)
      if (isStillHere()) prompt.open()
    } catch (error) {
      const text = getInviteRefusal(error) ?? t('ACCEPT_FRIEND_REQUEST_GENERIC_ERR')
      reportFailure('AcceptFriendInviteMutation', 'onClickAccept', error, text)
    }
  }
  const decline = async () => {
    try {
      await DeclineFriendInviteMutation.commit(environment, input)
    } catch (error) {
      const text = t('DECLINE_FRIEND_REQUEST_GENERIC_ERR')
      reportFailure('DeclineFriendInviteMutation', 'onClickDecline', error, text)
    }
  }

  const actions = (
    <InvitationAnswer status={notification.metadata.status} declinedText="DECLINED">
      <AnswerButtons
        accept={accept}
        decline={decline}
        name={notification.senderName}
        acceptTestListId={TestListIds.FriendInviteNotificationAcceptBtnId}
        declineTestListId={TestListIds.FriendInviteNotificationDeclineBtnId}
      />
    </InvitationAnswer>
  )
  return (
    <>
      <NotificationRow notification={notification} actions={actions}>
        <Trans
          i18nKey="SENT_YOU_FRIEND_REQUEST"
          values={{ user: notification.senderName }}
          components={{ USER: <b /> }}
        />
      </NotificationRow>
      {prompt.dialog}
    </>
  )
}
