import { bend } from '../../town/bend'
import type { District } from '../../town/districts'
import { pick } from '../../town/random'
import { between } from '../../town/shapes'
import { waterAt } from '../../town/water'
import type { Place } from './Seed'

/** A random place along a street. If it is in the water, a few others are tried. */
export function findStreetPlace({ inside }: District, _index: number, next: () => number): Place | null {
  const streets = inside().streets.filter(({ name }) => name)
  for (let chance = 0; chance < 4 && streets.length; chance++) {
    const { from, to } = pick(streets, next())
    const at = bend(between(from, to, next()))
    if (waterAt(...at) < 0) return { at }
  }
  return null
}
