import { type PropsWithChildren, useMemo, useState } from 'react'
import { CoachmarkIntentContext } from './CoachmarkIntentContext'

export function CoachmarkIntentProvider({ children }: PropsWithChildren) {
  const [hasCoachmarkBlockingIntent, setHasCoachmarkBlockingIntent] = useState(false)
  const intent = useMemo(
    () => ({ hasCoachmarkBlockingIntent, setHasCoachmarkBlockingIntent }),
    [hasCoachmarkBlockingIntent],
  )
  return <CoachmarkIntentContext value={intent}>{children}</CoachmarkIntentContext>
}
