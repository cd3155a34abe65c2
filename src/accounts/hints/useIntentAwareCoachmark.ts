import { useCoachmarkIntent } from './CoachmarkIntentContext'
import { type CoachmarkOptions, useCoachmark } from './useCoachmark'

/** A hint that keeps back from who has opened the app for a purpose of their own. */
export function useIntentAwareCoachmark({ disabled = false, ...options }: CoachmarkOptions) {
  const { hasCoachmarkBlockingIntent } = useCoachmarkIntent()
  return useCoachmark({ ...options, disabled: disabled || hasCoachmarkBlockingIntent })
}
