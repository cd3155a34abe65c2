import refreshIcon from 'ionicons/svg/refresh.svg?raw'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { UsersInEphemeralChatView_ephemeralChat$key } from '@/__generated__/UsersInEphemeralChatView_ephemeralChat.graphql'
import type { UsersInEphemeralChatViewQuery } from '@/__generated__/UsersInEphemeralChatViewQuery.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import type { ReportContext } from '@/ui/people/ReportContext'
import { UIIcon } from '@/ui/text/UIIcon'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { PlayerList } from './PlayerList'
import styles from './UsersInEphemeralChatView.module.css'

const QUERY = graphql`
  query UsersInEphemeralChatViewQuery($input: EphemeralChatSearchInput!) {
    me {
      id
    }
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
`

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

/** The people in the chat of a place, with buttons for making friends. */
export default function UsersInEphemeralChatView({
  ephemeralChat,
  headerTitle,
  showRefreshButton = false,
  isOpen,
  close,
  onDidDismiss,
  ...marks
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const reportFailure = useReportFailure('UsersInEphemeralChatView')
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
  const variables = { input: { gameShortCode, entityType, entityId } }

  const refresh = async () => {
    try {
      await fetchData<UsersInEphemeralChatViewQuery>(environment, QUERY, variables)
    } catch (error) {
      reportFailure('UsersInEphemeralChatViewQuery', 'refresh', error)
    }
  }
  return (
    <UIDialogPane
      isOpen={isOpen}
      close={close}
      onDidDismiss={onDidDismiss}
      headerText={headerTitle ?? t('PLAYERS_IN_CHAT')}
      scrollable
    >
      <QueryView<UsersInEphemeralChatViewQuery> query={QUERY} variables={variables}>
        {({ me, ephemeralChat }) => (
          <>
            {showRefreshButton && (
              <HeaderEnd>
                <UIAsyncButton
                  fill="clear"
                  color="dark"
                  size="small"
                  btnContentClassName={styles.icon}
                  aria-label={t('REFRESH')}
                  onClick={refresh}
                >
                  <UIIcon icon={refreshIcon} size={24} />
                </UIAsyncButton>
              </HeaderEnd>
            )}
            <PlayerList
              {...marks}
              myUserId={me?.id}
              members={ephemeralChat?.members ?? []}
              inviteError={t(showRefreshButton ? 'ADD_FRIEND_ERR_REFRESH' : 'ADD_FRIEND_GENERIC_ERR')}
            />
          </>
        )}
      </QueryView>
    </UIDialogPane>
  )
}
