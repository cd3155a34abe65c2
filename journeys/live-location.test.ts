import { button } from './button'
import { expect, journey } from './journey'

const CHANNEL = '/clubs/harbour-hunters/harbour-hunters-raids'
const permissions = ['geolocation']

journey.use({ permissions, geolocation: { latitude: 51.5007, longitude: -0.1246 }, deviceScaleFactor: 1 })

journey(
  'somebody watches another one move on the map, from a message, until they end it',
  async ({ page, backend, openApp, openSecondPage }) => {
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    backend.data.settings.client.fastMapPollingIntervalMs = '1000'
    await openApp(CHANNEL)
    await button(page, 'View live location').click()
    const marker = button(page, 'Bruno Okafor')
    await expect(marker).toBeVisible()
    const { x } = (await marker.boundingBox())!

    const geolocation = { latitude: 51.4985, longitude: -0.1213 }
    const other = await openSecondPage({ as: 'bruno', permissions, geolocation })
    await other.goto(CHANNEL)
    await button(other, 'View live location').click()
    await expect.poll(async () => (await marker.boundingBox())?.x).toBeGreaterThan(x + 50)

    await button(other, 'Stop sharing location').click()
    await expect(button(other, 'View live location')).toBeHidden()
    await expect(page.getByRole('dialog', { name: 'Sharing ended' })).toBeVisible()
    await expect(marker).toBeHidden()
  },
)
