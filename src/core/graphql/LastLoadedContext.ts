import { createContext } from 'react'

/** When the surrounding list was last loaded, in milliseconds. When this changes, cards reload their own data, too. */
export const LastLoadedContext = createContext(0)
