import { bend, highwayMesh, placeName, townAt, waterAt } from './land'
import { random, randomRow } from './random'
import { areaOf, centreOf, cutShape, halve, type Point, type Shape, shrink } from './shapes'

export type StreetKind = 'highway' | 'main' | 'side' | 'lane' | 'path'

export interface Street {
  kind: StreetKind
  name: string
  line: Point[]
}

export type BlockKind = 'houses' | 'park' | 'square' | 'school' | 'field' | 'meadow' | 'wood'

export interface Block {
  /** No water is near. */
  isDry: boolean
  kind: BlockKind
  name?: string
  shape: Shape
}

export interface District {
  /** Where it stands in the land's rows of districts. */
  column: number
  row: number
  name: string
  centre: Point
  isTown: boolean
  /** The whole district is one. */
  park: Block | null
  /** The roads around it, as far as they are not its neighbours'. */
  borders: Street[]
  /** What lies between them, laid out when somebody looks so closely. */
  inside(): { streets: Street[]; blocks: Block[] }
}

const SPACING = 0.62
const BLOCK = 0.0062
const FIELD = 0.035

const TREES =
  'Alder,Ash,Beech,Birch,Cedar,Chestnut,Elm,Hawthorn,Hazel,Holly,Juniper,Larch,Linden,Maple,Oak,Poplar,Rowan,Willow'
const THINGS =
  'Anchor,Baker,Bell,Candle,Castle,Chapel,Clock,Cooper,Copper,Ferry,Garden,Harbour,Kestrel,Lantern,Library,Market,Mill,Museum,Orchard,Potter,Quarry,River,School,Station,Sparrow,Tanner,Tower,Weaver'
const WAYS = 'Street,Street,Street,Road,Road,Lane,Row,Way,Rise,Walk,Close'
const word = (words: string, share: number) => {
  const list = words.split(',')
  return list[Math.floor(share * list.length)]!
}
const streetName = (next: () => number) =>
  `${word(next() < 0.4 ? TREES : THINGS, next())} ${word(WAYS, next())}`

const siteOf = (column: number, row: number): Point => [
  (column + 0.15 + 0.7 * random(column, row, 30)) * SPACING,
  (row + 0.15 + 0.7 * random(column, row, 31)) * SPACING,
]

/** A line with a point every so often, bent like the land, in the parts that lie on land or cross a narrow water. */
function layStreet(from: Point, to: Point, kind: StreetKind, isDryLand: boolean): Point[][] {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1])
  const count = Math.max(1, Math.round(length / 0.045))
  const points = Array.from(
    { length: count + 1 },
    (_, index): Point =>
      bend([from[0] + ((to[0] - from[0]) * index) / count, from[1] + ((to[1] - from[1]) * index) / count]),
  )
  // Highways have bridges and tunnels wherever they go.
  if (isDryLand || kind === 'highway') return [points]
  const isDry = points.map(([x, y]) => waterAt(x, y) < 0)
  if (isDry.every(Boolean)) return [points]
  if (kind === 'main' && isDry[0] && isDry.at(-1)) return [points]
  const parts: Point[][] = []
  let part: Point[] = []
  points.forEach((point, index) => {
    if (isDry[index]) {
      part.push(point)
      return
    }
    // The water covers the ends of small streets.
    if (part.length) parts.push(kind === 'main' ? part : [...part, point])
    part = []
  })
  if (part.length > 1) parts.push(part)
  return parts
}

const bendShape = (shape: Shape): Shape =>
  shape.flatMap((from, index) => {
    const to = shape[(index + 1) % shape.length]!
    const count = Math.max(1, Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) / 0.06))
    return Array.from({ length: count }, (_, step) =>
      bend([from[0] + ((to[0] - from[0]) * step) / count, from[1] + ((to[1] - from[1]) * step) / count]),
    )
  })

const AROUND: Point[] = [
  [0, 0],
  [0.6, 0],
  [-0.6, 0],
  [0, 0.6],
  [0, -0.6],
  [0.5, 0.5],
  [-0.5, 0.5],
  [0.5, -0.5],
  [-0.5, -0.5],
]

