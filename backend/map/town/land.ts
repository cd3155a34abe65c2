import { noise, random } from './random'
import type { Point } from './shapes'

/**
 * The made-up land covers the whole web-mercator world. Its unit is the width of a tile at zoom 14: 1.5 km in London,
 * 2.4 km at the equator.
 */
export const UNITS_ZOOM = 14
const WORLD = 2 ** UNITS_ZOOM

export const toUnits = (lat: number, lng: number): Point => {
  const sine = Math.sin((lat * Math.PI) / 180)
  return [((lng + 180) / 360) * WORLD, (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * WORLD]
}

export const toPlace = ([x, y]: Point) => ({
  lat: (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / WORLD))) * 180) / Math.PI,
  lng: (x / WORLD) * 360 - 180,
})

/** The app's default centre: here lies the largest town, and a river runs past. */
const CAPITAL = toUnits(51.4769, 0)

/** Bends all that is planned with straight lines. */
export function bend([x, y]: Point): Point {
  return [
    x + 0.11 * noise(x / 1.3, y / 1.3, 1) + 0.02 * noise(x * 3, y * 3, 2),
    y + 0.11 * noise(x / 1.3, y / 1.3, 3) + 0.02 * noise(x * 3, y * 3, 4),
  ]
}

const wildRiverHeight = (x: number, y: number) =>
  noise(x / 34, y / 34, 5) + 0.3 * noise(x / 9, y / 9, 6) + 0.09 * noise(x / 2.4, y / 2.4, 7)

const BANK: Point = [CAPITAL[0] + 0.2, CAPITAL[1] - 0.55]
const BANK_HEIGHT = wildRiverHeight(...BANK)

/** Rivers run where it is 0. Around the capital the land is lowered or raised until one passes there. */
export function riverHeight(x: number, y: number): number {
  const away = ((x - BANK[0]) ** 2 + (y - BANK[1]) ** 2) / 200
  return wildRiverHeight(x, y) - (away < 9 ? BANK_HEIGHT * Math.exp(-away) : 0)
}

/** How far it is to the middle of the nearest river, roughly. */
function riverDistance(x: number, y: number): number {
  const step = 0.02
  const height = riverHeight(x, y)
  const slope = Math.hypot(
    (riverHeight(x + step, y) - height) / step,
    (riverHeight(x, y + step) - height) / step,
  )
  return Math.abs(height) / Math.max(slope, 0.015)
}

const lakeHeight = (x: number, y: number) =>
  noise(x / 9, y / 9, 8) + 0.4 * noise(x / 3, y / 3, 9) + 0.1 * noise(x, y, 10) - 0.98
const seaHeight = (x: number, y: number) =>
  noise(x / 330, y / 330, 11) + 0.5 * noise(x / 90, y / 90, 12) + 0.2 * noise(x / 25, y / 25, 13) - 0.92

const RIVER = 0.055

/** Above 0 is a lake. */
export const lakeAt = (x: number, y: number) => Math.max(lakeHeight(x, y), seaHeight(x, y))

/** Above 0 is water of any kind. */
export const waterAt = (x: number, y: number) =>
  Math.max(lakeAt(x, y), RIVER * (1 + 0.35 * noise(x / 3, y / 3, 14)) - riverDistance(x, y))

export interface Town {
  name: string
  at: Point
  /** How far its houses reach. */
  reach: number
}

const TOWN_SPACING = 13

const STARTS =
  'Amber,Bram,Calder,Dun,Elder,Fen,Gold,Harrow,Iron,Juniper,Kettle,Lark,Marrow,North,Otter,Pember,Quill,Raven,Silver,Thistle,Under,Vel,Willow,Yarrow'
const ENDS =
  'bridge,bury,combe,dale,fold,ford,gate,ham,haven,holm,hurst,ley,mere,minster,mouth,port,stead,stow,ton,wick'
const pick = (words: string, share: number) => {
  const list = words.split(',')
  return list[Math.floor(share * list.length)]!
}
export const placeName = (x: number, y: number, seed: number) =>
  pick(STARTS, random(x, y, seed)) + pick(ENDS, random(x, y, seed + 1))

const capitalCell = CAPITAL.map((value) => Math.floor(value / TOWN_SPACING))

export function townOf(column: number, row: number): Town {
  if (column === capitalCell[0] && row === capitalCell[1])
    return { name: 'Quillhaven', at: CAPITAL, reach: 8.5 }
  return {
    name: placeName(column, row, 20),
    at: [
      (column + 0.2 + 0.6 * random(column, row, 22)) * TOWN_SPACING,
      (row + 0.2 + 0.6 * random(column, row, 23)) * TOWN_SPACING,
    ],
    reach: 4.5 + 3.5 * random(column, row, 24),
  }
}

export function townsWithin([left, top, right, bottom]: readonly [number, number, number, number]): Town[] {
  const towns: Town[] = []
  for (let column = Math.floor(left / TOWN_SPACING); column <= right / TOWN_SPACING; column++) {
    for (let row = Math.floor(top / TOWN_SPACING); row <= bottom / TOWN_SPACING; row++)
      towns.push(townOf(column, row))
  }
  return towns
}

/** Above 0 is town, towards 1 its middle. */
export function townAt(x: number, y: number): number {
  const near = [x - TOWN_SPACING, y - TOWN_SPACING, x + TOWN_SPACING, y + TOWN_SPACING] as const
  const edge = 0.3 * noise(x / 2, y / 2, 25) + 0.12 * noise(x * 1.5, y * 1.5, 26)
  return (
    Math.max(...townsWithin(near).map(({ at, reach }) => 1 - Math.hypot(x - at[0], y - at[1]) / reach)) + edge
  )
}

const REGION_SPACING = 240

/** What stands on the map while towns are too small for it. */
export function regionsWithin([left, top, right, bottom]: readonly [number, number, number, number]): Town[] {
  const regions: Town[] = []
  for (let column = Math.floor(left / REGION_SPACING); column <= right / REGION_SPACING; column++) {
    for (let row = Math.floor(top / REGION_SPACING); row <= bottom / REGION_SPACING; row++) {
      const at: Point = [
        (column + 0.2 + 0.6 * random(column, row, 60)) * REGION_SPACING,
        (row + 0.2 + 0.6 * random(column, row, 61)) * REGION_SPACING,
      ]
      const start = pick(STARTS, random(column, row, 62))
      regions.push({
        name: start + pick('land,shire,marches,reach,moor,vale', random(column, row, 63)),
        at,
        reach: 9,
      })
    }
  }
  return regions
}

export const woodAt = (x: number, y: number) =>
  noise(x / 5, y / 5, 27) + 0.5 * noise(x / 1.5, y / 1.5, 28) - 0.25 - Math.max(0, townAt(x, y))

/** Long-distance roads run along a loose net: this is where its lines stand at a place across them. */
export const highwayAt = (line: number, along: number, seed: number) =>
  (line + 0.45) * TOWN_SPACING + 4.5 * noise(along / 11, line * 7.3, seed)

/** The mesh of that net in which a place lies; between two places of different meshes runs a highway. */
export function highwayMesh([x, y]: Point): string {
  const mesh = (across: number, along: number, seed: number) => {
    const line = Math.round(across / TOWN_SPACING - 0.45)
    return across > highwayAt(line, along, seed) ? line : line - 1
  }
  return `${mesh(x, y, 40)},${mesh(y, x, 41)}`
}

export { TOWN_SPACING }
