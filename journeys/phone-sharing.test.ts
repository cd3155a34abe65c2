import type { PhoneArrangement } from '../backend/simulated/phone/installSimulatedPhone'
import { FeatureFlag } from '../src/core/flags/FeatureFlag'
import { advanceClock } from './advanceClock'
import { button } from './button'
import { expectLandingPage } from './expectLandingPage'
import { followRequests } from './followRequests'
import { getDmChannelPath } from './getDmChannelPath'
import { expect, journey } from './journey'
import { AGREED, openOnPhone, phoneOf } from './simulated'

const MINUTE_MS = 60_000

/** How the backend receives a position: on iOS from the page, on Android directly from the phone. */
const HEARTBEATS = { ios: 'LocationHeartbeatMutation', android: 'PhoneLocationHeartbeat' } as const

for (const platform of ['ios', 'android'] as const) {
  journey(
    `on ${platform}, somebody shares where they are, even in the background and after a reload, until they stop`,
    async ({ page, backend }) => {
      backend.control.changePerson('ada', { featureFlags: [FeatureFlag.DM_LOCATION_SHARE] })
      backend.data.settings.client.slowLocationPushIntervalMs = '3000'
      const permissions = { geolocation: 'granted', backgroundLocation: 'granted' } as const
      const phone = { ...phoneOf(backend, 'ada'), permissions }
      await openOnPhone(page, platform, phone, getDmChannelPath('ada-bruno'))

      const arrange = (changes: PhoneArrangement) =>
        page.evaluate((changes) => window.simulatedPhone!.arrange(changes), changes)
      const getPlaces = (name: string) =>
        backend.control.getReceived(name).map(({ variables }) => Object(variables.input).location)
      const expectToShare = async (latitude: number) => {
        await arrange({ position: { latitude, longitude: 4 } })
        await expect.poll(() => getPlaces(HEARTBEATS[platform]).at(-1)).toBe(`[4, ${latitude}]`)
      }

      await button(page, 'Share your live location').click()
      await button(page, "Let's go").click()
      await button(page, 'Start sharing live location').click()
      await expect(button(page, "You're sharing your live location")).toBeVisible()
      await expectToShare(51.1)
      await arrange({ isActive: false })
      await expectToShare(51.2)
      await page.reload()
      await expectToShare(51.3)

      await button(page, "You're sharing your live location").click()
      await button(page, 'Stop sharing location').click()
      await expect(button(page, 'Share your live location')).toBeVisible()
      const getFollowers = () =>
        page.evaluate(() => {
          const { backgroundWatchers, isSharingPosition, notifications } = window.simulatedPhone!.state
          return [backgroundWatchers, isSharingPosition, notifications]
        })
      await expect.poll(getFollowers).toEqual([[], false, []])

      // The page still reports a position now and then, but the phone itself no longer does.
      await arrange({ position: { latitude: 51.4 } })
      await expect.poll(() => getPlaces(HEARTBEATS.ios).at(-1)).toBe('[4, 51.4]')
      expect(getPlaces(HEARTBEATS.android)).not.toContain('[4, 51.4]')
      expect(await getFollowers()).toEqual([[], false, []])
    },
  )
}

journey(
  'the phone stops following somebody whose session ended while the app was closed',
  async ({ page, expectedErrors }) => {
    expectedErrors.push(/401/)
    const preferences = { ...AGREED.preferences, sessionToken: 'ended' }
    await openOnPhone(page, 'android', { preferences, isSharingPosition: true, isListeningToPosition: true })
    await expectLandingPage(page)
    const getState = () =>
      page.evaluate(() => {
        const { isSharingPosition, isListeningToPosition } = window.simulatedPhone!.state
        return [isSharingPosition, isListeningToPosition]
      })
    await expect.poll(getState).toEqual([false, false])
  },
)

journey.describe('in a browser', () => {
  journey.use({ permissions: ['geolocation'], geolocation: { latitude: 51.5, longitude: -0.12 } })

  for (const [somebody, uploads, stride] of [
    ['stands still', 6, 0],
    ['walks', 30, 0.0001],
  ] as const) {
    journey(
      `ten minutes of sharing cost ${uploads} messages to the backend for somebody who ${somebody}`,
      async ({ page, context, backend, openApp }) => {
        await page.clock.install()
        await page.addInitScript(
          (share) => {
            localStorage.setItem('UserLocationStore', JSON.stringify({ shares: [share] }))
          },
          { id: 'with-the-umbrellas', userId: 'ada', expiresAt: Date.now() + 60 * MINUTE_MS },
        )
        const countSent = () => backend.control.getReceived(HEARTBEATS.ios).length
        const untilAnswered = followRequests(page)
        const pass = (ms: number) => advanceClock(page, ms, untilAnswered)
        await openApp('/messages')
        await expect(button(page, /Bruno Okafor/)).toBeVisible()
        await untilAnswered()
        await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 10_000)

        // The first position is always sent.
        await expect.poll(() => pass(5000).then(countSent)).toBe(1)
        const getPosition = () => page.evaluate(() => localStorage.getItem('LocationStore'))
        for (let poll = 1; poll <= 30; poll++) {
          await context.setGeolocation({ latitude: 51.5 + poll * stride, longitude: -0.12 })
          const former = await getPosition()
          await pass(20_000)
          await expect.poll(getPosition).not.toBe(former)
        }
        await untilAnswered()
        expect(countSent() - 1).toBe(uploads)
      },
    )
  }
})
