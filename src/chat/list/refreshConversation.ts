import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { refreshConversation_Query } from '@/__generated__/refreshConversation_Query.graphql'
import { commitPush } from '@/core/graphql/createGraphQLEnvironment'
import { fetchData } from '@/core/graphql/fetchData'
import { insertFirst, removeConversation } from './conversationList'

const LIST = 'dmChannelsConnection'

export type ConversationChange = 'added' | 'changed' | 'removed'

/**
 * Asks for a conversation and for who would like to begin one, wherever these show. One that was added comes first in the
 * list, unless it is a request.
 */
export async function refreshConversation(
  environment: Environment,
  channelId: string,
  change: ConversationChange,
): Promise<void> {
  if (change === 'removed') commitPush(environment, [LIST], (store) => removeConversation(store, channelId))
  const { me, channel } = await fetchData<refreshConversation_Query>(
    environment,
    graphql`
      query refreshConversation_Query($channelId: ID!) {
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
  const isRequest = me?.pendingMessageRequests.some(({ channel }) => channel?.id === channelId)
  if (change === 'added' && channel && !isRequest)
    commitPush(environment, [LIST], (store) => insertFirst(store, channelId))
}
