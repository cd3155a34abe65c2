import { createContext, useContext } from 'react'
import type { ChatAttachment } from '../message/ChatMessage'

/** A picture that is about to be sent. Its `url` is a data URL. */
export interface InputAttachment extends ChatAttachment {
  readonly id: string
  readonly file: File
}

/** The message that somebody is writing, for the buttons beside it. */
export interface ChatInput {
  /**
   * Adds a picture, scaled down if it is too large to be sent. The person is told if it can't be read or sent. A fourth
   * picture is ignored. The message waits for one that is still to come. Rejects only if that never does.
   */
  addAttachment(file: File | Promise<File>): Promise<void>
}

export const ChatInputContext = createContext<ChatInput>({ addAttachment: async () => {} })

export const useChatInput = (): ChatInput => useContext(ChatInputContext)
