import { expect, it } from 'vitest'
import { getLatLngWithPixelOffset } from '@/core/geo/mercator'
import { fromScene, metersPerTile, tileCover, toScene, zoomForRadius } from './tileMath'

const AROUND = { west: 1, east: 1, north: 1, south: 1 }
const cover = (lat: number, lng: number, radius: number, reach = AROUND) =>
  tileCover({ lat, lng, radius }, reach)

it.each([
  [1000, 0, 17],
  [1650, 0, 17],
  [1651, 0, 16],
  [3301, 0, 15],
  [2_000_000, 0, 6],
  [1650, 70, 15],
])('a radius of %i m at latitude %i is shown in tiles of zoom %i', (radius, lat, zoom) => {
  expect(zoomForRadius({ lat, lng: 0, radius })).toBe(zoom)
})

it('a view has about the same number of tiles at every latitude', () => {
  for (const lat of [0, 51, -52, 70, 84]) expect(cover(lat, 13, 5000).length).toBeLessThan(145)
})

it('has only the tiles that the camera sees, those in the middle first', () => {
  const narrow = cover(51.5, 0.001, 1000, { west: 0.3, east: 0.3, north: 0.7, south: 0.7 })
  expect(narrow.length).toBeLessThan(cover(51.5, 0.001, 1000).length / 2)
  expect(narrow[0]!.id).toBe(cover(51.5, 0.001, 1)[0]!.id)
})

it('goes on beyond the 180th meridian, and ends at the edge of the world in the north', () => {
  const tiles = cover(0.1, 179.999, 1000)
  expect(tiles.map(({ column }) => column)).toContain(2 ** 17)
  expect(tiles.some(({ id }) => id.startsWith('0-'))).toBe(true)
  expect(cover(85.05, 0, 5000).every(({ row }) => row >= 0)).toBe(true)
})

it('zoomed out, shows the world more than once without a gap', () => {
  const tiles = cover(20, 175, 2e7, { west: 1.5, east: 1.5, north: 0.1, south: 0.1 })
  const columns = [...new Set(tiles.map(({ column }) => column))].sort((a, b) => a - b)
  expect(columns.length).toBeGreaterThan(2 ** tiles[0]!.zoom)
  expect(columns.at(-1)! - columns[0]!).toBe(columns.length - 1)
  expect(new Set(tiles.map(({ id, copy }) => `${id}/${copy}`)).size).toBe(tiles.length)
})

it.each([0, 35, -52, 60, 70])('a place lies where a flat map has it, at latitude %i', (lat) => {
  const view = { lat, lng: 179.99, radius: 2000 }
  const zoom = 15
  const pixelsPerRadius = (view.radius / metersPerTile(zoom, lat)) * 256
  const place = getLatLngWithPixelOffset(view, -300, 200, zoom)
  const { x, y } = toScene(place, view)
  expect(x * pixelsPerRadius).toBeCloseTo(300, 3)
  expect(y * pixelsPerRadius).toBeCloseTo(200, 3)
  const back = fromScene({ x, y }, view)
  expect(back.lat).toBeCloseTo(place.lat, 9)
  expect(back.lng).toBeCloseTo(place.lng, 9)
})
