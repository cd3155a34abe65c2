import { createContext, useContext } from 'react'

export interface CoachmarkIntent {
  /** True when a link has opened the app to do something, where hints would be in the way. They wait for the next start. */
  hasCoachmarkBlockingIntent: boolean
  setHasCoachmarkBlockingIntent(hasIntent: boolean): void
  /** True until that is done, or what a later link has asked for. Whatever else greets people comes afterwards. */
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
