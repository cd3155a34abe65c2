import type { Environment } from 'relay-runtime'
import type { ChatMessage } from '../../message/ChatMessage'
import { getSendQueue } from '../../sending/SendQueue'
import type { MessageStore } from '../../store/MessageStore'
import type { WrittenText } from '../WrittenText'
import { EditMessageMutation } from './EditMessageMutation'

/**
 * Edits a message in the list at once, and on the server when its turn comes among everything else that is being sent.
 * Rejects if it was not edited there, and puts the old text back.
 */
export async function editMessage(
  environment: Environment,
  channelId: string,
  store: MessageStore,
  message: ChatMessage,
  { plainText: content, markdown, mentions, hashtags }: WrittenText,
): Promise<void> {
  const { id } = message
  const before = store.find(id) ?? message
  const metadata = { ...before.metadata, markdown, mentions, hashtags }
  store.changeNow({ id, change: (known) => ({ ...known, content, metadata, hasBeenEdited: true }) })
  const input = {
    channelId,
    chatv2MessageId: message.chatv2MessageId!,
    content,
    markdown,
    mentionedUserIds: mentions.map(({ id }) => id),
    hashtagChannelIds: hashtags.map(({ id, channelId = id }) => channelId),
  }
  try {
    await getSendQueue(environment).add({ send: () => EditMessageMutation.commit(environment, input) })
  } catch (failure) {
    // If a push has repeated the new text, the server has saved it.
    const known = store.find(id)
    if (known && known.metadata !== metadata && known.metadata.markdown === markdown) return
    const { content, hasBeenEdited } = before
    store.changeNow({
      id,
      change: (known) =>
        known.metadata === metadata ? { ...known, content, metadata: before.metadata, hasBeenEdited } : known,
    })
    throw failure
  }
}
