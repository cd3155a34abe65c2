import { messageIdFromTime } from '../../../src/chat/core/message/messageId'
import { createHistory } from './createHistory'
import { createStoredMessage, type StoredMessage, type WrittenMessage } from './StoredMessage'

/** Everything that was written, by channel. The past of a conversation is made up when somebody first reads it. */
export class ChatLog {
  private readonly channels = new Map<string, StoredMessage[]>()
  private readonly startId = messageIdFromTime()
  private latestId = 0n

  /** The oldest one first. */
  get(channelId: string): StoredMessage[] {
    const known = this.channels.get(channelId)
    if (known) return known
    const history = createHistory(channelId)
    this.channels.set(channelId, history)
    return history
  }

  add(channelId: string, senderId: string, message: WrittenMessage): StoredMessage {
    const now = BigInt(messageIdFromTime())
    // Two messages of one millisecond have different ids, too.
    this.latestId = now > this.latestId ? now : this.latestId + 1n
    const stored = createStoredMessage(String(this.latestId), senderId, message)
    this.get(channelId).push(stored)
    return stored
  }

  /** Messages of others after this id; by default, those since the backend has started. */
  countUnread(channelId: string, personId: string, readUntil?: string): number {
    if (!readUntil && !this.channels.has(channelId)) return 0
    const limit = BigInt(readUntil ?? this.startId)
    const unread = this.get(channelId).filter(
      ({ messageId, senderId }) => senderId !== personId && BigInt(messageId) > limit,
    )
    return unread.length
  }

  remove(channelId: string, message: StoredMessage): void {
    const messages = this.get(channelId)
    messages.splice(messages.indexOf(message), 1)
  }
}
