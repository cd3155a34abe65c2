import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { fetchMessagesFromChatv2_Query as Query } from '@/__generated__/fetchMessagesFromChatv2_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import type { Direction, MessagePage } from '../store/LoadedMessages'
import { historyMessageToChatMessage } from './historyMessageToChatMessage'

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
 * Fetches the messages next to the cursor. Whether the one at the cursor is among them is up to the backend. Messages
 * that have no row in the chat are left out. If that leaves nothing of a page, the next one is fetched as well.
 * Otherwise, somebody could hide what others have written behind a page of unreadable messages.
 */
export async function fetchMessagesFromChatv2(
  environment: Environment,
  channel: Channel,
  { count, direction, cursor = '' }: PageRequest,
): Promise<MessagePage> {
  const { id: channelId, club } = channel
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
            messageId
            ...historyMessageToChatMessage_wrapper
          }
        }
      }
    `,
    {
      input: {
        channelId,
        // The extra one shows whether there are more.
        count: count + 1,
        before: direction === 'up' ? cursor : '',
        after: direction === 'down' ? cursor : '',
        cursorsAreMessageIds: true,
      },
      hasClubId: Boolean(club),
      clubId: club?.id ?? '',
    },
    { asksAgain: true },
  )
  const found = messagesFromHistoryV2?.messages ?? []
  const hasMore = found.length > count
  const page = !hasMore ? found : direction === 'up' ? found.slice(1) : found.slice(0, count)
  const wanted = page.flatMap((wrapper) => wrapper ?? [])
  const messages = wanted.flatMap((wrapper) => historyMessageToChatMessage(wrapper) ?? [])
  const end = direction === 'up' ? wanted[0] : wanted.at(-1)
  const hasNews = messages.some(({ chatv2MessageId }) => chatv2MessageId !== cursor)
  if (!hasMore || hasNews || !end || end.messageId === cursor) return { messages, hasMore }
  const next = await fetchMessagesFromChatv2(environment, channel, {
    count,
    direction,
    cursor: end.messageId,
  })
  return { ...next, messages: [...next.messages, ...messages] }
}
