import type { TextKey } from '@/core/i18n/TextKey'
import { getBackendNow } from '@/core/time/getBackendNow'
import type { ChatAttachment, ChatMessage, ChatMessageMetadata, ChatUser } from './ChatMessage'
import { ChatMessageType } from './ChatMessageType'
import { QUILLMAR_BOT_USER } from './QUILLMAR_BOT_USER'

/** The format in which this client writes its texts. */
export const CHAT_MESSAGE_VERSION = '1.2'

const createChatMessage = (
  content: string,
  { id, username, avatarUrl, color, badges }: ChatUser,
  messageType: ChatMessageType,
  metadata: ChatMessageMetadata = {},
  attachments: readonly ChatAttachment[] = [],
): ChatMessage => ({
  version: CHAT_MESSAGE_VERSION,
  id: `quillmar-chat-message:${crypto.randomUUID()}`,
  category: 'chat-message',
  messageType,
  sender: { id, name: username, avatar: avatarUrl, color, badges },
  sentAt: getBackendNow(),
  content,
  metadata,
  attachments,
  reactions: [],
})

export const createMarkdownMessage = (
  content: string,
  user: ChatUser,
  metadata: ChatMessageMetadata,
  attachments?: readonly ChatAttachment[],
): ChatMessage => createChatMessage(content, user, ChatMessageType.MARKDOWN, metadata, attachments)

/** Only `stickerId` is sent to the server. */
export const createStickerMessage = (
  user: ChatUser,
  stickerName: string,
  stickerUrl: string,
  stickerId?: string,
): ChatMessage => createChatMessage('', user, ChatMessageType.STICKER, { stickerName, stickerUrl, stickerId })

/** One of the ready-made texts for the players of a raid. Everybody reads it in their own language. */
export const createCannedMessage = (user: ChatUser, cannedTextKey: string): ChatMessage =>
  createChatMessage('', user, ChatMessageType.CANNED, { cannedTextKey })

/** An answer that only the person sees. It comes after the message that was the newest at the time. */
export const createLocalMessage = (text: string, user: ChatUser, place?: string): ChatMessage => ({
  ...createChatMessage(text, user, ChatMessageType.LOCAL_MESSAGE),
  place,
})

/** What the person has written, and why it was not sent. */
export const createLocalErrorMessage = (text: string, user: ChatUser, place?: string): ChatMessage => ({
  ...createChatMessage(text, user, ChatMessageType.LOCAL_ERROR_MESSAGE),
  place,
})

/** A note about one of the person's messages, which only they see. */
export const createBotMessage = (noteKey: TextKey, originalMessage: ChatMessage): ChatMessage => ({
  ...createChatMessage('', QUILLMAR_BOT_USER, ChatMessageType.BOT_MESSAGE, { noteKey, originalMessage }),
  place: originalMessage.chatv2MessageId,
})
