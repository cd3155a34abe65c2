import { createContext, useContext } from 'react'

export interface CoachmarkIntent {
  /** The app was opened to do something. Hints would be in the way. */
  hasCoachmarkBlockingIntent: boolean
  setHasCoachmarkBlockingIntent(hasIntent: boolean): void
}

export const CoachmarkIntentContext = createContext<CoachmarkIntent>({
  hasCoachmarkBlockingIntent: false,
  setHasCoachmarkBlockingIntent: () => {},
})

export const useCoachmarkIntent = (): CoachmarkIntent => useContext(CoachmarkIntentContext)
