import { createContext, useContext } from 'react'

/** A chat that belongs to something on the map. */
export interface PlaceChat {
  /** The game under which it runs. */
  gameShortCode: string
  /** The map object. */
  entityId: string
  /** The chat that the person leaves for it: nobody is in two. */
  currentEphemeralChatId: string | undefined
}

export interface PoiChat {
  /** Resolves also when it has failed, and has told the person then. */
  joinPoiChat(chat: PlaceChat): Promise<void>
  viewPoiChat(mapObjectId: string): void
}

/** Null where places have no chats. */
export const PoiChatContext = createContext<PoiChat | null>(null)

export const usePoiChat = (): PoiChat | null => useContext(PoiChatContext)
