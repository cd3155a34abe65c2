import type { Page } from '@playwright/test'
import { topicsOfChannel } from '../backend/chat/topicsOfChannel'
import { sendMutation } from '../backend/graphql/sendMutation'
import { FeatureFlag } from '../src/core/flags/FeatureFlag'
import { awaitToast } from './awaitToast'
import { button } from './button'
import { expectLandingPage } from './expectLandingPage'
import { expectSubscribed } from './expectSubscribed'
import { followRequests } from './followRequests'
import { getDmChannelPath } from './getDmChannelPath'
import { expect, IN_GRIMHOLLOW, journey } from './journey'
import { OFFLINE_ERRORS } from './OFFLINE_ERRORS'
import { openOnPhone, phoneOf } from './simulated'

const CHANNEL = '/clubs/harbour-hunters/harbour-hunters-raids'
const permissions = ['geolocation']

const START = { latitude: 51.5007, longitude: -0.1246 }

journey.use({ permissions, geolocation: START, deviceScaleFactor: 1 })

/** Inside a game, the app asks the game where the phone is. */
async function moveTo(page: Page, place: typeof START): Promise<void> {
  await page.context().setGeolocation(place)
  await page.evaluate(
    (coords) => window.simulatedGame?.answer('Geolocation.getCurrentPosition', { data: { coords } }),
    { ...place, accuracy: 12 },
  )
}

const FLAGS = [FeatureFlag.DM_LOCATION_SHARE, FeatureFlag.GRH_EXPERIENCE_THEMED_DMS]

/** Shares for the first time, from a conversation. */
async function share(page: Page): Promise<void> {
  for (const name of ['Share your live location', "Let's go", 'Start sharing live location'])
    await button(page, name).click()
}

journey(
  'somebody opens the map from a message and watches a person move on it, until they stop sharing',
  async ({ page, backend, openApp, openSecondPage }) => {
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    backend.data.settings.client.fastMapPollingIntervalMs = '1000'
    await openApp(CHANNEL)
    await button(page, 'View live location').click()
    const marker = button(page, 'Bruno Okafor')
    await expect(marker).toBeVisible()
    const { x } = (await marker.boundingBox())!

    // He shares it from his phone.
    await sendMutation(backend, 'bruno', 'locationHeartbeat', { location: '[-0.1213, 51.4985]' })
    await expect.poll(async () => (await marker.boundingBox())?.x).toBeGreaterThan(x + 50)

    // His browser is somewhere else.
    const other = await openSecondPage({ as: 'bruno', permissions, geolocation: START })
    await other.goto('/activity-center')
    await expect(other.getByText(/\d+ activities/)).toBeVisible()
    await other.goto(CHANNEL)
    await button(other, 'View live location').click()
    expect(backend.control.getReceived('LocationHeartbeatMutation')).toEqual([])
    await button(other, 'Stop sharing location').click()
    await expect(button(other, 'View live location')).toBeHidden()
    await expect(page.getByRole('dialog', { name: 'Sharing ended' })).toBeVisible()
    await expect(marker).toBeHidden()
  },
)

journey(
  'somebody reading older messages shares their location: everybody learns of it at once, and they can end it',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, openSecondPage }) => {
    const channel = 'long-march'
    const path = getDmChannelPath(channel)
    backend.control.changePerson('ada', { featureFlags: FLAGS })
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const other = await openSecondPage({ as: 'bruno' })
    const older = backend.data.messages.get(channel)[5000]!.messageId
    await Promise.all([other.goto(path), openApp(`${path}?messageId=${older}`, { phone: 'android' })])
    await expectSubscribed(backend, 'bruno', topicsOfChannel(channel).chatV2TopicId)

    await share(page)
    for (const screen of [page, other]) await expect(button(screen, 'View live location')).toBeInViewport()

    // Its colour alone would not tell everybody.
    await page.emulateMedia({ reducedMotion: 'reduce' })
    const halo = button(page, "You're sharing your live location").locator('svg').last()
    await expect(halo).toBeVisible()
    await button(page, 'View live location').click()
    await button(page, 'Stop sharing location').click()
    await expect(button(page, 'Share your live location')).toBeVisible()
    await expect(button(page, 'View live location')).toBeHidden()
  },
)

