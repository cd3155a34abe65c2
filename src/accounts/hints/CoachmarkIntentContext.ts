import { createContext, useContext } from 'react'

export interface CoachmarkIntent {
  /** True if a link has opened the app for something that hints would disturb. They wait for the next start. */
  hasCoachmarkBlockingIntent: boolean
  setHasCoachmarkBlockingIntent(hasIntent: boolean): void
  /** True until that is done, or whatever a later link has asked for. Anything else that greets people waits for it. */
  isIntentPending: boolean
  setIsIntentPending(isPending: boolean): void
}

export const CoachmarkIntentContext = createContext<CoachmarkIntent>({
  hasCoachmarkBlockingIntent: false,
  setHasCoachmarkBlockingIntent: () => {},
  isIntentPending: false,
  setIsIntentPending: () => {},
})

export const useCoachmarkIntent = (): CoachmarkIntent => useContext(CoachmarkIntentContext)
