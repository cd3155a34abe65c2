import { graphql } from 'react-relay'
import type { Environment, RecordProxy } from 'relay-runtime'
import type { OrderClubChannelsMutation as Mutation } from '@/__generated__/OrderClubChannelsMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { changeClubChannels } from '../changeClubChannels'
import { getClubChannelsId } from '../getClubChannelsId'
import { putInOrder } from './putInOrder'

/** By session, the order that is being saved. */
const running = new WeakMap<Environment, Promise<unknown>>()

const send = (environment: Environment, clubId: string, partialChannelIds: readonly string[]) =>
  mutate<Mutation>(environment, {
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
  })

export const OrderClubChannelsMutation = {
  /** Waits until the order before is saved, so that the last one stays. */
  commit(environment: Environment, clubId: string, channelIds: readonly string[]) {
    const sendNow = () => send(environment, clubId, channelIds)
    const saved = (running.get(environment) ?? Promise.resolve()).then(sendNow, sendNow)
    running.set(environment, saved)
    return saved
  },
}
