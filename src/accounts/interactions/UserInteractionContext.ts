import { createContext, useContext } from 'react'

export interface UserInteraction {
  /** When each interaction happened, in milliseconds since 1970. */
  interactionHistory: Readonly<Record<string, number>>
  hasSeen(key: string): boolean
  /** Saves the interaction in the person's account. Never rejects. A known one is sent again only with `force`. */
  markInteraction(key: string, force?: boolean): Promise<void>
}

export const UserInteractionContext = createContext<UserInteraction>({
  interactionHistory: {},
  hasSeen: () => false,
  markInteraction: async () => {},
})

/** For hints that are shown once and questions that are asked once. `InteractionHistoryKey` lists them. */
export const useUserInteraction = (): UserInteraction => useContext(UserInteractionContext)
