import { createContext } from 'react'

/** Tells the floating tab bar that a dock changed, so that it looks for its best place again. */
export const ExitInvalidationContext = createContext({
  lastExitUpdatedAt: Date.now(),
  invalidateCurrentExit: (): void => {},
})
