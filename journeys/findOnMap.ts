import type { Page } from '@playwright/test'
import type { LatLng } from '../src/core/geo/LatLng'
import { toWorldPixel } from '../src/core/geo/mercator'

/** Where a place is on the screen. The map fills the screen, and its position is in the address. */
export function findOnMap(page: Page, place: LatLng): { x: number; y: number } {
  const { searchParams } = new URL(page.url())
  const [lat, lng, zoom] = ['lat', 'lng', 'z'].map((key) => Number(searchParams.get(key))) as [
    number,
    number,
    number,
  ]
  const middle = toWorldPixel({ lat, lng }, zoom)
  const { x, y } = toWorldPixel(place, zoom)
  const { width, height } = page.viewportSize()!
  return { x: x - middle.x + width / 2, y: y - middle.y + height / 2 }
}
