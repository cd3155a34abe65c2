import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { createChannelOnce_Query } from '@/__generated__/createChannelOnce_Query.graphql'
import { ChannelType } from '@/chat/conversation/ChannelType'
import { fetchData } from '@/core/graphql/fetchData'
import { DEFAULT_DISPLAY_ERROR } from '@/core/graphql/graphQLErrors'
import { CreateChannelMutation } from './CreateChannelMutation'

/**
 * Returns a function that creates a text channel, and can be called again after it has failed. If only the response was
 * lost, the channel exists, and the next call makes no second one.
 */
export function createChannelOnce(environment: Environment, clubId: string) {
  const unanswered = new Set<string>()

  const isCreated = async (name: string) => {
    const { clubChannels } = await fetchData<createChannelOnce_Query>(
      environment,
      graphql`
        query createChannelOnce_Query($clubId: ID!) {
          clubChannels(clubId: $clubId) {
            id
            name
            type
          }
        }
      `,
      { clubId },
    )
    return clubChannels.some((channel) => channel.name === name)
  }

  return async (name: string): Promise<void> => {
    if (unanswered.has(name) && (await isCreated(name))) return
    try {
      await CreateChannelMutation.commit(environment, { clubId, name, type: ChannelType.TEXT })
    } catch (error) {
      if (error === DEFAULT_DISPLAY_ERROR) unanswered.add(name)
      throw error
    }
  }
}
