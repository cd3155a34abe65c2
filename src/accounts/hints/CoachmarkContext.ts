import { createContext, useContext } from 'react'

/** Decides which single hint the app shows. Components take part through `useIntentAwareCoachmark`. */
export interface Coachmarks {
  readonly currentCoachmark: string | undefined
  /** Offers a hint. Which one shows is decided once no hint has been registered or removed for 1.5 seconds. */
  registerCoachmark(flowName: string, coachmarkName: string): void
  unregisterCoachmark(flowName: string, coachmarkName: string): void
  evaluateNextCoachmark(): void
  /** Never shows the hint again, on any device. Call `evaluateNextCoachmark` afterwards to show the next one. */
  markCoachmarkAsComplete(coachmarkName: string, followUp?: () => unknown): Promise<void>
  /** Whether the hint is showing. With `flowNames`, only as part of one of these flows. */
  isCoachmarkActive(coachmarkName: string, flowNames?: readonly string[]): boolean
  isFlowComplete(flowName: string): boolean
  /** Shows all steps of a flow once more, before anything else. */
  forceEnterFlow(flowName: string): void
  /** Calls the listener whenever the current hint changes. Returns the function that unsubscribes. */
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
