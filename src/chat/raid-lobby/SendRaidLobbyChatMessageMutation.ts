import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  SendRaidLobbyChatMessageMutation as Mutation,
  SendRaidLobbyChatMessageInput,
} from '@/__generated__/SendRaidLobbyChatMessageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const SendRaidLobbyChatMessageMutation = {
  /** `clientId` is the message's own id. Rejects with the whole error. */
  commit: (environment: Environment, input: SendRaidLobbyChatMessageInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation SendRaidLobbyChatMessageMutation($input: SendRaidLobbyChatMessageInput!) {
          sendRaidLobbyChatMessage(input: $input) {
            pubnubTimetoken
            chatv2MessageId
          }
        }
      `,
      variables: { input },
      disableMutationInvalidation: true,
      rejectWith: 'error',
    }),
}
