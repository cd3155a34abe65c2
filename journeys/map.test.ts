import type { Page } from '@playwright/test'
import type { RealityChannelMapObjectsInLatLngBoundsInput } from '../backend/__generated__/arguments'
import type { Backend } from '../backend/createBackend'
import { findObjectsWithin } from '../backend/map/objects/findObjects'
import { findOnMap } from './findOnMap'
import { expect, journey } from './journey'

const QUERY = 'DefaultRealityChannelQR_Query'

journey.use({ permissions: ['geolocation'], geolocation: { latitude: 51.4769, longitude: 0 } })

const takeMapbox = (page: Page) =>
  page.addInitScript(() => localStorage.setItem('QATestingStore', '{"showMapboxMap":true}'))

/** Resolves when the backend has said what is there, and the map has had time to show it. */
async function awaitObjects(page: Page, backend: Backend) {
  await expect.poll(() => backend.control.getReceived(QUERY).length, { timeout: 15_000 }).toBeGreaterThan(0)
  await page.waitForTimeout(1500)
}

/** What the backend has answered last, by where it stands on the screen. */
function findObjects(page: Page, { control, data }: Backend) {
  const { realityChannelMapObjectsInLatLngBoundsInput: input } = control.getReceived(QUERY).at(-1)!
    .variables as { realityChannelMapObjectsInLatLngBoundsInput: RealityChannelMapObjectsInLatLngBoundsInput }
  const kinds = input.sources.flatMap(({ dropTypes }) => dropTypes)
  const objects = findObjectsWithin(data.mapObjects, input.bounds, kinds, input.limitDropCount)
  return objects.map(({ id, place }) => ({ id, ...findOnMap(page, place) }))
}

/** The middle of the map, where nothing lies over it. */
const isFree = ({ x, y }: { x: number; y: number }) => x > 30 && x < 360 && y > 220 && y < 500

function findBareGround(objects: { x: number; y: number }[]) {
  for (let y = 230; y < 490; y += 10) {
    for (let x = 40; x < 350; x += 10) {
      if (objects.every((object) => Math.hypot(object.x - x, object.y - y) > 28)) return { x, y }
    }
  }
  throw new Error('There is something everywhere')
}

for (const provider of ['Google', 'Mapbox']) {
  journey(
    `one tap selects a dot, the next one another, one beside them none (${provider})`,
    async ({ page, backend, openApp }) => {
      if (provider === 'Mapbox') await takeMapbox(page)
      await openApp('/map?lat=51.4769&lng=0.001&z=12.5')
      await awaitObjects(page, backend)
      const objects = findObjects(page, backend)
      const [first, second] = objects.filter(isFree)
      const card = page.getByTestId('MapObjectPreviewCardId')
      for (const { id, x, y } of [first!, second!]) {
        await page.mouse.click(x, y)
        await expect(page).toHaveURL(new RegExp(`mapObjId=${id}`))
        await expect(card).toBeVisible()
      }
      const ground = findBareGround(objects)
      await page.mouse.click(ground.x, ground.y)
      await expect(card).toBeHidden()
      await expect(page).not.toHaveURL(/mapObjId/)
    },
  )
}
