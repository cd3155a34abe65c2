import { graphql } from 'react-relay'
import { commitLocalUpdate, type Environment, type RecordProxy } from 'relay-runtime'
import type { createChannelOnce_Query } from '@/__generated__/createChannelOnce_Query.graphql'
import { ChannelType } from '@/chat/conversation/ChannelType'
import { fetchData } from '@/core/graphql/fetchData'
import { DEFAULT_DISPLAY_ERROR } from '@/core/graphql/graphQLErrors'
import { getClubChannelsId } from '../getClubChannelsId'
import { CreateChannelMutation } from './CreateChannelMutation'

/** The ids of the channels on the club's page. */
function readListedIds(environment: Environment, clubId: string): string[] {
  let edges: RecordProxy[] = []
  commitLocalUpdate(environment, (store) => {
    edges = store.get(getClubChannelsId(clubId))?.getLinkedRecords('edges') ?? []
  })
  return edges.map((edge) => edge.getLinkedRecord('node')!.getDataID())
}

/**
 * Returns a function that creates a text channel, and can be called again after it has failed. If only the response was
 * lost, the channel exists, and the next call makes no second one.
 */
export function createChannelOnce(environment: Environment, clubId: string) {
  /** By the name of each channel that may exist or not, those that were there before. */
  const unanswered = new Map<string, readonly string[]>()

  const isCreated = async (name: string, formerIds: readonly string[]) => {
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
    return clubChannels.some((channel) => channel.name === name && !formerIds.includes(channel.id))
  }

  return async (name: string): Promise<void> => {
    const formerIds = unanswered.get(name) ?? readListedIds(environment, clubId)
    if (unanswered.has(name) && (await isCreated(name, formerIds))) return
    try {
      await CreateChannelMutation.commit(environment, { clubId, name, type: ChannelType.TEXT })
    } catch (error) {
      if (error === DEFAULT_DISPLAY_ERROR) unanswered.set(name, formerIds)
      throw error
    }
  }
}
