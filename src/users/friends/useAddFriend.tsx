import type { ReactNode } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { useDialog } from '@/ui/dialogs/useDialog'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { AddFriendConfirmationDialog } from './AddFriendConfirmationDialog'
import { getInviteRefusal } from './getInviteRefusal'
import { inviteOrAccept } from './inviteOrAccept'

interface NewFriend {
  id: string
  name: string
}

interface AddFriend {
  /** Resolves once the invitation has been sent or accepted or has failed, or once the question is on screen. */
  addFriend(friend: NewFriend): Promise<void>
  /** Has to be rendered. */
  dialog: ReactNode
}

/**
 * Invites people to be friends, or accepts their invitation. It asks first, until the person turns the question off. A
 * game's own invitations, with `impersonateAppId`, are sent at once.
 */
export function useAddFriend(impersonateAppId?: boolean): AddFriend {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('useAddFriend')

  const invite = async ({ id: userId }: NewFriend) => {
    try {
      await inviteOrAccept(environment, userId, impersonateAppId)
    } catch (error) {
      const text = getInviteRefusal(error) ?? t('ADD_FRIEND_GENERIC_ERR')
      reportFailure('CreateFriendInviteMutation.commit', 'invite', error, text)
    }
  }
  const question = useDialog((friend: NewFriend, controls) => (
    <AddFriendConfirmationDialog {...controls} name={friend.name} addFriend={() => invite(friend)} />
  ))
  return {
    async addFriend(friend) {
      const isAsked = OnboardingStore.get('showAddFriendConfirmation') && !impersonateAppId
      if (isAsked) question.open(friend)
      else await invite(friend)
    },
    dialog: question.dialog,
  }
}
