import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteMessageMutation as Mutation } from '@/__generated__/DeleteMessageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const DeleteMessageMutation = {
  /** A push tells everybody who has the conversation open. */
  commit: (environment: Environment, channelId: string, chatv2MessageId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteMessageMutation($input: DeleteMessageInput!) {
          deleteMessage(input: $input) {
            chatv2MessageId
          }
        }
      `,
      variables: { input: { channelId, chatv2MessageId, pubnubTimetoken: '' } },
    }),
}
