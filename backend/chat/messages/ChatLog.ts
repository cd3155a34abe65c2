import { compareMessageIds, messageIdFromTime } from '../../../src/chat/core/message/messageId'
import { createPast } from '../past/createPast'
import { createStoredMessage, type StoredMessage, type WrittenMessage } from './StoredMessage'

/** How many of these messages there are up to the one with this id, which counts, too. The oldest has to come first. */
export const countUntil = (messages: readonly StoredMessage[], id: string): number =>
  messages.findLastIndex(({ messageId }) => compareMessageIds(messageId, id) <= 0) + 1

/** Everything that was written, by channel. The past of a conversation is made up when somebody first reads it. */
export class ChatLog {
  /** Called with each new message. */
  onMessage: ((message: StoredMessage, channelId: string) => void) | undefined
  private readonly channels = new Map<string, StoredMessage[]>()
  private readonly deleted: StoredMessage[] = []
  private readonly startMs = Date.now()
  private latestId = 0n

  /** The oldest one first. */
  get(channelId: string): StoredMessage[] {
    const known = this.channels.get(channelId)
    if (known) return known
    const past = createPast(channelId, this.startMs)
    this.channels.set(channelId, past)
    return past
  }

  /** Finds a message by the id that its sender's device has given it, even if it was deleted. */
  findSent(channelId: string, clientId: string): StoredMessage | undefined {
    const isWanted = ({ id }: StoredMessage) => id === clientId
    return this.get(channelId).findLast(isWanted) ?? this.deleted.find(isWanted)
  }

  findDeleted(id: string): StoredMessage | undefined {
    return this.deleted.find(({ messageId }) => messageId === id)
  }

  add(channelId: string, senderId: string, message: WrittenMessage): StoredMessage {
    const now = BigInt(messageIdFromTime())
    // Two messages in the same millisecond need different ids, too.
    this.latestId = now > this.latestId ? now : this.latestId + 1n
    const stored = createStoredMessage(String(this.latestId), senderId, message)
    this.get(channelId).push(stored)
    this.onMessage?.(stored, channelId)
    return stored
  }

  remove(channelId: string, message: StoredMessage): void {
    const messages = this.get(channelId)
    messages.splice(messages.indexOf(message), 1)
    this.deleted.push(message)
  }

  /**
   * Counts messages after this id that none of these people has written; by default, those since the backend's start.
   */
  countUnread(channelId: string, exceptBy: readonly string[], readUntil?: string): number {
    if (!readUntil && !this.channels.has(channelId)) return 0
    const messages = this.get(channelId)
    return messages
      .slice(countUntil(messages, readUntil ?? messageIdFromTime(this.startMs)))
      .filter(({ senderId, isHiddenByServer }) => !exceptBy.includes(senderId) && !isHiddenByServer).length
  }
}
