import { topicsOfChannel } from '../backend/chat/topicsOfChannel'
import { FeatureFlag } from '../src/core/flags/FeatureFlag'
import { getDmChannelPath } from '../src/core/navigation/routes/messagePaths'
import { button } from './button'
import { expectToListen } from './expectToListen'
import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'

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

journey(
  'somebody who reads older messages shares their location: the news reaches all at once, and they can end it',
  async ({ page, backend, openSecondPage }) => {
    const channel = 'long-march'
    const path = getDmChannelPath(channel)
    backend.control.changePerson('ada', { featureFlags: [FeatureFlag.DM_LOCATION_SHARE] })
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const other = await openSecondPage({ as: 'bruno' })
    await other.goto(path)
    await expectToListen(backend, 'bruno', topicsOfChannel(channel).chatV2TopicId)
    const older = backend.data.messages.get(channel)[5000]!.messageId
    await openOnPhone(page, 'android', phoneOf(backend, 'ada'), `${path}?messageId=${older}`)

    await button(page, 'Share your live location').click()
    await button(page, "Let's go").click()
    await button(page, 'Start sharing live location').click()
    for (const screen of [page, other]) await expect(button(screen, 'View live location')).toBeInViewport()

    await expect(button(page, "You're sharing your live location")).toBeVisible()
    await button(page, 'View live location').click()
    await button(page, 'Stop sharing location').click()
    await expect(button(page, 'Share your live location')).toBeVisible()
    await expect(button(page, 'View live location')).toBeHidden()
  },
)
