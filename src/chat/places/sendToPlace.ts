import { commitLocalUpdate, type Environment } from 'relay-runtime'
import type { ChatMessage } from '../core/message/ChatMessage'
import { isRefusal } from '../core/sending/SendQueue'
import { JoinEphemeralChatMutation } from './JoinEphemeralChatMutation'
import type { PoiChatType } from './PoiChatType'
import { SendEphemeralChatMessageMutation } from './SendEphemeralChatMessageMutation'

interface PlaceChat {
  readonly id: string
  readonly gameShortCode: string
  readonly entityType: string
  readonly entityId: string
  readonly channel: { readonly id: string }
}

/** Whether the person is in this chat, as far as they know themselves. */
function isIn(environment: Environment, userId: string, chatId: string): boolean {
  let currentId: string | undefined
  commitLocalUpdate(environment, (store) => {
    currentId = store.get(userId)?.getLinkedRecord('currentEphemeralChat')?.getDataID()
  })
  return currentId === chatId
}

/**
 * Sends a message to the chat of a place. The backend takes it only from members, and whoever was without a network for some
 * minutes is none any more. So they join again first. Rejects with the whole error.
 */
export async function sendToPlace(
  environment: Environment,
  { id, gameShortCode, entityType, entityId, channel }: PlaceChat,
  message: ChatMessage,
  files: readonly File[],
) {
  const send = () => SendEphemeralChatMessageMutation.commit(environment, channel.id, message, files)
  try {
    return await send()
  } catch (failure) {
    if (!isRefusal(failure) || !isIn(environment, message.sender.id, id)) throw failure
    await JoinEphemeralChatMutation.commit(environment, {
      gameShortCode,
      entityType: entityType as PoiChatType,
      entityId,
      currentEphemeralChatId: id,
    })
    return send()
  }
}
