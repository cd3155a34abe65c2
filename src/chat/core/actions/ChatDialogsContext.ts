import { createContext, useContext } from 'react'
import type { ChatMessage } from '../message/ChatMessage'

export interface ChatDialogs {
  messageHasActions(message: ChatMessage): boolean
  /** Opens the drawer with all that the person can do with the message. */
  showMessageActionDrawer(message: ChatMessage): void
  /** Opens the emoji picker, to react to the message. */
  showReactionDrawer(message: ChatMessage): void
  /** Opens the list of those who have reacted to the message, beginning with one emoji. */
  showReactors(message: ChatMessage, emojiName: string): void
}

/** Outside an open chat, nothing can be done with a message. */
export const ChatDialogsContext = createContext<ChatDialogs>({
  messageHasActions: () => false,
  showMessageActionDrawer: () => {},
  showReactionDrawer: () => {},
  showReactors: () => {},
})

export const useChatDialogs = (): ChatDialogs => useContext(ChatDialogsContext)
