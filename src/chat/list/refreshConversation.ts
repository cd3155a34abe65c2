import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { refreshConversation_Query } from '@/__generated__/refreshConversation_Query.graphql'
import { collectPushesUntil, commitPush } from '@/core/graphql/createGraphQLEnvironment'
import { fetchData } from '@/core/graphql/fetchData'
import { insertFirst, removeConversation } from './conversationList'

const LIST = 'dmChannelsConnection'

export type ConversationChange = 'added' | 'changed' | 'removed'

/**
 * Reloads a conversation, the requests, and what is unread everywhere, wherever these show. A conversation that was
 * added comes first in the list, unless it is a request.
 */
export async function refreshConversation(
  environment: Environment,
  channelId: string,
  change: ConversationChange,
): Promise<void> {
  if (change === 'removed') commitPush(environment, [LIST], (store) => removeConversation(store, channelId))
  const answer = fetchData<refreshConversation_Query>(
    environment,
    graphql`
      query refreshConversation_Query($channelId: ID!) {
        unreadDirectMessagesCount
        me {
          ...MessageRequestsView_me
          pendingMessageRequests {
            channel {
              id
            }
          }
        }
        channel(id: $channelId) {
          ...DmConnectionLoader_channel @relay(mask: false)
        }
      }
    `,
    { channelId },
  )
  const [{ me, channel }, heard] = await collectPushesUntil(environment, answer, ['unreadMessageCount'])
  const isRequest = me?.pendingMessageRequests.some(({ channel }) => channel?.id === channelId)
  if (change !== 'added' || !channel || isRequest) return
  commitPush(environment, [LIST], (store) => insertFirst(store, channelId))
  // A conversation in which somebody has written since goes above this one.
  for (const apply of heard) apply()
}
