import { graphql } from 'react-relay'
import { commitLocalUpdate, type Environment, type RecordProxy } from 'relay-runtime'
import type { createChannelOnce_Query } from '@/__generated__/createChannelOnce_Query.graphql'
import { ChannelType } from '@/chat/conversation/ChannelType'
import { createOnce } from '@/core/graphql/createOnce'
import { fetchData } from '@/core/graphql/fetchData'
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

/** Returns a function that creates a text channel. It can be called again after a failure, even with another name. */
export function createChannelOnce(environment: Environment, clubId: string) {
  let formerIds: readonly string[] | undefined

  return createOnce({
    async find(tries: readonly string[], name) {
      if (!tries.includes(name)) return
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
      return clubChannels.find((channel) => channel.name === name && !formerIds!.includes(channel.id))
    },
    async create(name) {
      formerIds ??= readListedIds(environment, clubId)
      await CreateChannelMutation.commit(environment, { clubId, name, type: ChannelType.TEXT })
    },
    // The channel was found by its name, which is all there is to save.
    async update() {},
  })
}
