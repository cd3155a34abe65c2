import { createContext } from 'react'

/** Called before a page that could not be drawn is drawn anew, to forget what it may have failed over. */
export const PageRetryContext = createContext(() => {})
