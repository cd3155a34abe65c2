import { expect, it } from 'vitest'
import { boxBlurCanvas } from './boxBlurCanvas'

/** Blurs a row of pixels, each given as [red, green, blue, alpha]. */
function blur(pixels: number[][], radius: number): number[][] {
  const image = { data: new Uint8ClampedArray(pixels.flat()) }
  const context = {
    canvas: { width: pixels.length, height: 1 },
    getImageData: () => image,
    putImageData: () => {},
  }
  boxBlurCanvas(context as never, radius)
  return pixels.map((_, i) => [...image.data.slice(4 * i, 4 * i + 4)])
}

const RED = [200, 0, 0, 255]
const BLACK = [0, 0, 0, 255]
const GLASS = [200, 0, 0, 100]
const NOTHING = [0, 0, 0, 0]

it.each([
  ['leaves everything as it is without a radius', [RED, BLACK], 0, [RED, BLACK]],
  ['leaves everything as it is with a negative one', [RED, BLACK], -3, [RED, BLACK]],
  ['keeps a colour that continues to the edge', [RED, RED, RED], 67, [RED, RED, RED]],
  ['keeps the colour of half-transparent pixels', [GLASS, GLASS], 5, [GLASS, GLASS]],
  ['makes nothing out of nothing', [NOTHING, NOTHING], 5, [NOTHING, NOTHING]],
])('%s', (_name, pixels, radius, expected) => {
  expect(blur(pixels, radius)).toEqual(expected)
})

it('spreads a colour evenly to both sides', () => {
  const reds = blur([BLACK, BLACK, BLACK, RED, BLACK, BLACK, BLACK], 1).map(([red]) => red!)
  expect(reds).toEqual([...reds].reverse())
  expect(reds[3]).toBeLessThan(100)
  expect(reds[3]).toBeGreaterThan(reds[2]!)
  expect(reds[0]).toBeGreaterThan(0)
})
