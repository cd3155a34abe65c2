import { graphql } from 'react-relay'
import { readInlineData } from 'relay-runtime'
import type { historyMessageToChatMessage_wrapper$key } from '@/__generated__/historyMessageToChatMessage_wrapper.graphql'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { readMessage } from '../message/readMessage'

const TYPES: ReadonlySet<unknown> = new Set(Object.values(ChatMessageType))

/**
 * Reads a message from the history. Returns nothing if the message has no row in the chat: the server hides it, only
 * newer apps know its type, or no client could have written it. The sender's current name and picture take precedence
 * over those that were sent with the message. A query that uses the fragment says with `$hasClubId` and `$clubId` which
 * club's roles the senders should have.
 */
export function historyMessageToChatMessage(
  wrapper: historyMessageToChatMessage_wrapper$key,
): ChatMessage | undefined {
  const { message, messageId, ...state } = readInlineData(
    graphql`
      fragment historyMessageToChatMessage_wrapper on QuillmarMessageWrapper @inline {
        hasBeenEdited
        moderationStatus
        messageId
        isPinned
        pinnedByUser {
          id
          displayName
        }
        message {
          id
          sender {
            color
            senderId
            name
            avatar
            user {
              id
              displayName
              avatarUrl
              badges {
                badgeType
                alias
              }
              clubRoles(clubId: $clubId) @include(if: $hasClubId) {
                id
                name
              }
            }
          }
          sentAt
          version
          category
          messageType
          content
          metadata
          reactions {
            me
            count
            emoji {
              name
              id
            }
          }
          attachments
          isHiddenByServer
        }
      }
    `,
    wrapper,
  )
  if (message?.isHiddenByServer || !TYPES.has(message?.messageType)) return
  const { user, senderId, name, avatar, color } = message?.sender ?? {}
  return readMessage({
    ...message,
    ...state,
    chatv2MessageId: messageId,
    sender: {
      id: user?.id || senderId,
      name: user?.displayName || name,
      avatar: user?.avatarUrl || avatar,
      color,
      badges: user?.badges,
      clubRoles: user?.clubRoles,
    },
  })
}
