import { createContext, useContext } from 'react'
import { embeddedClientInfo } from '@/core/host/hostBridge'
import type { ReportContext } from '@/ui/people/ReportContext'
import type { ChatManager } from './history/ChatManager'
import type { ChatMessage, ChatUser } from './message/ChatMessage'
import type { Delivery } from './sending/Outbox'

/** The chat in which a message is drawn. Its value stays the same while messages come and go. */
export interface Chat {
  channelId: string
  /** The signed-in person. */
  user?: ChatUser
  /** Where people are met here. */
  reportContext?: ReportContext
  /** The code of the game whose players meet here. People don't show their badges of other games. */
  game?: string
  /** Only an open chat has one. A message that is shown elsewhere can't be changed. */
  manager?: ChatManager
  /** Who has lit a flare where this chat is. */
  userIdsWithBeacons?: readonly string[]
  /** Who hosts the raid that people talk about here. They are marked, too. */
  raidLobbyHostUserId?: string
  /** Whether the person may delete what others have written. */
  canAdminDeleteMessage?: boolean
  /** Their own messages have to be kept. */
  hasLegalHold?: boolean
  enablePinnedMessages?: boolean
  /** They only look on: the backend takes no reactions from them. */
  isVisitor?: boolean
  /**
   * Puts a message of the person's own at the end of the list, where they see it at once, and sends it. Resolves with
   * whether it has arrived; if not, the list offers to send it again.
   */
  send?(message: ChatMessage, delivery: Delivery): Promise<boolean>
  /** Scrolls to the end, and loads it where older messages are open. */
  showNewest?(): Promise<void>
  /** Scrolls to a message by its server id. */
  jumpToMessage?(chatv2MessageId: string): void
  /** Puts a message into the composer, to be changed. Missing where nobody writes. */
  setMessageToEdit?(message: ChatMessage): void
}

export const ChatContext = createContext<Chat>({
  channelId: '',
  game: embeddedClientInfo.Game,
})

export const useChat = (): Chat => useContext(ChatContext)
