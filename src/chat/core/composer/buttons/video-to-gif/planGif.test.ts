import { expect, it } from 'vitest'
import { planGif } from './planGif'

it.each([
  [3.5, 1920, 1080, 35, 300, 168],
  [0.5, 400, 500, 10, 240, 300],
  [20, 120, 90, 100, 120, 90],
])(
  'a video of %d s and %i by %i pixels becomes %i frames of %i by %i',
  (...[duration, videoWidth, videoHeight, ...expected]) => {
    const { times, width, height } = planGif({ duration, videoWidth, videoHeight })
    expect([times.length, width, height]).toEqual(expected)
    const [first, second] = times
    expect(first).toBe(0)
    expect(second).toBeCloseTo(duration / times.length)
    expect(times.at(-1)).toBeLessThan(duration)
  },
)
