import { type PropsWithChildren, useEffect, useLayoutEffect, useMemo, useState } from 'react'
import { QATestingStore } from '@/core/storage/QATestingStore'
import { useUserInteraction } from '../interactions/UserInteractionContext'
import { COACHMARK_FLOWS } from './COACHMARK_FLOWS'
import { CoachmarkContext } from './CoachmarkContext'
import { createCoachmarkEngine } from './createCoachmarkEngine'

/** Shows the app's hints one at a time, and saves in the account which ones the person has seen. */
export function CoachmarkProvider({ children }: PropsWithChildren) {
  const { interactionHistory, markInteraction } = useUserInteraction()
  const account = useMemo(
    () => ({
      coachmarks: QATestingStore.get('disableServerCoachmarks') ? {} : interactionHistory,
      markCoachmarkCompleteOnServer: (name: string) => markInteraction(name),
    }),
    [interactionHistory, markInteraction],
  )
  const [engine] = useState(() => createCoachmarkEngine(COACHMARK_FLOWS, 'CoachmarkStore', account))
  useLayoutEffect(() => engine.setAccount(account), [engine, account])
  useEffect(() => engine.stop, [engine])
  return <CoachmarkContext value={engine}>{children}</CoachmarkContext>
}
