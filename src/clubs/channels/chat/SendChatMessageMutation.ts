import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { SendChatMessageMutation as Mutation } from '@/__generated__/SendChatMessageMutation.graphql'
import type { ChatMessage } from '@/chat/core/message/ChatMessage'
import { extractMessagePayload } from '@/chat/core/message/extractMessagePayload'
import { mutate } from '@/core/graphql/mutate'
import { buildUploadables } from '@/core/graphql/uploadables'

export const SendChatMessageMutation = {
  /** Rejects with the whole error. */
  commit(environment: Environment, channelId: string, message: ChatMessage, sent: readonly File[]) {
    const { uploadables, files } = buildUploadables(sent, 'input.files')
    return mutate<Mutation>(environment, {
      mutation: graphql`
        mutation SendChatMessageMutation($input: SendChatMessageInput!) {
          sendChatMessage(input: $input) {
            chatv2MessageId
          }
        }
      `,
      variables: { input: { channelId, ...extractMessagePayload(message), files } },
      uploadables,
      disableMutationInvalidation: true,
      rejectWith: 'error',
    })
  },
}
