import type { Environment } from 'relay-runtime'
import { retryOnRecovery } from '@/core/graphql/retryOnRecovery'
import { logError } from '@/core/reporting/logError'
import type { ChannelHistory } from '../history/ChannelHistory'
import type { ChatMessage } from '../message/ChatMessage'
import { UnsentMessageStore } from '../sending/UnsentMessageStore'
import { DeleteMessageMutation } from './DeleteMessageMutation'

/** Deletes messages of one conversation for everybody, even while they are still on their way. */
export class MessageDeleter {
  /** The authors' ids of messages that were deleted before they had arrived, by the ids of the messages. */
  private readonly withdrawn = new Map<string, string>()

  constructor(
    private readonly environment: Environment,
    private readonly channelId: string,
    private readonly history: ChannelHistory,
  ) {}

  /** Rejects if the server keeps the message. One that has not arrived is deleted as soon as it turns up there. */
  async delete(message: ChatMessage): Promise<void> {
    const { id, chatv2MessageId, sender } = message
    if (chatv2MessageId) return this.deleteFromServer(chatv2MessageId)
    this.withdrawn.set(id, sender.id)
    // If the app is closed before the network is back, the next start calls this again. It needs no text for that.
    const emptied = { content: '', metadata: { isWithdrawn: true }, attachments: [] }
    UnsentMessageStore.keep(this.channelId, { ...message, ...emptied })
    // Perhaps only the answer was lost. Then the message is on this page, and the outbox calls `deleteWithdrawn`.
    retryOnRecovery(() => this.history.fetchNewest())
      .then(() => UnsentMessageStore.forget(id))
      .catch(() => {})
  }

  /** For each message that turns up on the server. Deletes it there if the person had deleted it before it arrived. */
  async deleteWithdrawn({ id, chatv2MessageId, sender }: ChatMessage): Promise<void> {
    // Somebody else's device may have copied the id.
    if (this.withdrawn.get(id) !== sender.id) return
    this.withdrawn.delete(id)
    try {
      await retryOnRecovery(() => this.deleteFromServer(chatv2MessageId!))
    } catch (error) {
      logError('DeleteMessageMutation', 'deleteWithdrawn', 'ChatManager', error)
    }
  }

  private async deleteFromServer(chatv2MessageId: string): Promise<void> {
    try {
      await DeleteMessageMutation.commit(this.environment, this.channelId, chatv2MessageId)
    } catch (failure) {
      // It may be gone all the same: the answer got lost, or somebody else has deleted it. Some backends return the
      // message at the cursor with the older ones, others with the newer, so this asks for both.
      const { messages } = await this.history.fetchAround(chatv2MessageId, 1)
      if (messages.some((message) => message.chatv2MessageId === chatv2MessageId)) throw failure
    }
  }
}
