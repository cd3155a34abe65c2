import { createContext } from 'react'

/** When the list around was last loaded, in milliseconds. When it changes, cards load their own data again, too. */
export const LastLoadedContext = createContext(0)
