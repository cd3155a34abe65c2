import { createContext, useContext } from 'react'
import type { PoiChatType } from './PoiChatType'

/** Which chat to join. */
export interface ChatToJoin {
  /** The code of the game that the chat belongs to. */
  gameShortCode: string
  /** A `PoiChatType`. */
  entityType: string
  /** The id of the map object or of the raid's lobby. */
  entityId: string
  /** The place chat that the person is in now. Joining another one takes them out of it, as nobody can be in two. */
  currentEphemeralChatId: string | undefined
}

/** What people can do with the chats of places, which open in a drawer over the page. */
export interface PoiChat {
  /** Opens the drawer. People who are not in the chat yet join it there. */
  viewPoiChat(entityId: string, type?: PoiChatType): void
  /** Closes the drawer. The person stays in the chat. */
  hidePoiChat(): void
  /**
   * Never rejects: if joining fails, the person is told. Resolves to whether the chat should open all the same, which
   * it should not if they have turned to something else in the meantime.
   */
  joinPoiChat(chat: ChatToJoin): Promise<boolean>
  /** Closes the drawer, too, and tells the person whether they have left. Never rejects. */
  leavePoiChat(currentEphemeralChatId: string): Promise<void>
}

/** Null where places have no chats. */
export const PoiChatContext = createContext<PoiChat | null>(null)

export const usePoiChat = (): PoiChat | null => useContext(PoiChatContext)
