import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ShareMapObjectMutation as Mutation } from '@/__generated__/ShareMapObjectMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

interface Share {
  channelId: string
  mapObjectId: string
}

export const ShareMapObjectMutation = {
  /** Sends something on the map to a conversation. */
  commit: (environment: Environment, { channelId, mapObjectId }: Share) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ShareMapObjectMutation($input: ShareMapObjectInput!) {
          shareMapObject(input: $input) {
            pubnubTimetokens
            chatv2MessageIds
          }
        }
      `,
      variables: { input: { channelIds: [channelId], mapObjectId } },
    }),
}
