import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { SendEphemeralChatMessageMutation as Mutation } from '@/__generated__/SendEphemeralChatMessageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { buildUploadables } from '@/core/graphql/uploadables'
import { SendStickerMessageMutation } from '../core/composer/buttons/stickers/SendStickerMessageMutation'
import type { ChatMessage } from '../core/message/ChatMessage'
import { ChatMessageType } from '../core/message/ChatMessageType'
import { extractMessagePayload } from '../core/message/extractMessagePayload'

export const SendEphemeralChatMessageMutation = {
  /** Rejects with the whole error. */
  commit(environment: Environment, channelId: string, message: ChatMessage, sent: readonly File[]) {
    if (message.messageType === ChatMessageType.STICKER)
      return SendStickerMessageMutation.commit(environment, channelId, message)
    const { uploadables, files } = buildUploadables(sent, 'input.files')
    return mutate<Mutation>(environment, {
      mutation: graphql`
        mutation SendEphemeralChatMessageMutation($input: SendEphemeralChatMessageInput!) {
          sendEphemeralChatMessage(input: $input) {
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
