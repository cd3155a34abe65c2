import type { ChatMessage } from './ChatMessage'

/** What the backend gets of a new message. Its pictures travel as files beside it. */
export const extractMessagePayload = (message: ChatMessage) => ({
  payload: { ...message, attachments: [] },
  mentionedUserIds: message.metadata.mentions?.map(({ id }) => id) ?? [],
})
