import { useRelayEnvironment } from 'react-relay'
import { AcceptClubInviteMutation } from '@/clubs/membership/AcceptClubInviteMutation'
import { IgnoreClubInviteMutation } from '@/clubs/membership/IgnoreClubInviteMutation'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useRefusalText } from '@/core/graphql/useRefusalText'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useStillOnPageCheck } from '@/core/navigation/useStillOnPageCheck'
import { logError } from '@/core/reporting/logError'
import { AnswerButtons } from '@/ui/buttons/AnswerButtons'
import { useDialog } from '@/ui/dialogs/useDialog'
import { TestIds, TestListIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { NotificationRow } from '../row/NotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'
import { BannedPrompt } from './BannedPrompt'
import { InvitationAnswer } from './InvitationAnswer'
import { isBan } from './isBan'

/** Somebody has invited the person to a group. They answer in the row, which leads to the group once they are in it. */
export function ClubInviteNotification(props: NotificationProps) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const getRefusalText = useRefusalText()
  const { showErrorToast } = useToast()
  const watchPage = useStillOnPageCheck()
  const notification = useNotification(props.notification)
  const { clubId, clubName, pendingClubInviteId: inviteId, status } = notification.metadata
  const input = { senderId: notification.sender!.id, clubId, inviteId, notificationId: notification.id }

  const accept = async () => {
    const isStillHere = watchPage()
    try {
      await AcceptClubInviteMutation.commit(environment, input, 'error')
    } catch (error) {
      logError('AcceptClubInviteMutation', 'onClickAccept', 'ClubInviteNotification', error)
      if (isBan(error as GraphQLError) && isStillHere()) prompt.open()
      else showErrorToast(getRefusalText(error as GraphQLError))
    }
  }
  const ignore = async () => {
    try {
      await IgnoreClubInviteMutation.commit(environment, input)
    } catch (error) {
      logError('IgnoreClubInviteMutation', 'onClickIgnore', 'ClubInviteNotification', error)
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
  }
  const prompt = useDialog((_, controls) => <BannedPrompt {...controls} ignore={ignore} />)

  const actions = inviteId ? (
    <InvitationAnswer status={status} declinedText="IGNORED">
      <AnswerButtons
        accept={accept}
        decline={ignore}
        name={clubName}
        declineText="IGNORE"
        acceptTestId={TestIds.ClubInviteNotificationAcceptBtnId}
        declineTestId={TestIds.ClubInviteNotificationIgnoreBtnId}
      />
    </InvitationAnswer>
  ) : (
    <UIText variant="subtitle1" color="medium">
      {t('NO_PENDING_CLUB_INVITE')}
    </UIText>
  )
  const open = () => navigate(getClubPath(clubId), { keepSearch: true })
  return (
    <>
      <NotificationRow
        notification={notification}
        actions={actions}
        onClick={status === 'accepted' ? open : undefined}
        dataTestListId={TestListIds.ClubInviteNotificationId}
      >
        <Trans
          i18nKey={clubName ? 'INVITED_YOU_TO_CLUB' : 'INVITED_YOU_TO_A_GROUP'}
          values={{ user: notification.senderName, clubName }}
          components={{ USER: <b />, CLUB: <b /> }}
        />
      </NotificationRow>
      {prompt.dialog}
    </>
  )
}
