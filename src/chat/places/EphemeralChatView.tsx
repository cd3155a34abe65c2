import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { type ComponentProps, type ReactNode, useCallback } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { EphemeralChatView_ephemeralChat$key } from '@/__generated__/EphemeralChatView_ephemeralChat.graphql'
import type { EphemeralChatView_me$key } from '@/__generated__/EphemeralChatView_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { logError } from '@/core/reporting/logError'
import { GameCode } from '@/core/tables/GameCode'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { type DialogControls, useDialog } from '@/ui/dialogs/useDialog'
import { KEEPS_DRAWER_STILL } from '@/ui/drawer/KEEPS_DRAWER_STILL'
import { PageTitle } from '@/ui/pages/PageTitle'
import { UIHeader } from '@/ui/pages/UIHeader'
import { getPersonName } from '@/ui/people/usePersonName'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import type { ChatMessage } from '../core/message/ChatMessage'
import { QuillmarChat } from '../core/QuillmarChat'
import { formatNameList } from '../list/describeConversation'
import { EphemeralChatOptionsDrawer } from './EphemeralChatOptionsDrawer'
import styles from './EphemeralChatView.module.css'
import { EphemeralChatMemberUpdateListener } from './players/EphemeralChatMemberUpdateListener'
import { EphemeralChatPinger } from './presence/EphemeralChatPinger'
import { sendToPlace } from './sendToPlace'

const UsersInEphemeralChatView = lazyPart(() => import('./players/UsersInEphemeralChatView'))

type Chat = ComponentProps<typeof QuillmarChat>
type Players = ComponentProps<typeof UsersInEphemeralChatView>
type Options = ComponentProps<typeof EphemeralChatOptionsDrawer>

interface Props
  extends Pick<
    Chat,
    | 'reportContext'
    | 'initialStateMessage'
    | 'minTimestamp'
    | 'fetchMentionSuggestions'
    | 'readOnly'
    | 'aboveComposer'
    | 'userIdsWithBeacons'
    | 'raidLobbyHostUserId'
  > {
  me: EphemeralChatView_me$key
  ephemeralChat: EphemeralChatView_ephemeralChat$key
  /** A title that leads to the options. By default, it names the players and leads to their list. */
  title?: string | null
  /** Leaves blocked people out of the names in the title. */
  hidesBlockedMembers?: boolean
  renderHeaderStart: () => ReactNode
  /** How the list of players differs from that of a place. */
  players?: Pick<Players, 'headerTitle' | 'showRefreshButton'>
  options: Omit<Options, keyof DialogControls | 'onClickViewAllPlayersInChat'>
  /** The person is not in the chat any more, although they have not left it here. */
  onRemoved: () => void
  onMemberLeave?: () => void
  onSent?: (message: ChatMessage, messageId: string | null | undefined) => void
}

/** What the chats of places and of raids have in common: who is there, what they say, and what else one can do. */
export function EphemeralChatView({
  title,
  hidesBlockedMembers = false,
  renderHeaderStart,
  players: playersProps,
  options: optionsProps,
  onRemoved,
  onMemberLeave,
  onSent,
  me: myKey,
  ephemeralChat: chatKey,
  ...conversation
}: Props) {
  const { reportContext, userIdsWithBeacons, raidLobbyHostUserId } = conversation
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  const me = useFragmentData(
    graphql`
      fragment EphemeralChatView_me on User {
        id
        ...EphemeralChatPinger_me
        ...QuillmarChat_me
      }
    `,
    myKey,
  )
  const chat = useFragmentData(
    graphql`
      fragment EphemeralChatView_ephemeralChat on EphemeralChat {
        id
        gameShortCode
        entityType
        entityId
        topicId
        members {
          id
          username
          displayName
        }
        channel {
          id
          ...QuillmarChat_quillmarChannel
        }
        ...EphemeralChatPinger_ephemeralChat
        ...UsersInEphemeralChatView_ephemeralChat
      }
    `,
    chatKey,
  )
  const { members, channel } = chat

  const isBlocked = useCallback(
    (userId: string) => isUserBlocked(userId) || hasUserBlockedMe(userId),
    [isUserBlocked, hasUserBlockedMe],
  )
  const shouldHideMessage = useCallback(({ sender }: ChatMessage) => isBlocked(sender.id), [isBlocked])
  const named = hidesBlockedMembers ? members.filter(({ id }) => !isBlocked(id)) : members

  const publishMessage = async (message: ChatMessage, files: readonly File[]) => {
    try {
      const messageId = (await sendToPlace(environment, chat, message, files))?.chatv2MessageId
      onSent?.(message, messageId)
      return messageId
    } catch (failure) {
      logError('publishMessage', 'publishMessage', 'EphemeralChatView', failure)
      throw failure
    }
  }

  const players = useDialog((_, controls) => (
    <UsersInEphemeralChatView
      {...controls}
      {...playersProps}
      ephemeralChat={chat}
      userIdsWithBeacons={userIdsWithBeacons}
      raidLobbyHostUserId={raidLobbyHostUserId}
      reportContext={reportContext}
    />
  ))
  const options = useDialog((_, controls) => (
    <EphemeralChatOptionsDrawer {...controls} {...optionsProps} onClickViewAllPlayersInChat={players.open} />
  ))

  return (
    <div className={styles.view}>
      <EphemeralChatPinger key={chat.id} me={me} ephemeralChat={chat} onRemoved={onRemoved} />
      <EphemeralChatMemberUpdateListener
        ephemeralChatTopicId={chat.topicId}
        channelId={chat.id}
        currentUserId={me.id}
        onMemberLeave={onMemberLeave}
      />
      <UIHeader
        flat
        respectSafeArea={false}
        renderStart={renderHeaderStart}
        renderTitle={() => (
          <button type="button" className={styles.title} onClick={() => (title ? options : players).open()}>
            <PageTitle>{title || formatNameList(named.map(getPersonName)) || t('PLAYERS_IN_CHAT')}</PageTitle>
          </button>
        )}
        renderEnd={() => (
          <UIIconButton
            icon={ellipsis}
            size={24}
            color="dark"
            aria-label={t('MORE_OPTIONS')}
            onClick={() => options.open()}
          />
        )}
      />
      <div className={styles.chat} {...KEEPS_DRAWER_STILL}>
        <QuillmarChat
          {...conversation}
          key={channel.id}
          me={me}
          quillmarChannel={channel}
          publishMessage={publishMessage}
          shouldHideMessage={shouldHideMessage}
          placeholder={t('SEND_A_MESSAGE')}
          game={GameCode.MRL}
        />
      </div>
      {players.dialog}
      {options.dialog}
    </div>
  )
}
