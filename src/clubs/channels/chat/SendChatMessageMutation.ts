import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { SendChatMessageMutation as Mutation } from '@/__generated__/SendChatMessageMutation.graphql'
import { SendStickerMessageMutation } from '@/chat/core/composer/buttons/stickers/SendStickerMessageMutation'
import type { ChatMessage } from '@/chat/core/message/ChatMessage'
import { ChatMessageType } from '@/chat/core/message/ChatMessageType'
import { extractMessagePayload } from '@/chat/core/message/extractMessagePayload'
import { mutate } from '@/core/graphql/mutate'
import { buildUploadables } from '@/core/graphql/uploadables'

export const SendChatMessageMutation = {
  /** Rejects with the whole error. */
  commit(environment: Environment, channelId: string, message: ChatMessage, sent: readonly File[]) {
    if (message.messageType === ChatMessageType.STICKER)
      return SendStickerMessageMutation.commit(environment, channelId, message)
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
