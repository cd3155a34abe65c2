import { createContext, useContext } from 'react'

export interface UserInteraction {
  /** Milliseconds since 1970 by key. */
  interactionHistory: Readonly<Record<string, number>>
  hasSeen(key: string): boolean
  /** Remembers it on all devices of the person. It never fails; what was seen before is sent again only by `force`. */
  markInteraction(key: string, force?: boolean): Promise<void>
}

export const UserInteractionContext = createContext<UserInteraction>({
  interactionHistory: {},
  hasSeen: () => false,
  markInteraction: async () => {},
})

/** For hints that show once and choices that are asked once: `InteractionHistoryKey` names them. */
export const useUserInteraction = (): UserInteraction => useContext(UserInteractionContext)
