import { createContext } from 'react'

/** Called before a failed page is rendered again, to clear cached data that may have made it fail. */
export const PageRetryContext = createContext(() => {})
