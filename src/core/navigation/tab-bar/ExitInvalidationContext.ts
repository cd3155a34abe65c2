import { createContext } from 'react'

/** Tells the floating tab bar that a dock has changed, so that it finds its best place again. */
export const ExitInvalidationContext = createContext({
  lastExitUpdatedAt: Date.now(),
  invalidateCurrentExit: (): void => {},
})
