import { expect, it } from 'vitest'
import { MapPoints } from './MapPoints'

it('keeps things at their places and at their sizes, and hides those out of view', () => {
  const points = new MapPoints()
  const view = { lat: 60, lng: 10, radius: 1000 }
  const near = points.addPoint({ lat: 60.001, lng: 10, meters: 100, min: 0 })
  const far = points.addPoint({ lat: 60.02, lng: 10, meters: 100, min: 0 })
  // A latitude beyond the pole would be mirrored to 60 degrees.
  const nowhere = points.addPoint({ lat: 120, lng: 10, meters: 100, min: 0 })
  const small = points.addPoint({ lat: 60, lng: 10, meters: 1, min: 0.5 })
  points.show(view)
  expect([near, far, nowhere].map(({ visible }) => visible)).toEqual([true, false, false])
  expect(near.position.z).toBeCloseTo(-0.111, 3)
  expect(near.scale.x).toBeCloseTo(0.1, 4)
  // Half a tile, which is 306 m wide there.
  expect(small.scale.x).toBeCloseTo(0.153, 3)
  points.updatePoint(far, { lat: 60, lng: 10, meters: 1, min: 0 })
  points.removePoint(near)
  points.show(view)
  expect([near.parent, far.visible]).toEqual([null, true])
})
