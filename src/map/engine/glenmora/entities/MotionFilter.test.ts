import { expect, it } from 'vitest'
import { latPlusMeter, lngPlusMeter } from '../offsetByMeters'
import { MotionFilter } from './MotionFilter'

const HERE = { lat: 52, lng: 13 }

/** Lets a device report a place one kilometre away, and follows it for a second. */
function walk(place: { lat: number; lng: number }, from = HERE) {
  const filter = new MotionFilter()
  filter.observe(from)
  filter.current(0)
  filter.observe(place)
  for (let time = 100; time < 1000; time += 100) filter.current(time)
  return filter.current(1000)!
}

it('knows nothing until the device has been found, and then starts there', () => {
  const filter = new MotionFilter()
  expect(filter.current(0)).toBeUndefined()
  filter.observe(HERE)
  expect(filter.current(100)).toMatchObject({ ...HERE, direction: 0, kmh: 0 })
  filter.clear()
  expect(filter.current(200)).toBeUndefined()
})

it.each([
  ['north', { lat: latPlusMeter(52, 1000), lng: 13 }, 0],
  ['west', { lat: 52, lng: lngPlusMeter(52, 13, -1000) }, 1],
  ['east', { lat: 52, lng: lngPlusMeter(52, 13, 1000) }, -1],
  // Goes equally far north and east, which is a direction like any other.
  ['north-east', { lat: latPlusMeter(52, 1000), lng: lngPlusMeter(52, 13, 1000) }, -1],
])('turns towards the %s', (_, place, sign) => {
  const { direction, kmh } = walk(place)
  expect(kmh).toBeGreaterThan(10)
  expect(Math.sign(Math.round(direction * 10))).toBe(sign)
})

it('never goes beyond the device, however long ago the last frame was drawn', () => {
  const filter = new MotionFilter()
  filter.observe(HERE)
  filter.current(0)
  filter.observe({ lat: 53, lng: 14 })
  expect(filter.current(60_000)).toMatchObject({ lat: 53, lng: 14 })
})

it('crosses the 180th meridian the short way', () => {
  const { lng } = walk({ lat: 0, lng: -179.99 }, { lat: 0, lng: 179.99 })
  expect(Math.abs(lng)).toBeGreaterThan(179.98)
})
