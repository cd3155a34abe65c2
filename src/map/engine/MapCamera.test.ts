import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { LatLng } from '@/core/geo/LatLng'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import { MapCamera } from './MapCamera'
import { openGoogleMap } from './providers/google/openGoogleMap'
import type { MapAdapter } from './providers/MapAdapter'

const START = { lat: 52, lng: 4 }
const near = ({ lat, lng }: LatLng) => ({ lat: expect.closeTo(lat, 6), lng: expect.closeTo(lng, 6) })

let map: MapAdapter
let camera: MapCamera
beforeEach(async () => {
  simulateMapScript()
  const nothing = () => {}
  const events = {
    onIdle: nothing,
    onZoomChanged: nothing,
    onDragStart: nothing,
    onClick: nothing,
    onLost: nothing,
  }
  map = await openGoogleMap(document.createElement('div'), { center: START, zoom: 12 }, events)
  camera = new MapCamera(map)
  vi.stubGlobal('matchMedia', () => ({ matches: false }))
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

it.each([
  ['a nearby place as fast as the eye can follow', { lat: 52.001, lng: 4 }, 12, 400],
  ['a step closer, with time for each zoom', { lat: 52, lng: 4 }, 15, 600],
  ['the other side of the world without a long wait', { lat: -41, lng: 174 }, 12, 1000],
])('flies to %s', (_, place, zoom, duration) => {
  const onDone = vi.fn()
  camera.animateToLatLngZoom(place.lat, place.lng, zoom, onDone)
  vi.advanceTimersByTime(duration - 50)
  expect([camera.isFlying, onDone.mock.calls.length]).toEqual([true, 0])
  vi.advanceTimersByTime(100)
  expect([camera.isFlying, onDone.mock.calls.length]).toEqual([false, 1])
  expect([map.getCenter(), map.getZoom()]).toEqual([near(place), zoom])
})

it('takes the short way across the 180th meridian', () => {
  map.moveCamera({ center: { lat: 0, lng: 179 } })
  camera.animateToLatLngZoom(0, -179, 12)
  for (let time = 0; time < 1100; time += 100) {
    vi.advanceTimersByTime(100)
    expect(Math.abs(map.getCenter().lng)).toBeGreaterThanOrEqual(179)
  }
  expect(map.getCenter()).toEqual(near({ lat: 0, lng: -179 }))
})

it('a second animation replaces the first, and no animation goes on after it was stopped', () => {
  const onDone = vi.fn()
  camera.animateToLatLngZoom(10, 10, 8, onDone)
  vi.advanceTimersByTime(200)
  camera.animateToZoomLevel(16)
  const center = map.getCenter()
  vi.advanceTimersByTime(2000)
  expect([map.getCenter(), map.getZoom()]).toEqual([center, 16])

  camera.animateToZoomLevel(4)
  vi.advanceTimersByTime(700)
  camera.stop()
  const zoom = map.getZoom()
  vi.advanceTimersByTime(2000)
  expect(map.getZoom()).toBe(zoom)
  expect(onDone).not.toHaveBeenCalled()
})

it('arrives at once for people who prefer no motion', () => {
  vi.stubGlobal('matchMedia', () => ({ matches: true }))
  camera.animateToLatLngZoom(10, 10, 8)
  vi.advanceTimersToNextFrame()
  expect([map.getCenter(), map.getZoom()]).toEqual([near({ lat: 10, lng: 10 }), 8])
})

it('shows a place away from the middle, by a distance measured at the new zoom', () => {
  camera.centerWithOffset(START, 15, 0, 100)
  const { sw, ne } = map.getBounds()
  expect(map.getZoom()).toBe(15)
  // The map is 600 pixels high, and the place is 200 below its upper edge.
  expect((ne.lat - START.lat) / (ne.lat - sw.lat)).toBeCloseTo(200 / 600, 3)
  expect(map.getCenter().lng).toBeCloseTo(START.lng, 6)
})

it('shows a whole box, and the surroundings of one that is a single place', () => {
  const box = { sw: { lat: 51.9, lng: 3.9 }, ne: { lat: 52.1, lng: 4.1 } }
  for (const { sw, ne } of [box, { sw: START, ne: START }]) {
    camera.fitBounds({ sw, ne })
    const shown = map.getBounds()
    expect(shown.sw.lat).toBeLessThan(sw.lat)
    expect(shown.ne.lng).toBeGreaterThan(ne.lng)
  }
  const { sw, ne } = map.getBounds()
  expect(ne.lng - sw.lng).toBeGreaterThan(0.002)
  expect(ne.lng - sw.lng).toBeLessThan(0.004)
})
