import { createSeededChoices } from './createSeededChoices'
import { below, box, corners, ellipse, everywhere, paint, type Shape } from './paint'
import { COLOURS, type Colours } from './places/colours'
import { GROUPS } from './places/GROUPS'
import { LANDMARKS } from './places/LANDMARKS'
import { PASTIMES } from './places/PASTIMES'
import { SIGHTS } from './places/SIGHTS'
import { hill, mirrored } from './places/shapes'

const THINGS = [...GROUPS, ...PASTIMES, ...LANDMARKS, ...SIGHTS]

/** The thing that a name mentions. A picture shows only one, the first that is found. */
export const findThing = (name: string) => THINGS.find(([words]) => words.test(name))

/** What can be seen far behind a thing. */
const DISTANCES: readonly (({ distance }: Colours) => Shape[])[] = [
  () => [],
  ({ distance }) => [[distance, ellipse(50, 48, 42)]],
  ({ distance }) => [[distance, hill(46, 20)]],
  ({ distance }) => [
    [distance, box(0, 48, 22, 90)],
    [distance, corners(22, 90, 22, 38, 38, 24, 54, 38, 54, 90)],
    [distance, box(54, 56, 76, 90)],
    [distance, corners(76, 90, 76, 40, 90, 28, 104, 40, 104, 90)],
  ],
]

/** Sky, halo, sun, and the hills from the farthest to the nearest. */
const LIGHTS = [
  ['#fbe3c8', '#f9cfa5', '#f4845f', '#8d6b94', '#5b4b7a', '#2f2a4f'],
  ['#d9f0f4', '#eef8ec', '#ffd166', '#8cc6a8', '#4f9d83', '#22665b'],
  ['#ffe5d9', '#ffcdb2', '#ef476f', '#b5838d', '#6d6875', '#3d3a50'],
  ['#cfe8ff', '#e9f5ff', '#ffffff', '#9db8d6', '#5e84ad', '#2c4f78'],
  ['#fdf0c4', '#fbe08d', '#f3722c', '#b9b45c', '#6f8f4e', '#3b5d3a'],
] as const

/** Hills under a low sun. */
function landscape(name: string): Shape[] {
  const { between, oneOf } = createSeededChoices(name)
  const [sky, halo, sun, ...hills] = oneOf(LIGHTS)
  const [sunX, sunY] = [between(25, 75), between(25, 40)]
  const ridges = hills.map((colour, nearness): Shape => {
    const [height, length, shift] = [between(3, 8), between(11, 25), between(0, 6)]
    const ridge = (x: number) => 50 + nearness * 16 + height * Math.sin(x / length + shift)
    return [colour, below((x) => ridge(x) + 2 * Math.sin((x * 2.7) / length + shift * 3))]
  })
  return [[sky, everywhere], [halo, ellipse(sunX, sunY, 24)], [sun, ellipse(sunX, sunY, 13)], ...ridges]
}

/**
 * Paints a place, or what a group or meetup is named after. The last part of the address is its name. The colours
 * depend on the whole address, so that two with the same name differ.
 */
export function paintPlace(address: string, size: number) {
  const thing = findThing(address.split('/').at(-1)!)
  if (!thing) return paint(size, landscape(address))
  const { oneOf } = createSeededChoices(address)
  const colours = oneOf(COLOURS)
  const [, draw] = thing
  const shapes: Shape[] = [
    [colours.sky, everywhere],
    ...oneOf(DISTANCES)(colours),
    [colours.ground, below(() => 84)],
    ...draw(colours),
  ]
  return paint(size, oneOf([true, false]) ? mirrored(shapes) : shapes)
}
