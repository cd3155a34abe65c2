import { graphql } from 'react-relay'
import type { UsersInEphemeralChatView_ephemeralChat$key } from '@/__generated__/UsersInEphemeralChatView_ephemeralChat.graphql'
import type { UsersInEphemeralChatViewQuery } from '@/__generated__/UsersInEphemeralChatViewQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import type { ReportContext } from '@/ui/people/ReportContext'
import { UserList } from '@/ui/people/UserList'

interface Props extends DialogControls {
  ephemeralChat: UsersInEphemeralChatView_ephemeralChat$key
  reportContext: ReportContext
  /** "Players in chat", unless something else fits better. */
  headerTitle?: string
  showRefreshButton?: boolean
  /** They are marked. */
  userIdsWithBeacons?: readonly string[]
  raidLobbyHostUserId?: string
}

/** Who is in the chat of a place, with what one can do about friends. */
export default function UsersInEphemeralChatView({ headerTitle, ephemeralChat, ...props }: Props) {
  const { t } = useTranslation()
  const { isOpen, close, onDidDismiss } = props
  const { gameShortCode, entityType, entityId } = useFragmentData(
    graphql`
      fragment UsersInEphemeralChatView_ephemeralChat on EphemeralChat {
        gameShortCode
        entityType
        entityId
      }
    `,
    ephemeralChat,
  )
  return (
    <UIDialogPane
      isOpen={isOpen}
      close={close}
      onDidDismiss={onDidDismiss}
      headerText={headerTitle ?? t('PLAYERS_IN_CHAT')}
      scrollable
    >
      <QueryView<UsersInEphemeralChatViewQuery>
        query={graphql`
          query UsersInEphemeralChatViewQuery($input: EphemeralChatSearchInput!) {
            ephemeralChat(input: $input) {
              id
              members {
                id
                displayName
                username
                avatarUrl
                hasPendingFriendInviteFromMe
                hasFriendRequestedMe
                isMyFriend
              }
            }
          }
        `}
        variables={{ input: { gameShortCode, entityType, entityId } }}
      >
        {(data) => (
          <UserList
            users={(data.ephemeralChat?.members ?? []).map((member) => ({
              ...member,
              name: member.displayName ?? '',
            }))}
          />
        )}
      </QueryView>
    </UIDialogPane>
  )
}
