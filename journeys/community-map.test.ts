import type { Page } from '@playwright/test'
import type { LatLng } from '../src/core/geo/LatLng'
import { toWorldPixel } from '../src/core/geo/mercator'
import { putCommunityMeetup } from '../testing/putCommunityMeetup'
import { putPark } from '../testing/putPark'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { touchDown } from './touch'

const ADDRESS = '/public/community-ambassador-map'
const HERE = { lat: 51.5007, lng: -0.1246 }
const BESIDE = { lat: 51.499, lng: -0.123 }

journey.use({
  permissions: ['geolocation'],
  geolocation: { latitude: HERE.lat, longitude: HERE.lng },
  deviceScaleFactor: 1,
})
// Empties the made-up land, so that the map shows only what a journey puts there.
journey.beforeEach(({ backend }) => backend.control.crowdMap(0))

const getCard = (page: Page) => page.getByRole('region', { name: 'Selected' })
const getMarker = (page: Page, name: string) => page.getByRole('button', { name })

/** The button that finds the device is busy until all objects have loaded. */
const awaitObjects = (page: Page) =>
  expect(page.getByRole('button', { name: 'Show my location' })).toHaveAttribute(
    'aria-busy',
    'false',
    MAP_TIMEOUT,
  )

/** Taps a place on a map that fills the screen around the device. */
async function tapPlace(page: Page, place: LatLng, zoom: number) {
  const [middle, spot] = [toWorldPixel(HERE, zoom), toWorldPixel(place, zoom)]
  const { width, height } = page.viewportSize()!
  await page.touchscreen.tap(width / 2 + spot.x - middle.x, height / 2 + spot.y - middle.y)
}

journey(
  'one tap on a dot flies to a meetup, and one on its marker also shows the park beneath',
  async ({ page, backend }) => {
    const far = { lat: 52.6, lng: 0.9 }
    putPark(backend, 'Juniper Green', far)
    putCommunityMeetup(backend, 'Picnic', far)
    await page.goto(ADDRESS)
    await awaitObjects(page)
    for (let zoom = 14; zoom >= 6; zoom--) {
      await page.getByRole('button', { name: 'Zoom out' }).click()
      await expect
        .poll(
          () => backend.control.getReceived('CommunityAmbassadorMap_page_Query').at(-1)!.variables.input,
          MAP_TIMEOUT,
        )
        .toMatchObject({ zoomLevel: zoom })
    }
    await awaitObjects(page)
    await tapPlace(page, far, 6)
    await expect(getCard(page).getByText('Picnic')).toBeVisible()
    await expect(getMarker(page, 'Meetup: Picnic')).toHaveAttribute('aria-current', 'true', MAP_TIMEOUT)

    const finger = await touchDown(getCard(page), [300, 20])
    await finger.move(-250, 0)
    await finger.lift()
    await expect(getMarker(page, 'Park: Juniper Green')).toHaveAttribute('aria-current', 'true')
    await expect(getCard(page).getByRole('article').nth(1)).toBeInViewport({ ratio: 1 })
    await getMarker(page, 'Park: Juniper Green').tap()
    await expect(getMarker(page, 'Park: Juniper Green')).toHaveAttribute('aria-current', 'true')
  },
)

journey(
  'without the map’s script, only the map is missing, until the script loads',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(/ERR_FAILED/, /did not load/)
    putPark(backend, 'Juniper Green', BESIDE)
    await page.route('**/maps/vendor.js*', (route) => route.abort())
    await page.goto(ADDRESS)
    const failure = page.getByRole('alert').filter({ hasText: "The map didn't load" })
    await expect(failure).toBeVisible()
    await page.unroute('**/maps/vendor.js*')
    await failure.getByRole('button', { name: 'Reload' }).click()
    await expect(getMarker(page, 'Park: Juniper Green')).toBeVisible(MAP_TIMEOUT)
  },
)

journey(
  'the keyboard leads from a marker to the app and back, also with large letters on a small phone',
  async ({ page, backend }) => {
    putCommunityMeetup(backend, 'Picnic', BESIDE)
    await page.setViewportSize({ width: 320, height: 568 })
    await page.goto(ADDRESS)
    await page.addStyleTag({ content: 'html { font-size: 200% }' })
    await awaitObjects(page)
    await getMarker(page, 'Meetup: Picnic').focus()
    await page.keyboard.press('Enter')
    await expect(getCard(page)).toBeFocused()
    await page.keyboard.press('Tab')
    const rsvp = page.getByRole('link', { name: 'RSVP' })
    await expect(rsvp).toBeFocused()
    await expect(rsvp).toBeInViewport({ ratio: 1 })
    const app = page.waitForEvent('popup')
    await page.keyboard.press('Enter')
    await expect(await app).toHaveURL('/link/test')
    await page.bringToFront()
    await page.keyboard.press('Escape')
    await expect(getCard(page)).toBeHidden()
    await expect(getMarker(page, 'Meetup: Picnic')).toBeFocused()
  },
)

journey.describe('on a computer', () => {
  journey.use({ viewport: { width: 1280, height: 800 }, hasTouch: false })

  journey('the way to the app also shows over a map that fills the screen', async ({ page, backend }) => {
    putCommunityMeetup(backend, 'Picnic', BESIDE)
    await page.goto(ADDRESS)
    await getMarker(page, 'Meetup: Picnic').click(MAP_TIMEOUT)
    await page.getByRole('button', { name: 'Full screen' }).click()
    await expect(page.getByRole('button', { name: 'Full screen' })).toHaveAttribute('aria-pressed', 'true')
    await page.getByRole('button', { name: 'RSVP' }).click()
    const dialog = page.getByRole('dialog', { name: 'Get the Quillmar app' })
    // The click only arrives if the dialog is on top.
    await dialog.getByRole('button', { name: 'Close' }).click()
    await expect(dialog).toBeHidden()
  })
})
