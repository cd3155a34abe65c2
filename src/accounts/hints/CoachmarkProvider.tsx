import { type PropsWithChildren, useEffect, useLayoutEffect, useState } from 'react'
import { QATestingStore } from '@/core/storage/QATestingStore'
import { useUserInteraction } from '../interactions/UserInteractionContext'
import { COACHMARK_FLOWS } from './COACHMARK_FLOWS'
import { CoachmarkContext } from './CoachmarkContext'
import { createCoachmarkEngine } from './createCoachmarkEngine'

/** Lets the hints of the app take turns, and remembers them with the account. */
export function CoachmarkProvider({ children }: PropsWithChildren) {
  const { interactionHistory, markInteraction } = useUserInteraction()
  const [engine] = useState(() => createCoachmarkEngine(COACHMARK_FLOWS, 'CoachmarkStore'))
  useLayoutEffect(() => {
    const isIgnored = QATestingStore.get('disableServerCoachmarks')
    engine.setAccount({
      coachmarks: isIgnored ? {} : interactionHistory,
      markCoachmarkCompleteOnServer: (name) => markInteraction(name),
    })
  }, [engine, interactionHistory, markInteraction])
  useEffect(() => engine.stop, [engine])
  return <CoachmarkContext value={engine}>{children}</CoachmarkContext>
}
