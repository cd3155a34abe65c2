import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  fetchMessagesFromChatv2_Query$data as Data,
  fetchMessagesFromChatv2_Query as Query,
} from '@/__generated__/fetchMessagesFromChatv2_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import type { ChatMessage } from '../message/ChatMessage'
import { readMessage } from '../message/readMessage'
import type { Direction, MessagePage } from '../store/LoadedMessages'

type QuillmarMessageWrapper = NonNullable<Data['messagesFromHistoryV2']>['messages'][number]

/** Their sender's present name and picture win over those that were sent with the message. */
export function historyMessageToChatMessage(wrapper: QuillmarMessageWrapper): ChatMessage | undefined {
  const { message, messageId, ...state } = wrapper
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

export interface Channel {
  readonly id: string
  /** Only a text channel of a club has one. */
  readonly club?: { readonly id: string } | null
}

export interface PageRequest {
  readonly count: number
  readonly direction: Direction
  /** The server id at which the page begins. Without one, it is the newest page. */
  readonly cursor?: string
}

/**
 * The messages beside the cursor, from the network. The one at the cursor comes with the older ones. What no client could
 * have written is left out.
 */
export async function fetchMessagesFromChatv2(
  environment: Environment,
  { id: channelId, club }: Channel,
  { count, direction, cursor = '' }: PageRequest,
): Promise<MessagePage> {
  const { messagesFromHistoryV2 } = await fetchData<Query>(
    environment,
    graphql`
      query fetchMessagesFromChatv2_Query(
        $input: MessagesFromHistoryV2Input!
        $hasClubId: Boolean!
        $clubId: ID!
      ) {
        messagesFromHistoryV2(input: $input) {
          messages {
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
        }
      }
    `,
    {
      input: {
        channelId,
        // One more tells whether that is all.
        count: count + 1,
        before: direction === 'up' ? cursor : '',
        after: direction === 'down' ? cursor : '',
        cursorsAreMessageIds: true,
      },
      hasClubId: Boolean(club),
      clubId: club?.id ?? '',
    },
  )
  const found = messagesFromHistoryV2?.messages ?? []
  const hasMore = found.length > count
  const wanted = !hasMore ? found : direction === 'up' ? found.slice(1) : found.slice(0, count)
  return { messages: wanted.flatMap((wrapper) => historyMessageToChatMessage(wrapper) ?? []), hasMore }
}
