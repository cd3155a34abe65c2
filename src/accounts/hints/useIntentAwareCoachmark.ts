import { useCoachmarkIntent } from './CoachmarkIntentContext'
import { type CoachmarkOptions, useCoachmark } from './useCoachmark'

/** A `useCoachmark` that never shows while the app was opened to do something, see `CoachmarkIntent`. */
export function useIntentAwareCoachmark({ disabled = false, ...options }: CoachmarkOptions) {
  const { hasCoachmarkBlockingIntent } = useCoachmarkIntent()
  return useCoachmark({ ...options, disabled: disabled || hasCoachmarkBlockingIntent })
}
