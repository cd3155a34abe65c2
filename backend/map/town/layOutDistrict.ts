import { nameGreatPark, namePark, nameSchool, nameStreet } from './names'
import { areaOf, halve, type Shape } from './shapes'
import type { Street } from './streets'

export type BlockKind = 'houses' | 'park' | 'square' | 'school' | 'field' | 'meadow' | 'wood'

/** What lies between streets. */
export interface Block {
  kind: BlockKind
  name?: string
  shape: Shape
  /** For random numbers, so that the same things are always on it. */
  seed: number
}

/** The plan of a district, with straight lines that ignore water. */
export interface Layout {
  streets: Street[]
  blocks: Block[]
}

/** Areas are in square units: 2.3 square kilometres each in London. */
const LARGEST_BLOCK = 0.0062
const LARGEST_FIELD = 0.035
const LARGEST_PARK = 0.14

/** Returns random numbers from 0 to 1, which are the same ones each time. */
type Next = () => number

const createBlock = (kind: BlockKind, shape: Shape, next: Next, name?: string): Block => ({
  kind,
  name,
  shape,
  seed: Math.floor(next() * 1e6),
})

/**
 * The streets and blocks of a district: its ground cut in two, and each half again, until blocks are small enough. The
 * density goes from 0 at the edge of a town to 1 in its middle; below 0 is countryside.
 */
export function layOutDistrict(
  ground: Shape,
  { density, isWooded }: { density: number; isWooded: boolean },
  next: Next,
): Layout {
  const isTown = density > 0
  const largest = isTown ? LARGEST_BLOCK * (1.7 - Math.min(1, density)) : LARGEST_FIELD
  const streets: Street[] = []
  const blocks: Block[] = []
  const settle = (part: Shape, depth: number) => {
    const area = areaOf(part)
    const chance = next()
    if (isTown && depth && area < LARGEST_PARK && chance < 0.045) {
      blocks.push(createBlock('park', part, next, area > 0.004 ? namePark(next) : undefined))
      if (area > 0.006) streets.push(...crossPark(part, 2, next))
      return
    }
    const parts = area > largest && halve(part, 0.38 + 0.24 * next(), (next() - 0.5) * 0.2)
    if (parts) {
      const kind = isTown && depth < 2 ? 'side' : 'lane'
      const [from, to] = parts.cut
      if (isTown || depth < 2) streets.push({ kind, name: nameStreet(next), from, to })
      for (const half of parts.halves) settle(half, depth + 1)
      return
    }
    const kind = isTown ? chooseTownBlock(chance) : chooseCountryBlock(isWooded ? chance * 0.7 : chance)
    blocks.push(createBlock(kind, part, next, kind === 'school' ? nameSchool(next) : undefined))
  }
  settle(ground, 0)
  return { streets, blocks }
}

const chooseTownBlock = (chance: number): BlockKind => {
  if (chance > 0.985) return 'school'
  return chance > 0.965 ? 'square' : 'houses'
}

const chooseCountryBlock = (chance: number): BlockKind => {
  if (chance < 0.3) return 'wood'
  return chance < 0.5 ? 'meadow' : 'field'
}

/** A district that is one large park. */
export const layOutPark = (ground: Shape, next: Next): Layout => ({
  streets: crossPark(ground, 4, next),
  blocks: [createBlock('park', ground, next, nameGreatPark(next))],
})

/** A path that leads across a park, and more of them across each half. */
function crossPark(part: Shape, times: number, next: Next): Street[] {
  const parts = times > 0 && halve(part, 0.35 + 0.3 * next(), next() - 0.5)
  if (!parts) return []
  const [from, to] = parts.cut
  return [
    { kind: 'path', name: '', from, to },
    ...parts.halves.flatMap((half) => crossPark(half, times - 1, next)),
  ]
}