journey(
  'somebody who shares their location can be followed until the hour is over, and stays at their last place while offline',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, openSecondPage, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    const path = getDmChannelPath('ada-bruno')
    backend.control.changePerson('ada', { featureFlags: FLAGS })
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    // The fastest that the settings allow, instead of 20 seconds each.
    Object.assign(backend.data.settings.client, {
      fastMapPollingIntervalMs: '1000',
      fastLocationPushIntervalMs: '1000',
    })
    await openApp(path)
    await moveTo(page, START)
    await share(page)
    await expect(button(page, "You're sharing your live location")).toBeVisible()

    const other = await openSecondPage({ as: 'bruno' })
    await other.goto(path)
    await button(other, 'View live location').click()
    const marker = button(other, 'Ada Fernsby')
    const getX = async () => Math.round((await marker.boundingBox())!.x)
    await expect(marker).toBeVisible()
    const start = await getX()
    await moveTo(page, { ...START, longitude: -0.1236 })
    await expect.poll(getX).toBeGreaterThan(start + 20)

    await page.context().setOffline(true)
    const countAsked = () => backend.control.getReceived('UserChannelLocationsFetcher_Query').length
    const [asked, last] = [countAsked(), await getX()]
    await expect.poll(countAsked).toBeGreaterThan(asked + 2)
    expect(await getX()).toBe(last)

    await page.context().setOffline(false)
    await page.goto('about:blank')
    await other.goto('about:blank')
    backend.data.locationSharing.at(-1)!.expiresAt = Date.now()
    await page.goto(path)
    await expect(button(page, 'Share your live location')).toBeVisible()
    await other.goto(path)
    for (const screen of [page, other]) await expect(screen.getByText('Sharing ended')).toBeVisible()
  },
)

journey(
  'somebody who stops without a network and puts the phone away is no longer followed once there is a network',
  async ({ page, context, backend, openApp, openSecondPage, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    const path = getDmChannelPath('ada-bruno')
    backend.control.changePerson('ada', { featureFlags: FLAGS })
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    await openApp(path, { phone: 'android' })
    await share(page)
    const other = await openSecondPage({ as: 'bruno' })
    await other.goto(path)
    await expectSubscribed(backend, 'bruno')

    await button(page, "You're sharing your live location").click()
    await expect(button(page, 'Stop sharing location')).toBeVisible()
    await context.setOffline(true)
    const failure = awaitToast(page, 'You are offline')
    await button(page, 'Stop sharing location').click()
    await failure
    await page.evaluate(() => window.simulatedPhone!.arrange({ isActive: false }))
    await expect(button(other, 'View live location')).toBeVisible()
    await context.setOffline(false)
    await expect(other.getByText('Sharing ended')).toBeVisible()
  },
)

journey('after a logout on the phone, nothing more tells where somebody is', async ({ page, backend }) => {
  backend.control.changePerson('ada', { featureFlags: FLAGS })
  const untilAnswered = followRequests(page)
  await page.clock.install()
  await openOnPhone(page, 'android', phoneOf(backend, 'ada'), getDmChannelPath('ada-bruno'))
  await share(page)
  await expect(button(page, "You're sharing your live location")).toBeVisible()

  await page.goto('/user/settings')
  await button(page, 'Log Out').click()
  await button(page, 'Log out').click()
  await expectLandingPage(page)
  expect(backend.data.locationSharing.at(-1)).toMatchObject({ userId: 'ada', isStopped: true })
  const isHers = ({ headers }: { headers: Record<string, string> }) => headers.authorization !== undefined
  const count = () => backend.control.received.filter(isHers).length
  const before = count()
  await untilAnswered()
  await page.clock.runFor(120_000)
  expect(count()).toBe(before)
})
