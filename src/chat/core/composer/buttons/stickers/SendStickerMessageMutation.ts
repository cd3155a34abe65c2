import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { SendStickerMessageMutation as Mutation } from '@/__generated__/SendStickerMessageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { textOrNone } from '@/core/realtime/jsonReaders'
import type { ChatMessage } from '../../../message/ChatMessage'

export const SendStickerMessageMutation = {
  /** Rejects with the whole error. */
  commit: (environment: Environment, channelId: string, { id: clientId, metadata }: ChatMessage) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation SendStickerMessageMutation($input: SendStickerMessageInput!) {
          sendStickerMessage(input: $input) {
            pubnubTimetoken
            chatv2MessageId
          }
        }
      `,
      variables: { input: { channelId, clientId, stickerId: textOrNone(metadata.stickerId) } },
      disableMutationInvalidation: true,
      rejectWith: 'error',
    }),
}
