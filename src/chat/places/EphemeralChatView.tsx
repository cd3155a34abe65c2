import type { ComponentProps, ReactNode } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { EphemeralChatView_ephemeralChat$key } from '@/__generated__/EphemeralChatView_ephemeralChat.graphql'
import type { EphemeralChatView_me$key } from '@/__generated__/EphemeralChatView_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { GameCode } from '@/core/tables/GameCode'
import { KEEPS_DRAWER_STILL } from '@/ui/drawer/KEEPS_DRAWER_STILL'
import type { ChatMessage } from '../core/message/ChatMessage'
import { QuillmarChat } from '../core/QuillmarChat'
import styles from './EphemeralChatView.module.css'
import { EphemeralChatMemberUpdateListener } from './players/EphemeralChatMemberUpdateListener'
import { EphemeralChatPinger } from './presence/EphemeralChatPinger'
import { sendToPlace } from './sendToPlace'

interface Props
  extends Pick<
    ComponentProps<typeof QuillmarChat>,
    | 'reportContext'
    | 'initialStateMessage'
    | 'minTimestamp'
    | 'hidesBlockers'
    | 'fetchMentionSuggestions'
    | 'readOnly'
    | 'aboveComposer'
    | 'userIdsWithBeacons'
    | 'raidLobbyHostUserId'
  > {
  me: EphemeralChatView_me$key
  ephemeralChat: EphemeralChatView_ephemeralChat$key
  /** An `EphemeralChatHeader`. */
  header: ReactNode
  /** Called when the person is no longer in the chat, although they have not left it here. */
  onRemoved: () => void
  onMemberLeave?: () => void
  onSent?: (message: ChatMessage, messageId: string | null | undefined) => void
}

/** What the chats of places and of raids have in common. It keeps the person there while they look at it. */
export function EphemeralChatView({
  header,
  onRemoved,
  onMemberLeave,
  onSent,
  me: myKey,
  ephemeralChat: chatKey,
  ...conversation
}: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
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
        channel {
          id
          ...QuillmarChat_quillmarChannel
        }
        ...EphemeralChatPinger_ephemeralChat
      }
    `,
    chatKey,
  )
  const { channel } = chat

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
  return (
    <div className={styles.view}>
      <EphemeralChatPinger key={chat.id} me={me} ephemeralChat={chat} onRemoved={onRemoved} />
      <EphemeralChatMemberUpdateListener
        ephemeralChatTopicId={chat.topicId}
        channelId={chat.id}
        currentUserId={me.id}
        onMemberLeave={onMemberLeave}
      />
      {header}
      <div className={styles.chat} {...KEEPS_DRAWER_STILL}>
        <QuillmarChat
          {...conversation}
          key={channel.id}
          me={me}
          quillmarChannel={channel}
          publishMessage={publishMessage}
          placeholder={t('SEND_A_MESSAGE')}
          game={GameCode.MRL}
        />
      </div>
    </div>
  )
}
