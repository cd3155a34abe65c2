import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { type Chat, ChatContext } from '../core/ChatContext'
import { MembersContext } from '../core/MembersContext'
import type { ChatMessageMetadata } from '../core/message/ChatMessage'
import type { ChatMessageType } from '../core/message/ChatMessageType'
import { messageIdFromTime } from '../core/message/messageId'
import { MessageListItem } from '../core/row/MessageListItem'

interface Props {
  messageType: ChatMessageType
  metadata?: ChatMessageMetadata
  senderId?: 'ada' | 'greta'
  featureFlags?: Record<string, boolean>
  chat?: Partial<Chat>
}

const NAMES = { ada: 'Ada Fernsby', greta: 'Greta Novak' }
const MEMBERS = Object.entries(NAMES).map(([id, displayName]) => ({ id, displayName }))

/** A message that the server has made, as Ada sees it in her conversation with Greta. */
export const ReceivedMessage = ({
  messageType,
  metadata = {},
  senderId = 'greta',
  featureFlags = { [FeatureFlag.DEEP_LINK_MRL_GYM]: true },
  chat,
}: Props) => (
  <FeatureFlagProvider featureFlags={featureFlags}>
    <MembersContext value={MEMBERS}>
      <ChatContext
        value={{
          channelId: 'ada-greta',
          user: { id: 'ada', username: NAMES.ada },
          ...chat,
        }}
      >
        <MessageListItem
          message={{
            id: 'm1',
            chatv2MessageId: messageIdFromTime(),
            version: '1.2',
            category: 'chat-message',
            messageType,
            sender: { id: senderId, name: NAMES[senderId] },
            sentAt: Date.now(),
            content: '',
            metadata,
            attachments: [],
            reactions: [],
          }}
          isFirstMessageInGroup
          isHighlighted={false}
        />
      </ChatContext>
    </MembersContext>
  </FeatureFlagProvider>
)
