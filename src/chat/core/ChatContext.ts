import { createContext, useContext } from 'react'
import { embeddedClientInfo } from '@/core/host/hostBridge'
import type { ReportContext } from '@/ui/people/ReportContext'
import type { ChatManager } from './history/ChatManager'
import type { ChatMessage, ChatUser } from './message/ChatMessage'
import type { Publish } from './sending/Outbox'

/** The chat in which a message is drawn. Its value stays the same while messages come and go. */
export interface Chat {
  channelId: string
  /** The group that the channel belongs to, if any. */
  clubId?: string
  /** The signed-in person. */
  user?: ChatUser
  /** Where people are met here, for reports. */
  reportContext?: ReportContext
  /** The code of the game whose players meet here. Badges from other games are hidden. */
  game?: string
  /** Only an open chat has one. A message that is shown elsewhere can't be changed. */
  manager?: ChatManager
  /** The people who have lit a flare at this chat's place. */
  userIdsWithBeacons?: readonly string[]
  /** The host of the raid that people talk about here, who is marked, too. */
  raidLobbyHostUserId?: string
  /** Whether the person may delete what others have written. */
  canAdminDeleteMessage?: boolean
  /** Whether people who have blocked the person are left out, because being here tells where they are. */
  hidesBlockers?: boolean
  /** Whether the person's own messages have to be kept. */
  hasLegalHold?: boolean
  enablePinnedMessages?: boolean
  /** Whether the person is only looking on: the backend accepts no reactions from them. */
  isVisitor?: boolean
  /**
   * Adds the person's own message to the end of the list, where they see it at once, and sends it. Resolves to whether
   * it has arrived. If not, the list offers to send it again.
   */
  send?(message: ChatMessage, publish: Publish): Promise<boolean>
  /** Scrolls to the end, which it loads first if older messages are open. */
  showNewest?(): Promise<void>
  /** Scrolls to a message by its server id. */
  jumpToMessage?(chatv2MessageId: string): void
  /** Puts a message into the composer for editing. Missing where the person can't write. */
  setMessageToEdit?(message: ChatMessage): void
}

export const ChatContext = createContext<Chat>({
  channelId: '',
  game: embeddedClientInfo.Game,
})

export const useChat = (): Chat => useContext(ChatContext)
