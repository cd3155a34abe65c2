import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { graphql } from 'react-relay'
import type { GenericChatFragment_ephemeralChat$key } from '@/__generated__/GenericChatFragment_ephemeralChat.graphql'
import type { GenericChatFragment_me$key } from '@/__generated__/GenericChatFragment_me.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { AppConfig } from '@/core/config/AppConfig'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { joinSentences } from '@/core/i18n/joinTexts'
import { useTranslation } from '@/core/i18n/useTranslation'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { HeaderCloseButton } from '@/ui/pages/HeaderCloseButton'
import { ReportContext } from '@/ui/people/ReportContext'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { useMemberSearch } from '../core/composer/pickers/useMemberSearch'
import { EphemeralChatHeader } from './EphemeralChatHeader'
import { EphemeralChatView } from './EphemeralChatView'
import styles from './GenericChatFragment.module.css'
import { usePoiChat } from './PoiChatContext'

interface Props {
  me: GenericChatFragment_me$key
  ephemeralChat: GenericChatFragment_ephemeralChat$key
  placeName: string
  /** Earlier messages don't show. By default, these are the ones between people who have all left. */
  startTime?: string
  /** The people who have lit a flare there. They are marked. */
  userIdsWithBeacons?: readonly string[]
  /** Leaves blocked people out of the title. */
  hidesBlockedMembers?: boolean
  /** Additional facts for the backend about everything that the person does here. */
  getTrackedFacts?: () => object
  /** Buttons above the composer. */
  children?: ReactNode
}

/** The chat of a place. */
export function GenericChatFragment({
  placeName,
  userIdsWithBeacons,
  hidesBlockedMembers,
  getTrackedFacts,
  children,
  ...props
}: Props) {
  const { t } = useTranslation()
  const { trackClientAction } = useAnalytics()
  const { hidePoiChat, leavePoiChat } = usePoiChat()!
  const { hasUserBlockedMe } = useBlockedUsers()
  const me = useFragmentData(
    graphql`
      fragment GenericChatFragment_me on User {
        id
        currentEphemeralChat {
          id
        }
        ...EphemeralChatView_me
      }
    `,
    props.me,
  )
  const chat = useFragmentData(
    graphql`
      fragment GenericChatFragment_ephemeralChat on EphemeralChat {
        id
        entityId
        lastClearTime
        members {
          id
          username
          displayName
          avatarUrl
          isMyFriend
        }
        ...EphemeralChatHeader_ephemeralChat
        ...EphemeralChatView_ephemeralChat
      }
    `,
    props.ephemeralChat,
  )
  const members = chat.members ?? []
  const findMembers = useMemberSearch()
  const startTime = props.startTime ?? chat.lastClearTime
  const showsAll = !startTime || AppConfig.get('QUILLMAR_APP_BUILD_INTERNAL') === 'true'

  const fetchMentionSuggestions = async (search: string) => {
    const others = members.filter(({ id }) => id !== me.id && !hasUserBlockedMe(id))
    // For people who have just come, the push contains only their name.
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: the drawer can switch to the chat of another place
  useEffect(() => trackOpening(), [chat.id])

  const leave = () => {
    const chatId = me.currentEphemeralChat?.id ?? ''
    void trackClientAction('LeaveFlareChat', { dropId: chat.entityId, chatId })
    void leavePoiChat(chatId)
  }

  return (
    <EphemeralChatView
      me={me}
      ephemeralChat={chat}
      header={
        <EphemeralChatHeader
          ephemeralChat={chat}
          hidesBlockedMembers={hidesBlockedMembers}
          renderStart={() => <HeaderCloseButton onClick={hidePoiChat} />}
          players={{ reportContext: ReportContext.POI_CHAT, userIdsWithBeacons }}
          options={{ onClickLeaveChat: leave }}
        />
      }
      onRemoved={hidePoiChat}
      onSent={({ messageType }, messageId) => void track('SendFlareChatMessage', { messageType, messageId })}
      hidesBlockers
      minTimestamp={showsAll ? undefined : parseTimestampMs(startTime)}
      reportContext={ReportContext.POI_CHAT}
      initialStateMessage={joinSentences(
        t('BEGINNING_OF_CONVERSATION_AT', { placeName }),
        `${t('SAY_HI')} 👋`,
      )}
      fetchMentionSuggestions={fetchMentionSuggestions}
      aboveComposer={children && <div className={styles.additions}>{children}</div>}
      userIdsWithBeacons={userIdsWithBeacons}
    />
  )
}