function planDistrict(column: number, row: number): District {
  const site = siteOf(column, row)
  const next = randomRow(column, row, 32)
  const borders: Street[] = []
  const density = townAt(...site)
  const isTown = density > 0
  const isPark = isTown && random(column, row, 34) < 0.05
  const isDryLand = AROUND.every(([x, y]) => waterAt(site[0] + x, site[1] + y) < -0.35)
  const addTo = (streets: Street[]) => (kind: StreetKind, name: string, from: Point, to: Point) => {
    for (const line of layStreet(from, to, kind, isDryLand)) streets.push({ kind, name, line })
  }
  const addBorder = addTo(borders)

  // All that is nearer to this site than to its neighbours'.
  let shape: Shape = [
    [site[0] - 2, site[1] - 2],
    [site[0] + 2, site[1] - 2],
    [site[0] + 2, site[1] + 2],
    [site[0] - 2, site[1] + 2],
  ]
  const neighbours: { middle: Point; normal: Point; isOurs: boolean; isHighway: boolean; seed: number }[] = []
  for (let right = -2; right <= 2; right++) {
    for (let down = -2; down <= 2; down++) {
      if (!right && !down) continue
      const other = siteOf(column + right, row + down)
      const middle: Point = [(site[0] + other[0]) / 2, (site[1] + other[1]) / 2]
      const normal: Point = [other[0] - site[0], other[1] - site[1]]
      shape = cutShape(shape, middle, normal)
      // Of two neighbours, one draws the street between them.
      const isOurs = down > 0 || (down === 0 && right > 0)
      const isHighway = highwayMesh(site) !== highwayMesh(other)
      neighbours.push({ middle, normal, isOurs, isHighway, seed: right * 7 + down })
    }
  }
  for (let index = 0; index < shape.length; index++) {
    const from = shape[index]!
    const to = shape[(index + 1) % shape.length]!
    const border = neighbours.find(({ middle, normal }) =>
      [from, to].every((point) => {
        const side = (point[0] - middle[0]) * normal[0] + (point[1] - middle[1]) * normal[1]
        return Math.abs(side) < 1e-7
      }),
    )
    if (!border?.isOurs) continue
    const name = `${word(THINGS, random(column, row, border.seed))} ${word('Road,Avenue,Parade', random(column, row, border.seed + 50))}`
    if (border.isHighway) addBorder('highway', name, from, to)
    else if (isTown) addBorder('main', name, from, to)
    else if (random(column, row, border.seed + 99) < 0.75) addBorder('side', name, from, to)
  }

  const park: Block | null = isPark
    ? {
        isDry: isDryLand,
        kind: 'park',
        name: `Great ${word(TREES, random(column, row, 35))} Park`,
        shape: bendShape(shape),
      }
    : null
  const layOut = () => {
    const streets: Street[] = []
    const blocks: Block[] = []
    const add = addTo(streets)
    const crossPark = (part: Shape, depth: number) => {
      const halves = halve(part, 0.35 + 0.3 * next(), next() - 0.5)
      if (!halves) return
      add('path', '', ...halves.cut)
      if (depth < 3) for (const half of halves.halves) crossPark(half, depth + 1)
    }
    if (park) {
      crossPark(shape, 0)
      return { streets, blocks: [park] }
    }
    const settle = (part: Shape, depth: number) => {
      const area = areaOf(part)
      const chance = next()
      const isGreen = isTown && depth > 0 && area < 0.14 && chance < (area > 0.03 ? 0.04 : 0.05)
      const limit = isTown ? BLOCK * (1.7 - Math.min(1, density)) : FIELD
      const split = area > limit && !isGreen ? halve(part, 0.38 + 0.24 * next(), (next() - 0.5) * 0.2) : null
      if (split) {
        const kind = depth < 2 && isTown ? 'side' : 'lane'
        if (isTown || depth < 2) add(kind, streetName(next), ...split.cut)
        for (const half of split.halves) settle(half, depth + 1)
        return
      }
      const bent = bendShape(part)
      if (!isDryLand && bent.every(([x, y]) => waterAt(x, y) > 0)) return
      if (isGreen) {
        const name =
          area > 0.004 ? `${word(TREES, next())} ${word('Park,Gardens,Green,Common', next())}` : undefined
        blocks.push({ isDry: isDryLand, kind: 'park', name, shape: bent })
        const paths = area > 0.006 ? halve(part, 0.5, 0.4) : null
        if (paths) {
          add('path', '', ...paths.cut)
          for (const half of paths.halves) {
            const crossing = halve(half, 0.45, -0.3)
            if (crossing) add('path', '', ...crossing.cut)
          }
        }
        return
      }
      const kind: BlockKind = isTown
        ? chance > 0.985
          ? 'school'
          : chance > 0.965
            ? 'square'
            : 'houses'
        : chance < 0.3
          ? 'wood'
          : chance < 0.6
            ? 'meadow'
            : 'field'
      const name = kind === 'school' ? `${word(TREES, next())} School` : undefined
      blocks.push({ isDry: isDryLand, kind, name, shape: kind === 'houses' ? part : bent })
    }
    settle(shape, 0)
    return { streets, blocks }
  }

  let inside: ReturnType<District['inside']> | undefined
  return {
    column,
    row,
    name: placeName(column, row, 33),
    centre: bend(centreOf(shape)),
    isTown,
    park,
    borders,
    inside: () => (inside ??= layOut()),
  }
}

/** The houses around a block, with yards behind them. */
export function buildHouses({ shape: block, isDry }: Block, seed: number): Shape[] {
  const houses: Shape[] = []
  const next = randomRow(Math.round(block[0]![0] * 1e4), Math.round(block[0]![1] * 1e4), seed)
  const build = (plot: Shape) => {
    const area = areaOf(plot)
    const split = area > 0.00042 * (0.8 + next()) ? halve(plot, 0.4 + 0.2 * next()) : null
    if (split) return split.halves.forEach(build)
    if (next() < 0.12) return
    const house = shrink(plot, 0.0012 + 0.0018 * next())
    if (house.length > 2 && areaOf(house) > 0.00004) {
      const bent = house.map(bend)
      if (isDry || bent.every(([x, y]) => waterAt(x, y) < -0.008)) houses.push(bent)
    }
  }
  build(shrink(block, 0.0075))
  return houses
}

const KEPT = 4000
const planned = new Map<string, District>()

/** A district costs a while to plan. The latest ones are kept. */
export function getDistrict(column: number, row: number): District {
  const key = `${column},${row}`
  const district = planned.get(key) ?? planDistrict(column, row)
  planned.delete(key)
  planned.set(key, district)
  if (planned.size > KEPT) planned.delete(planned.keys().next().value!)
  return district
}

type Box = readonly [left: number, top: number, right: number, bottom: number]

/** The columns and rows of the districts that may reach into a box. */
export function* districtPlaces([left, top, right, bottom]: Box): Generator<[column: number, row: number]> {
  for (let column = Math.floor(left / SPACING) - 1; column <= right / SPACING + 1; column++) {
    for (let row = Math.floor(top / SPACING) - 1; row <= bottom / SPACING + 1; row++) yield [column, row]
  }
}

export const districtsWithin = (box: Box): District[] =>
  Array.from(districtPlaces(box), ([column, row]) => getDistrict(column, row))
