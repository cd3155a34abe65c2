import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { isChannelDeleted_Query } from '@/__generated__/isChannelDeleted_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks the backend. Without an answer, the channel counts as still there. */
export const isChannelDeleted = (environment: Environment, channelId: string): Promise<boolean> =>
  fetchData<isChannelDeleted_Query>(
    environment,
    graphql`
      query isChannelDeleted_Query($channelId: ID!) {
        channel(id: $channelId) {
          id
        }
      }
    `,
    { channelId },
  ).then(
    ({ channel }) => !channel,
    () => false,
  )
