import { keyBy } from 'es-toolkit'

/** Hints that belong together and show one after the other. */
export interface CoachmarkFlow {
  name: string
  /** The hints. Each name is also the key under which the person is known to have seen it. */
  steps: readonly string[]
  /** Once begun, a flow that is not keeps its turn until all its steps are complete. */
  interruptable: boolean
  /** Flows that come first. */
  requires?: readonly string[]
  /** Of the flows that can show, the one with the largest does. */
  priorityLevel: number
}

export type CoachmarkFlows<Name extends string = string> = Readonly<Record<Name, CoachmarkFlow>>

const LOWEST_PRIORITY = 1000

/** Makes a table of a list that begins with the most important flow. Of two with the same name, the first one stays. */
export const buildCoachmarkFlows = <const Name extends string>(
  flows: readonly (Omit<CoachmarkFlow, 'priorityLevel'> & { name: Name })[],
): CoachmarkFlows<Name> =>
  keyBy(
    [...flows].reverse().map((flow, index) => ({ ...flow, priorityLevel: LOWEST_PRIORITY + index })),
    ({ name }) => name,
  )
