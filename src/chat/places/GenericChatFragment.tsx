import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { type ReactNode, useCallback, useEffect, useEffectEvent } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { GenericChatFragment_ephemeralChat$key } from '@/__generated__/GenericChatFragment_ephemeralChat.graphql'
import type { GenericChatFragment_me$key } from '@/__generated__/GenericChatFragment_me.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { AppConfig } from '@/core/config/AppConfig'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { logError } from '@/core/reporting/logError'
import { GameCode } from '@/core/tables/GameCode'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { KEEPS_DRAWER_STILL } from '@/ui/drawer/KEEPS_DRAWER_STILL'
import { HeaderCloseButton } from '@/ui/pages/HeaderCloseButton'
import { PageTitle } from '@/ui/pages/PageTitle'
import { UIHeader } from '@/ui/pages/UIHeader'
import { ReportContext } from '@/ui/people/ReportContext'
import { getPersonName } from '@/ui/people/usePersonName'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { findMembers } from '../core/composer/pickers/findMembers'
import type { ChatMessage } from '../core/message/ChatMessage'
import { QuillmarChat } from '../core/QuillmarChat'
import { formatNameList } from '../list/describeConversation'
import { EphemeralChatOptionsDrawer } from './EphemeralChatOptionsDrawer'
import styles from './GenericChatFragment.module.css'
import { usePoiChat } from './PoiChatContext'
import { EphemeralChatMemberUpdateListener } from './players/EphemeralChatMemberUpdateListener'
import { EphemeralChatPinger } from './presence/EphemeralChatPinger'
import { sendToPlace } from './sendToPlace'

const UsersInEphemeralChatView = lazyPart(() => import('./players/UsersInEphemeralChatView'))

interface Props {
  me: GenericChatFragment_me$key
  ephemeralChat: GenericChatFragment_ephemeralChat$key
  placeName: string
  /** What was said before does not matter any more. By default, that is what was said among those who have left. */
  startTime?: string
  /** Who has a flare there. They are marked. */
  userIdsWithBeacons?: readonly string[]
  /** Leaves blocked people out of the title. */
  hidesBlockedMembers?: boolean
  /** What the backend is also told with whatever the person does here. */
  getTrackedFacts?: () => object
  /** Buttons that stand above the composer. */
  children?: ReactNode
}

/** The chat of a place. */
export function GenericChatFragment({
  placeName,
  userIdsWithBeacons,
  hidesBlockedMembers = false,
  getTrackedFacts,
  children,
  ...props
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientAction } = useAnalytics()
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  const { hidePoiChat, leavePoiChat } = usePoiChat()!
  const me = useFragmentData(
    graphql`
      fragment GenericChatFragment_me on User {
        id
        currentEphemeralChat {
          id
        }
        ...EphemeralChatPinger_me
        ...QuillmarChat_me
      }
    `,
    props.me,
  )
  const chat = useFragmentData(
    graphql`
      fragment GenericChatFragment_ephemeralChat on EphemeralChat {
        id
        gameShortCode
        entityType
        entityId
        topicId
        lastClearTime
        members {
          id
          username
          displayName
          avatarUrl
          isMyFriend
        }
        channel {
          id
          ...QuillmarChat_quillmarChannel
        }
        ...EphemeralChatPinger_ephemeralChat
        ...UsersInEphemeralChatView_ephemeralChat
      }
    `,
    props.ephemeralChat,
  )
  const { members, channel } = chat
  const startTime = props.startTime ?? chat.lastClearTime
  const showsAll = !startTime || AppConfig.get('QUILLMAR_APP_BUILD_INTERNAL') === 'true'

  const isBlocked = useCallback(
    (userId: string) => isUserBlocked(userId) || hasUserBlockedMe(userId),
    [isUserBlocked, hasUserBlockedMe],
  )
  const shouldHideMessage = useCallback(({ sender }: ChatMessage) => isBlocked(sender.id), [isBlocked])
  const named = hidesBlockedMembers ? members.filter(({ id }) => !isBlocked(id)) : members

  const fetchMentionSuggestions = async (search: string) => {
    const others = members.filter(({ id }) => id !== me.id)
    // Of those who have just come, the push tells only how they are called.
    const known = others.map((member) => ({ ...member, username: member.username || member.displayName }))
    return findMembers(known, search)
  }

  const track = (action: string, facts?: object) =>
    trackClientAction(action, {
      dropId: chat.entityId,
      chatId: chat.id,
      ...getTrackedFacts?.(),
      numPlayersInChat: members.length,
      numFriendsInChat: members.filter(({ isMyFriend }) => isMyFriend).length,
      ...facts,
    })
  const trackOpening = useEffectEvent(() => void track('JoinFlareChat'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: the drawer can go on to another place
  useEffect(() => trackOpening(), [chat.id])

  const publishMessage = async (message: ChatMessage, files: readonly File[]) => {
    try {
      const messageId = (await sendToPlace(environment, chat, message, files))?.chatv2MessageId
      void track('SendFlareChatMessage', { messageType: message.messageType, messageId })
      return messageId
    } catch (failure) {
      logError('publishMessage', 'publishMessage', 'GenericChatFragment', failure)
      throw failure
    }
  }
  const leave = () => {
    const chatId = me.currentEphemeralChat?.id ?? ''
    void trackClientAction('LeaveFlareChat', { dropId: chat.entityId, chatId })
    void leavePoiChat(chatId)
  }

  const players = useDialog((_, controls) => (
    <UsersInEphemeralChatView
      {...controls}
      ephemeralChat={chat}
      userIdsWithBeacons={userIdsWithBeacons}
      reportContext={ReportContext.POI_CHAT}
    />
  ))
  const options = useDialog((_, controls) => (
    <EphemeralChatOptionsDrawer
      {...controls}
      onClickViewAllPlayersInChat={players.open}
      onClickLeaveChat={leave}
    />
  ))

  return (
    <div className={styles.place}>
      <EphemeralChatPinger key={chat.id} me={me} ephemeralChat={chat} onRemoved={hidePoiChat} />
      <EphemeralChatMemberUpdateListener
        ephemeralChatTopicId={chat.topicId}
        channelId={chat.id}
        currentUserId={me.id}
      />
      <UIHeader
        flat
        respectSafeArea={false}
        renderStart={() => <HeaderCloseButton onClick={hidePoiChat} />}
        renderTitle={() => (
          <button type="button" className={styles.title} onClick={() => players.open()}>
            <PageTitle>{formatNameList(named.map(getPersonName)) || t('PLAYERS_IN_CHAT')}</PageTitle>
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
          key={channel.id}
          me={me}
          quillmarChannel={channel}
          minTimestamp={showsAll ? undefined : parseTimestampMs(startTime)}
          publishMessage={publishMessage}
          reportContext={ReportContext.POI_CHAT}
          shouldHideMessage={shouldHideMessage}
          initialStateMessage={`${t('BEGINNING_OF_CONVERSATION_AT')} ${placeName}. ${t('SAY_HI')} 👋`}
          placeholder={t('SEND_A_MESSAGE')}
          fetchMentionSuggestions={fetchMentionSuggestions}
          aboveComposer={children && <div className={styles.additions}>{children}</div>}
          userIdsWithBeacons={userIdsWithBeacons}
          game={GameCode.MRL}
        />
      </div>
      {players.dialog}
      {options.dialog}
    </div>
  )
}
