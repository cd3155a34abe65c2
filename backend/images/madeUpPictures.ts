import { createHash } from 'node:crypto'
import { box, circle, everywhere, overlap, paint, type Shape } from './paint'

/** The same name always makes the same choices. */
const choicesOf = (name: string) => {
  const bytes = createHash('sha256').update(name).digest().values()
  const next = (): number => bytes.next().value!
  return {
    between: (low: number, high: number) => low + (next() / 255) * (high - low),
    oneOf: <Item>(items: readonly Item[]): Item => items[next() % items.length]!,
  }
}

/** Sky, halo, sun, and the hills from the farthest to the nearest. */
const LIGHTS = [
  ['#fbe3c8', '#f9cfa5', '#f4845f', '#8d6b94', '#5b4b7a', '#2f2a4f'],
  ['#d9f0f4', '#eef8ec', '#ffd166', '#8cc6a8', '#4f9d83', '#22665b'],
  ['#ffe5d9', '#ffcdb2', '#ef476f', '#b5838d', '#6d6875', '#3d3a50'],
  ['#cfe8ff', '#e9f5ff', '#ffffff', '#9db8d6', '#5e84ad', '#2c4f78'],
  ['#fdf0c4', '#fbe08d', '#f3722c', '#b9b45c', '#6f8f4e', '#3b5d3a'],
] as const

/** Hills under a low sun. */
export function paintPlace(name: string, size: number) {
  const { between, oneOf } = choicesOf(name)
  const [sky, halo, sun, ...hills] = oneOf(LIGHTS)
  const [sunX, sunY] = [between(0.25, 0.75), between(0.25, 0.4)]
  const ridges = hills.map((colour, nearness): Shape => {
    const [height, width, shift] = [between(0.03, 0.08), between(4, 9), between(0, 6)]
    const outline = (x: number) => {
      const wave = height * Math.sin(x * width + shift) + 0.02 * Math.sin(x * width * 2.7 + shift * 3)
      return (y: number) => 0.5 + nearness * 0.16 + wave - y
    }
    return { colour, outline }
  })
  return paint(size, [
    { colour: sky, outline: everywhere },
    { colour: halo, outline: circle(sunX, sunY, 0.24) },
    { colour: sun, outline: circle(sunX, sunY, 0.13) },
    ...ridges,
  ])
}

const BACKGROUNDS = ['#a8dadc', '#ffd6a5', '#cdb4db', '#b7e4c7', '#f6bdc0', '#bde0fe']
const SKINS = ['#f6d7c3', '#e8b48f', '#c98a62', '#9a6240', '#6b4226']
const HAIRS = ['#2b2024', '#5a3825', '#a4582a', '#3f3a52', '#8d8d99']
const SHIRTS = ['#e76f51', '#2a9d8f', '#457b9d', '#6d597a', '#e9c46a', '#3a5a40']

/** Head and shoulders. */
export function paintPerson(name: string, size: number) {
  const { between, oneOf } = choicesOf(name)
  const [background, shirt, skin, hair] = [oneOf(BACKGROUNDS), oneOf(SHIRTS), oneOf(SKINS), oneOf(HAIRS)]
  const face = circle(0.5, 0.46, 0.18)
  const belowFringe = circle(between(0.38, 0.62), 0.62, 0.28)
  return paint(size, [
    { colour: background, outline: everywhere },
    { colour: hair, outline: circle(0.5, 0.42, 0.22) },
    { colour: hair, outline: box(0.28, 0.42, 0.72, between(0.4, 0.75)) },
    { colour: shirt, outline: circle(0.5, 1.1, 0.4) },
    { colour: skin, outline: box(0.43, 0.55, 0.57, 0.73) },
    { colour: skin, outline: circle(0.5, 0.73, 0.07) },
    { colour: skin, outline: overlap(face, belowFringe) },
  ])
}
