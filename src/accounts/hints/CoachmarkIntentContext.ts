import { createContext, useContext } from 'react'

export interface CoachmarkIntent {
  /** True when a link has opened the app to do something, where hints would be in the way. */
  hasCoachmarkBlockingIntent: boolean
  setHasCoachmarkBlockingIntent(hasIntent: boolean): void
}

export const CoachmarkIntentContext = createContext<CoachmarkIntent>({
  hasCoachmarkBlockingIntent: false,
  setHasCoachmarkBlockingIntent: () => {},
})

export const useCoachmarkIntent = (): CoachmarkIntent => useContext(CoachmarkIntentContext)
