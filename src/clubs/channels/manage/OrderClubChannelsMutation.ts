import { graphql } from 'react-relay'
import type { Environment, RecordProxy } from 'relay-runtime'
import type { OrderClubChannelsMutation as Mutation } from '@/__generated__/OrderClubChannelsMutation.graphql'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'
import { changeClubChannels } from '../changeClubChannels'
import { getClubChannelsId } from '../getClubChannelsId'
import { putInOrder } from './putInOrder'

export const OrderClubChannelsMutation = {
  commit: (environment: Environment, clubId: string, partialChannelIds: readonly string[]) =>
    mutateInTurn<Mutation>(environment, {
      mutation: graphql`
        mutation OrderClubChannelsMutation($input: OrderClubChannelsInput!) {
          orderClubChannels(input: $input) {
            success
          }
        }
      `,
      variables: { input: { clubId, partialChannelIds } },
      mustSucceed: true,
      updater(store) {
        changeClubChannels(store, clubId, (channels) =>
          putInOrder(channels, partialChannelIds, (channel) => channel.getDataID()),
        )
        const page = store.get(getClubChannelsId(clubId))
        const edges = page?.getLinkedRecords('edges') as RecordProxy[] | undefined
        const getId = (edge: RecordProxy) => edge.getLinkedRecord('node')!.getDataID()
        if (edges) page!.setLinkedRecords(putInOrder(edges, partialChannelIds, getId), 'edges')
      },
    }),
}
