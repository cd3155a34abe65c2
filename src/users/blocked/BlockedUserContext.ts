import { createContext, useContext } from 'react'

export interface BlockedUsers {
  /** Whether the person has blocked this user. */
  isUserBlocked(userId: string): boolean
  hasUserBlockedMe(userId: string): boolean
}

export const BlockedUserContext = createContext<BlockedUsers>({
  isUserBlocked: () => false,
  hasUserBlockedMe: () => false,
})

/** Says whom the person has blocked, and who has blocked them. */
export const useBlockedUsers = (): BlockedUsers => useContext(BlockedUserContext)
