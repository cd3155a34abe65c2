import chatbubble from 'ionicons/svg/chatbubble-ellipses.svg?raw'
import close from 'ionicons/svg/close.svg?raw'
import personAdd from 'ionicons/svg/person-add.svg?raw'
import { useRelayEnvironment } from 'react-relay'
import { isEmbeddedInGrimh } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isReloadPrevented } from '@/core/loading/preventReload'
import { delay } from '@/core/time/timeout'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { TestIds } from '@/ui/test-ids'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { CancelFriendInviteMutation } from '../friends/CancelFriendInviteMutation'
import { useAddFriend } from '../friends/useAddFriend'
import { ProfileAction } from './ProfileAction'
import styles from './UserProfileActions.module.css'
import { type Correspondent, useGoToConversation } from './useGoToConversation'

/** The button to invite becomes the one to cancel the invitation, which a hasty second tap must not do. */
const PAUSE_MS = 500

interface Props {
  user: Correspondent & { readonly hasPendingFriendInviteFromMe: boolean }
  myUserId: string
  onClickMessage?: () => void
}

/** What the person can do next with somebody: become friends, and chat. */
export function UserProfileActions({ user, myUserId, onClickMessage }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const getName = usePersonName()
  const reportFailure = useReportFailure('UserProfileActions')
  const { disableDms, impersonateAppIdOnFriendInvite: impersonateAppId } =
    useUserProfileDialog().parentOptions ?? {}
  const { addFriend, dialog } = useAddFriend(impersonateAppId)
  const goToConversation = useGoToConversation(myUserId, onClickMessage)

  const cancelInvite = async () => {
    try {
      await CancelFriendInviteMutation.commit(environment, { recipientId: user.id, impersonateAppId })
    } catch (error) {
      reportFailure('CancelFriendInviteMutation.commit', 'cancelInvite', error)
    }
  }
  const invite = () => addFriend({ id: user.id, name: getName(user) })
  /** The conversation closes everything below the profile, such as the form of a meetup. */
  const leaveConfirmation = useDialog((_, controls) => (
    <UIDialog {...controls} type="floating-center">
      <ConfirmationDialogView
        title={t('DISCARD_YOUR_CHANGES_QUESTION')}
        description={t('UNSAVED_CHANGES_WILL_BE_LOST')}
        confirmBtnText={t('DISCARD')}
        onConfirm={() => goToConversation(user)}
        onConfirmSuccess={controls.close}
        onCancel={controls.close}
      />
    </UIDialog>
  ))

  const isInvited = user.hasPendingFriendInviteFromMe
  if (user.isMyFriend && disableDms) return null
  return (
    <div className={styles.actions}>
      {!user.isMyFriend && (
        <ProfileAction
          icon={isInvited ? close : personAdd}
          color={isInvited ? 'medium' : isEmbeddedInGrimh ? 'success' : 'primary'}
          label={isInvited ? t('CANCEL') : t('ADD')}
          dataTestId={isInvited ? TestIds.UserProfileCancelBtnId : TestIds.UserProfileAddBtnId}
          onClick={() => Promise.all([isInvited ? cancelInvite() : invite(), delay(PAUSE_MS)])}
        />
      )}
      {!disableDms && (
        <ProfileAction
          icon={chatbubble}
          color="success"
          className={isEmbeddedInGrimh ? styles.yellow : undefined}
          label={t('MESSAGE')}
          dataTestId={TestIds.UserProfileMessageBtnId}
          onClick={async () => (isReloadPrevented() ? leaveConfirmation.open() : goToConversation(user))}
        />
      )}
      {dialog}
      {leaveConfirmation.dialog}
    </div>
  )
}
