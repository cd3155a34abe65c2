import { randomUUID } from 'node:crypto'
import type { ChatAttachment, ChatMessage } from '../../../src/chat/core/message/ChatMessage'

/** A message as its sender's app has made it. */
export type WrittenMessage = Pick<
  ChatMessage,
  'id' | 'version' | 'category' | 'messageType' | 'sentAt' | 'content'
> & { metadata: Record<string, unknown>; attachments: ChatAttachment[] }

export interface StoredMessage extends WrittenMessage {
  messageId: string
  senderId: string
  /** Only set for somebody whose account is gone. */
  senderName?: string
  hasBeenEdited: boolean
  /** What moderation has decided. */
  moderationStatus: 'allow' | 'flagged' | 'pending_review' | ''
  pinnedById: string | null
  isHiddenByServer: boolean
  /** For each emoji, the ids of the people who have reacted with it. */
  reactions: Map<string, string[]>
}

/** By default a text that is sent now. */
export const writeMessage = (content: string, changes: Partial<WrittenMessage> = {}): WrittenMessage => ({
  id: changes.id ?? `quillmar-chat-message:${randomUUID()}`,
  version: '1.2',
  category: 'chat-message',
  messageType: 'markdown',
  sentAt: Date.now(),
  content,
  metadata: { markdown: content },
  attachments: [],
  ...changes,
})

export const createStoredMessage = (
  messageId: string,
  senderId: string,
  message: WrittenMessage,
): StoredMessage => ({
  messageId,
  senderId,
  hasBeenEdited: false,
  moderationStatus: 'allow',
  pinnedById: null,
  isHiddenByServer: false,
  reactions: new Map(),
  ...message,
})
