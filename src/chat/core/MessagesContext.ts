import { type ComponentType, createContext, useContext } from 'react'
import type { Person } from '@/ui/people/PeopleContext'

export interface FriendPickerProps {
  /** People who can't be chosen, such as those who are there already. */
  hiddenUserIds?: readonly string[]
  updateSelectedUserIds: (userIds: string[]) => void
}

/** What is different about the messages inside a game. */
export interface MessagesOptions {
  /** For small differences, which are handled where they show. */
  isInGame?: boolean
  disableStickers?: boolean
  /** Takes the place of the list of friends with whom somebody can begin a conversation. */
  FriendPicker?: ComponentType<FriendPickerProps>
  /** Called when the person blocks somebody in the settings of a conversation. */
  onBlockUser?: (user: Person) => void
  /** Given to somebody who has no list to go back to. It is called when their last conversation closes. */
  returnToGame?: () => void
}

export const MessagesContext = createContext<MessagesOptions>({})

export const useMessagesOptions = (): MessagesOptions => useContext(MessagesContext)
