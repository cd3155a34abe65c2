import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { fetchMostRecentMessageForChannels_Query } from '@/__generated__/fetchMostRecentMessageForChannels_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Resolves to the id of each channel's newest message. Channels without messages are left out. */
export async function fetchMostRecentMessageForChannels(
  environment: Environment,
  channelIds: readonly string[],
): Promise<[channelId: string, messageId: string][]> {
  const { mostRecentMessageByChannel } = await fetchData<fetchMostRecentMessageForChannels_Query>(
    environment,
    graphql`
      query fetchMostRecentMessageForChannels_Query($input: MostRecentMessageByChannelInput!) {
        mostRecentMessageByChannel(input: $input) {
          mostRecentMessageMap
        }
      }
    `,
    { input: { channelIds } },
  )
  const newest: Record<string, string> = Object(mostRecentMessageByChannel.mostRecentMessageMap)
  return Object.entries(newest).filter(([, messageId]) => messageId !== '0')
}
