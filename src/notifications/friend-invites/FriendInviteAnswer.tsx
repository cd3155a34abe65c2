import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { TestListIds } from '@/ui/test-ids'
import { useToast } from '@/ui/toasts/ToastContext'
import { AcceptFriendInviteMutation } from '@/users/friends/AcceptFriendInviteMutation'
import { DeclineFriendInviteMutation } from '@/users/friends/DeclineFriendInviteMutation'
import { getInviteRefusal } from '@/users/friends/getInviteRefusal'
import styles from './FriendInviteAnswer.module.css'

interface Props {
  senderId: string
  notificationId: string
  onAccept: () => void
}

/** The buttons that accept or decline an invitation to be friends. */
export function FriendInviteAnswer({ senderId, notificationId, onAccept }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const [running, setRunning] = useState<'accept' | 'decline' | null>(null)
  const input = { senderId, notificationId }

  const accept = async () => {
    setRunning('accept')
    try {
      await AcceptFriendInviteMutation.commit(environment, input)
      onAccept()
    } catch (error) {
      showErrorToast(getInviteRefusal(error as GraphQLError) ?? t('ACCEPT_FRIEND_REQUEST_GENERIC_ERR'))
      logError('AcceptFriendInviteMutation', 'onClickAccept', 'FriendInviteNotification', error)
    }
    setRunning(null)
  }
  const decline = async () => {
    setRunning('decline')
    try {
      await DeclineFriendInviteMutation.commit(environment, input)
    } catch (error) {
      showErrorToast(t('DECLINE_FRIEND_REQUEST_GENERIC_ERR'))
      logError('DeclineFriendInviteMutation', 'onClickDecline', 'FriendInviteNotification', error)
    }
    setRunning(null)
  }
  return (
    <div className={styles.buttons}>
      <UIAsyncButton
        size="small"
        disabled={running === 'decline'}
        dataTestListId={TestListIds.FriendInviteNotificationAcceptBtnId}
        onClick={accept}
      >
        {t('ACCEPT')}
      </UIAsyncButton>
      <UIAsyncButton
        size="small"
        color="light"
        disabled={running === 'accept'}
        dataTestListId={TestListIds.FriendInviteNotificationDeclineBtnId}
        onClick={decline}
      >
        {t('DECLINE')}
      </UIAsyncButton>
    </div>
  )
}
