import { createContext, useContext } from 'react'
import type { ChatAttachment } from '../message/ChatMessage'

/** A picture that is about to be sent. Its `url` is a data URL. */
export interface InputAttachment extends ChatAttachment {
  readonly id: string
  readonly file: File
}

/** The message that somebody is writing, for the buttons beside it. */
export interface ChatInput {
  /** Adds a picture. After the third one, nothing is added. */
  addAttachment(attachment: InputAttachment): void
}

export const ChatInputContext = createContext<ChatInput>({ addAttachment: () => {} })

export const useChatInput = (): ChatInput => useContext(ChatInputContext)
