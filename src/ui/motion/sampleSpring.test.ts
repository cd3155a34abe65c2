import { expect, it } from 'vitest'
import { FRAME_MS, sampleSpring } from './sampleSpring'
import { MODAL_SPRING_CONFIG, NAV_SPRING_CONFIG } from './springs'

it.each([
  ['a dialog', MODAL_SPRING_CONFIG],
  ['a slide', NAV_SPRING_CONFIG],
])('moves %s into place in half a second, without overshooting', (_, config) => {
  const way = sampleSpring(config)
  expect([way[0], way.at(-1)]).toEqual([0, 1])
  expect(way.toSorted((a, b) => a - b)).toEqual(way)
  expect(way.length * FRAME_MS).toBeLessThan(550)
})

it('overshoots its target if nothing stops it', () => {
  expect(Math.max(...sampleSpring({ tension: 400, friction: 10 }))).toBeGreaterThan(1.1)
})
