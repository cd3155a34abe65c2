import { createContext } from 'react'

/** When the list around was last loaded, in milliseconds. What its cards have loaded by themselves is as old. */
export const LastLoadedContext = createContext(0)
