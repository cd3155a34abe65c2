import type { ChatMessage } from '../message/ChatMessage'

/** The emoji with which people have reacted to a message, with their counts. */
export const MessageReactionsBar = (_: { message: ChatMessage }) => null
