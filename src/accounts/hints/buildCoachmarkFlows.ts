import { keyBy } from 'es-toolkit'

/** Hints that belong together and show one after the other. */
export interface CoachmarkFlow {
  name: string
  /** The names of the hints. Each is also the key under which it is saved that the person has seen the hint. */
  steps: readonly string[]
  /** If false, no other flow can show from its first step until all its steps are complete. */
  interruptable: boolean
  /** Names of the flows that have to be complete before this one. */
  requires?: readonly string[]
  /** Of all flows that can show, the one with the highest level does. */
  priorityLevel: number
}

export type CoachmarkFlows<Name extends string = string> = Readonly<Record<Name, CoachmarkFlow>>

const LOWEST_PRIORITY = 1000

/** Indexes flows by name, with the most important first. Of two with the same name, the first one counts. */
export const buildCoachmarkFlows = <const Name extends string>(
  flows: readonly (Omit<CoachmarkFlow, 'priorityLevel'> & { name: Name })[],
): CoachmarkFlows<Name> =>
  keyBy(
    [...flows].reverse().map((flow, index) => ({ ...flow, priorityLevel: LOWEST_PRIORITY + index })),
    ({ name }) => name,
  )
