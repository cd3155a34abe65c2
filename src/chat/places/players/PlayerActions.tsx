import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { AnswerButtons } from '@/ui/buttons/AnswerButtons'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { useHastyTapCheck } from '@/ui/buttons/useHastyTapCheck'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { AcceptFriendInviteMutation } from '@/users/friends/AcceptFriendInviteMutation'
import { DeclineFriendInviteMutation } from '@/users/friends/DeclineFriendInviteMutation'
import { getInviteRefusal } from '@/users/friends/getInviteRefusal'
import { inviteOrAccept } from '@/users/friends/inviteOrAccept'
import styles from './PlayerActions.module.css'

export interface Friendship {
  readonly isMyFriend: boolean
  readonly hasPendingFriendInviteFromMe: boolean
  readonly hasFriendRequestedMe: boolean
}

interface Props extends Friendship {
  id: string
  name: string
  /** Shown if an invitation fails for no known reason. */
  inviteError: string
}

/** Says whether the player and the person are friends, or offers the next step towards that. */
export function PlayerActions({
  id,
  name,
  isMyFriend,
  hasPendingFriendInviteFromMe: isPending,
  hasFriendRequestedMe,
  inviteError,
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('UsersInEphemeralChatView')
  const isHasty = useHastyTapCheck(hasFriendRequestedMe)

  const accept = async () => {
    try {
      await AcceptFriendInviteMutation.commit(environment, { senderId: id })
    } catch (error) {
      const text = t('ACCEPT_FRIEND_REQUEST_GENERIC_ERR')
      reportFailure('AcceptFriendInviteMutation', 'acceptFriendInvite', error, text)
    }
  }
  const decline = async () => {
    try {
      await DeclineFriendInviteMutation.commit(environment, { senderId: id })
    } catch (error) {
      const text = t('DECLINE_FRIEND_REQUEST_GENERIC_ERR')
      reportFailure('DeclineFriendInviteMutation', 'declineFriendInvite', error, text)
    }
  }
  const addFriend = async () => {
    try {
      await inviteOrAccept(environment, id)
    } catch (error) {
      const text = getInviteRefusal(error) ?? inviteError
      reportFailure('CreateFriendInviteMutation.commit', 'addFriend', error, text)
    }
  }

  if (hasFriendRequestedMe)
    return <AnswerButtons accept={accept} decline={decline} name={name} className={styles.answer} />

  const isSettled = isMyFriend || isPending
  const label = t(isPending ? 'PENDING' : isMyFriend ? 'FRIEND' : 'ADD_FRIEND')
  return (
    <UIAsyncButton
      size="small"
      color="dark"
      fill={isSettled ? 'clear' : 'outline'}
      disabled={isSettled}
      aria-label={`${label}, ${name}`}
      onClick={(event) => {
        event.stopPropagation()
        return isHasty() || addFriend()
      }}
    >
      {label}
    </UIAsyncButton>
  )
}
