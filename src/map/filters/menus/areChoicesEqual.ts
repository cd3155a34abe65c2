import { xorBy } from 'es-toolkit'
import type { MapFilterChoices, NearbyBoss } from '../MapFilterChoices'
import { getBossId } from './battles/getBossId'

type Choice = string | number | NearbyBoss | MapFilterChoices['ROUTES']['tags'][number]

const getId = (choice: Choice) => {
  if (typeof choice !== 'object') return choice
  return 'key' in choice ? choice.key : getBossId(choice)
}

/** Whether the same things are chosen, in any order. */
export function areChoicesEqual<Choices extends object>(one: Choices, other: Choices): boolean {
  return Object.entries(one).every(([name, value]) => {
    const otherValue = other[name as keyof Choices]
    return Array.isArray(value)
      ? !xorBy<Choice, unknown>(value, otherValue as Choice[], getId).length
      : value === otherValue
  })
}
