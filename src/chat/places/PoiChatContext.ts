import { createContext, useContext } from 'react'

/** Which chat to join: that of something on the map. */
interface ChatToJoin {
  /** The code of the game that the chat belongs to. */
  gameShortCode: string
  /** The map object's id. */
  entityId: string
  /** The place chat that the person is in now. They leave it by joining, as nobody can be in two. */
  currentEphemeralChatId: string | undefined
}

/** What people can do with the chats of places. */
interface PoiChat {
  /** Never rejects. When joining fails, it shows an error itself. */
  joinPoiChat(chat: ChatToJoin): Promise<void>
  viewPoiChat(mapObjectId: string): void
}

/** Null where places have no chats. */
export const PoiChatContext = createContext<PoiChat | null>(null)

export const usePoiChat = (): PoiChat | null => useContext(PoiChatContext)
