import type { Environment } from 'relay-runtime'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import type { ChatMessage } from '../core/message/ChatMessage'
import { getCurrentChatId } from './presence/getCurrentChatId'
import { JoinEphemeralChatMutation } from './presence/JoinEphemeralChatMutation'
import { SendEphemeralChatMessageMutation } from './SendEphemeralChatMessageMutation'

interface PlaceChat {
  readonly id: string
  readonly gameShortCode: string
  readonly entityType: string
  readonly entityId: string
  readonly channel: { readonly id: string }
}

/**
 * Sends a message to the chat of a place. The backend accepts it only from members. After some minutes without a
 * network, people are no longer members, so they join again first. Rejects with the whole error.
 */
export async function sendToPlace(
  environment: Environment,
  chat: PlaceChat,
  message: ChatMessage,
  files: readonly File[],
) {
  const send = () => SendEphemeralChatMessageMutation.commit(environment, chat.channel.id, message, files)
  try {
    return await send()
  } catch (failure) {
    if (getFailureKind(failure) !== 'refused' || getCurrentChatId(environment, message.sender.id) !== chat.id)
      throw failure
    await JoinEphemeralChatMutation.commit(environment, { ...chat, currentEphemeralChatId: chat.id })
    return send()
  }
}
