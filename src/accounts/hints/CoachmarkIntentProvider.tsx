import { type PropsWithChildren, useMemo, useState } from 'react'
import { CoachmarkIntentContext } from './CoachmarkIntentContext'

export function CoachmarkIntentProvider({ children }: PropsWithChildren) {
  const [hasStartIntent, setHasCoachmarkBlockingIntent] = useState(false)
  /** Undefined until the app has started to do what a link asks for. */
  const [isActing, setIsIntentPending] = useState<boolean>()
  const intent = useMemo(
    () => ({
      hasCoachmarkBlockingIntent: hasStartIntent || isActing === true,
      setHasCoachmarkBlockingIntent,
      isIntentPending: isActing ?? hasStartIntent,
      setIsIntentPending,
    }),
    [hasStartIntent, isActing],
  )
  return <CoachmarkIntentContext value={intent}>{children}</CoachmarkIntentContext>
}
