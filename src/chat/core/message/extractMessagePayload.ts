import type { ChatMessage } from './ChatMessage'

/** What the backend gets for a new message. Its pictures are sent as files beside it. */
export const extractMessagePayload = (message: ChatMessage) => ({
  payload: { ...message, attachments: [] },
  mentionedUserIds: message.metadata.mentions?.map(({ id }) => id) ?? [],
})
