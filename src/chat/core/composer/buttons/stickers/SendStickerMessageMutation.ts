import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  SendStickerMessageMutation as Mutation,
  SendStickerMessageInput,
} from '@/__generated__/SendStickerMessageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const SendStickerMessageMutation = {
  /** `clientId` is the message's own id. Rejects with the whole error. */
  commit: (environment: Environment, input: SendStickerMessageInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation SendStickerMessageMutation($input: SendStickerMessageInput!) {
          sendStickerMessage(input: $input) {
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
