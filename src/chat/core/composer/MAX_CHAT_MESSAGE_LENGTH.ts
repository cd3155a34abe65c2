/** In characters of text without formatting. */
export const MAX_CHAT_MESSAGE_LENGTH = 2000
