import { noise } from './noise'
import { type Box, type Point, WORLD_SIZE } from './units'
import { seaAt } from './water'

/** How far apart highways are, and how far they swing out. */
const SPACING = 12.8
const SWING = 4.5

/** The number of highways around the world. East of the 180th meridian, the same ones repeat. */
const COUNT = Math.round(WORLD_SIZE / SPACING)
const wrap = (number: number) => ((number % COUNT) + COUNT) % COUNT

/** The x of a highway that runs south, at some y. */
const findX = (number: number, y: number) =>
  (number + 0.45) * SPACING + SWING * noise(wrap(number) * 77, y, 16, 40)
/** The y of one that runs east, at some x. */
const findY = (number: number, x: number) => (number + 0.45) * SPACING + SWING * noise(x, number * 77, 16, 41)

export interface Highway {
  name: string
  line: Point[]
}

const numbersBetween = (from: number, to: number) => {
  const first = Math.floor((from - SWING) / SPACING) - 1
  const last = Math.ceil((to + SWING) / SPACING)
  return Array.from({ length: last - first + 1 }, (_, index) => first + index)
}

/** Highways cover the land with a loose net, of which only every fourth is major. There are none over the sea. */
export function highwaysWithin([left, top, right, bottom]: Box, step: number, isMajor: boolean): Highway[] {
  const highways: Highway[] = []
  const lay = (name: string, from: number, to: number, placeAt: (along: number) => Point) => {
    let line: Point[] = []
    for (let along = Math.floor(from / step - 1) * step; along < to + 2 * step; along += step) {
      const place = placeAt(along)
      if (seaAt(...place) < 0) line.push(place)
      else if (line.length) {
        highways.push({ name, line })
        line = []
      }
    }
    if (line.length) highways.push({ name, line })
  }
  const isWanted = (number: number) => !isMajor || number % 4 === 0
  for (const number of numbersBetween(left, right).filter(isWanted)) {
    lay(`Q${wrap(number) * 2}`, top, bottom, (y) => [findX(number, y), y])
  }
  for (const number of numbersBetween(top, bottom).filter(isWanted)) {
    lay(`Q${number * 2 + 1}`, left, right, (x) => [x, findY(number, x)])
  }
  return highways
}

export function isNearHighway([x, y]: Point, distance: number): boolean {
  const isNear = (find: typeof findX, across: number, along: number) =>
    numbersBetween(across, across).some((number) => Math.abs(find(number, along) - across) < distance)
  return isNear(findX, x, y) || isNear(findY, y, x)
}
