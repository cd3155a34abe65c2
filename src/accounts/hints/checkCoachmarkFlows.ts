import { uniq } from 'es-toolkit'
import type { CoachmarkFlow, CoachmarkFlows } from './buildCoachmarkFlows'

const areUnique = (values: readonly unknown[]) => uniq(values).length === values.length

function findFault(flows: readonly CoachmarkFlow[]): string | undefined {
  if (!areUnique(flows.map(({ priorityLevel }) => priorityLevel))) {
    return 'All flows must have unique priority levels!'
  }
  if (!areUnique(flows.map(({ name }) => name))) return 'All flows must have a unique name!'

  const requirements = new Map(flows.map(({ name, requires = [] }) => [name, requires]))
  const areKnown = (names: readonly string[]) =>
    areUnique(names) && names.every((name) => requirements.has(name))
  if (![...requirements.values()].every(areKnown))
    return 'Required flows must be in the table, and named once!'

  const leadsTo = (target: string, from: string, passed = new Set<string>()): boolean =>
    requirements.get(from)!.some((name) => {
      if (name === target) return true
      if (passed.has(name)) return false
      return leadsTo(target, name, passed.add(name))
    })
  if (flows.some(({ name }) => leadsTo(name, name))) return 'Cycle found in required flows!'
}

/** Throws when two flows share a name or a priority, or when `requires` names unknown flows or forms a cycle. */
export function checkCoachmarkFlows(flows: CoachmarkFlows): void {
  const fault = findFault(Object.values(flows))
  if (!fault) return
  console.error(`Coachmark Validation Failed: ${fault}`)
  throw new Error('CoachmarkProvider initialization failure!')
}
