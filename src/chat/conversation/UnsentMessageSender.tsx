import { useEffect } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UnsentMessageSender_Query } from '@/__generated__/UnsentMessageSender_Query.graphql'
import { SendChatMessageMutation } from '@/clubs/channels/chat/SendChatMessageMutation'
import { fetchData } from '@/core/graphql/fetchData'
import { REFUSAL_WITHOUT_REASON } from '@/core/graphql/graphQLErrors'
import { retryOnRecovery } from '@/core/graphql/retryOnRecovery'
import { lastPerson } from '@/core/session/lastPerson'
import { isBlockedNow } from '@/users/blocked/isBlockedNow'
import { SLOW_MODE_MS } from '../core/sending/SLOW_MODE_MS'
import { UnsentMessageStore } from '../core/sending/UnsentMessageStore'
import { ChannelType } from './ChannelType'
import { SendDirectMessageMutation } from './SendDirectMessageMutation'

/** A club can have thousands of members, so they are only loaded for conversations that need them. */
const fetchChannel = (environment: Environment, channelId: string, withMembers: boolean) =>
  fetchData<UnsentMessageSender_Query>(
    environment,
    graphql`
      query UnsentMessageSender_Query($channelId: ID!, $withMembers: Boolean!) {
        me {
          id
          blockedUsers {
            id
          }
        }
        channel(id: $channelId) {
          id
          type
          isSlowModeEnabled
          club {
            id
          }
          members @include(if: $withMembers) {
            id
          }
        }
      }
    `,
    { channelId, withMembers },
  )

/** Lets the conversation's own outbox send what had not arrived, although nobody has opened the conversation yet. */
async function resume(environment: Environment, channelId: string): Promise<void> {
  const { me, channel } = await retryOnRecovery(() => fetchChannel(environment, channelId, false))
  // The chat of a place only takes messages from people who are there.
  if (!me || !channel || !Object.values<string>(ChannelType).includes(channel.type)) return
  const { commit } = channel.club ? SendChatMessageMutation : SendDirectMessageMutation
  // Most starts don't need this code.
  const { getChatManager } = await import('../core/history/getChatManager')
  const { outbox } = getChatManager(environment, channel)
  outbox.pauseMs = channel.isSlowModeEnabled ? SLOW_MODE_MS : 0
  await outbox.resume(me.id, async (message, files) => {
    if (channel.type === ChannelType.DM_ONE_ONE) {
      const { channel } = await fetchChannel(environment, channelId, true)
      // They may have blocked the other person after writing the message.
      if (channel?.members?.some(({ id }) => isBlockedNow(environment, id))) throw REFUSAL_WITHOUT_REASON
    }
    return (await commit(environment, channelId, message, files))?.chatv2MessageId
  })
}

/** Sends what had not arrived when the app was closed, since people assume that it did. */
export function UnsentMessageSender() {
  const environment = useRelayEnvironment()
  useEffect(() => {
    const unsent = UnsentMessageStore.findAll(lastPerson.getId())
    for (const channelId of new Set(unsent.map(({ channelId }) => channelId)))
      resume(environment, channelId).catch(() => {})
  }, [environment])
  return null
}
