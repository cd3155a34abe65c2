import { createContext, useContext } from 'react'

/** Decides which one hint of the whole app shows. Components take part in it by `useIntentAwareCoachmark`. */
export interface Coachmarks {
  readonly currentCoachmark: string | undefined
  /** Says that the hint can show now. The choice is made when no hint has come or gone for a moment. */
  registerCoachmark(flowName: string, coachmarkName: string): void
  unregisterCoachmark(flowName: string, coachmarkName: string): void
  evaluateNextCoachmark(): void
  /** For good, on all devices of the person. Then it is time for the next one: call `evaluateNextCoachmark`. */
  markCoachmarkAsComplete(coachmarkName: string, followUp?: () => unknown): Promise<void>
  /** Without flows, whichever it belongs to. */
  isCoachmarkActive(coachmarkName: string, flowNames?: readonly string[]): boolean
  isFlowComplete(flowName: string): boolean
  /** Shows all steps of a flow once more, before anything else. */
  forceEnterFlow(flowName: string): void
  /** Calls back when another hint shows, or none; the result ends it. */
  subscribe(listener: () => void): () => void
}

const doNothing = () => {}

export const CoachmarkContext = createContext<Coachmarks>({
  currentCoachmark: undefined,
  registerCoachmark: doNothing,
  unregisterCoachmark: doNothing,
  evaluateNextCoachmark: doNothing,
  markCoachmarkAsComplete: async () => {},
  isCoachmarkActive: () => false,
  isFlowComplete: () => false,
  forceEnterFlow: doNothing,
  subscribe: () => doNothing,
})

export const useCoachmarks = (): Coachmarks => useContext(CoachmarkContext)
