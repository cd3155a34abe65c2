// @vitest-environment node
import { expect, it } from 'vitest'
import { drawTile } from './drawTile'

it.each([3, 7, 10, 12, 15])('continues beyond the 180th meridian without a seam at zoom %d', (zoom) => {
  const worldSize = 2 ** zoom
  const row = Math.floor(0.3 * worldSize)
  const first = drawTile(zoom, 0, row)
  expect(first.length).toBeGreaterThan(500)
  expect(Buffer.compare(drawTile(zoom, worldSize, row), first)).toBe(0)
})
