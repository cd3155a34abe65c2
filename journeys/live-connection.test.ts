import type { Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import type { PhoneArrangement } from '../backend/simulated/phone/installSimulatedPhone'
import { button } from './button'
import { expectLandingPage } from './expectLandingPage'
import { expectSubscribed } from './expectSubscribed'
import { expect, journey } from './journey'
import { OFFLINE_ERRORS } from './OFFLINE_ERRORS'
import { AGREED, openOnPhone } from './simulated'

const GATEWAY_PATH = '/mf/ws'
const PHONE: PhoneArrangement = { ...AGREED, permissions: { geolocation: 'granted' } }
const WARNING = {
  punishmentStatus: { hasActiveWarning: true, punishmentMetadata: { punishmentReasons: [] } },
}

const warning = (page: Page) => page.getByRole('dialog', { name: 'Account Warning' })

const countAttempts = ({ control }: Backend) => control.getReceived(GATEWAY_PATH).length
/** The topics to which people have subscribed, oldest first. */
const readRequests = ({ control }: Backend) =>
  control.receivedFrames.map(({ person, frame }) => [
    person,
    ...(frame.subscribe?.topics ?? []).map(({ topicId }) => topicId),
  ])

async function signInOnPhone(page: Page, signInAs: string, name: string): Promise<void> {
  await expectLandingPage(page)
  await page.evaluate((signInAs) => window.simulatedPhone!.arrange({ signInAs }), signInAs)
  await button(page, 'Sign in').click()
  await page.getByText('Sign In With Google').click()
  await expect(page.getByRole('link', { name })).toBeVisible()
}

journey(
  'when the gateway closes the connection, another one opens at once',
  async ({ page, backend, openApp }) => {
    let frames = 0
    page.on('websocket', (socket) => socket.on('framereceived', () => frames++))
    await openApp()
    await expect.poll(() => readRequests(backend)).toEqual([['ada', 'user-ada']])
    backend.control.disturbConnections({ close: true })
    // The first two frames of each connection are a greeting and the response to its request.
    await expect.poll(() => frames).toBe(4)

    backend.control.changePerson('ada', WARNING)
    await button(page, 'Close').click()
    await expect(warning(page)).toBeHidden()
    // A warning shows, and lights the bell.
    expect([frames, countAttempts(backend)]).toEqual([6, 2])
    expect(readRequests(backend)).toEqual([
      ['ada', 'user-ada'],
      ['ada', 'user-ada'],
    ])
  },
)

journey(
  'after a start without the push gateway, messages arrive once the network is back',
  async ({ page, context, backend, openApp, expectedErrors }) => {
    expectedErrors.push(/WebSocket connection/, /premature EOF/, ...OFFLINE_ERRORS)
    backend.control.answer(GATEWAY_PATH, { status: 503 })
    await openApp()
    await expect.poll(() => countAttempts(backend)).toBe(1)
    await page.waitForLoadState('networkidle')
    await context.setOffline(true)
    await context.setOffline(false)
    await expect.poll(() => readRequests(backend)).toEqual([['ada', 'user-ada']])
    // A frame that can't be decoded must not harm the connection.
    backend.control.disturbConnections({ frame: 'ff' })
    backend.control.changePerson('ada', WARNING)
    await expect(warning(page)).toBeVisible()
  },
)

journey(
  'a suspension shows at once in the open app, and then leads out of it',
  async ({ page, backend, openApp, expectedErrors }) => {
    // Requests that the app still sends are refused, including the one to log out.
    expectedErrors.push(/403/, /Sorry, something went wrong/, /network error/, /brought no data/)
    await openApp()
    await expectSubscribed(backend, 'ada')
    backend.control.changePerson('ada', { suspension: { until: '2100-01-01T12:00', reasons: ['SPAM'] } })
    const notice = page.getByRole('dialog', { name: "You've been temporarily suspended" })
    await expect(notice).toContainText('Jan 1, 2100')
    await button(page, 'Close').click()
    await expectLandingPage(page)
    await expect(notice).toHaveCount(0)
  },
)

journey(
  'a ban that the old connection did not report shows once there is a new connection',
  async ({ page, backend, openApp, expectedErrors }) => {
    expectedErrors.push(/403/, /Sorry, something went wrong/)
    await openApp()
    await expect.poll(() => readRequests(backend)).toEqual([['ada', 'user-ada']])
    // Otherwise, requests from the start would be refused, too.
    await page.waitForLoadState('networkidle')
    backend.control.disturbConnections({ isSilent: true })
    backend.control.changePerson('ada', { ban: { reasons: ['SPAM'] } })
    backend.control.disturbConnections({ close: true })
    await expect(page.getByRole('dialog', { name: 'permanently banned' })).toBeVisible()
  },
)

journey(
  'a person who signs in after somebody else gets none of their push messages',
  async ({ page, backend, openSecondPage, expectedErrors }) => {
    expectedErrors.push(/401/, /Sorry, something went wrong/)
    await openOnPhone(page, 'ios', PHONE, '/messages')
    await signInOnPhone(page, 'ada', 'Ada Fernsby')
    await expect.poll(() => readRequests(backend)).toEqual([['ada', 'user-ada']])
    // Without a session, the phone could no longer register for notifications.
    await expect.poll(() => backend.control.getReceived('RegisterFcmTokenMutation')).toHaveLength(1)
    const endSession = backend.control.hold('Clubs_page_Query', { status: 401 })
    await page.getByRole('link', { name: 'Groups' }).click()
    await expect.poll(() => backend.control.getReceived('Clubs_page_Query')).toHaveLength(1)
    // The app would connect again after 10 s, but her session ends before that.
    backend.control.disturbConnections({
      frame: { response: { debugMessage: 'Connection limited' } },
      close: true,
    })
    endSession()
    await signInOnPhone(page, 'bruno', 'Bruno Okafor')

    const otherPhone = await openSecondPage()
    await openOnPhone(otherPhone, 'ios', PHONE, '/messages')
    await signInOnPhone(otherPhone, 'ada', 'Ada Fernsby')
    const readPersonalTopics = () =>
      readRequests(backend).flatMap(([person, ...topicIds]) =>
        topicIds.filter((id) => id?.startsWith('user-')).map((id) => `${person}: ${id}`),
      )
    await expect.poll(readPersonalTopics).toEqual(['ada: user-ada', 'bruno: user-bruno', 'ada: user-ada'])
    backend.control.changePerson('ada', WARNING)
    await expect(warning(otherPhone)).toBeVisible()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(page.getByText('Ada Fernsby')).toHaveCount(0)
  },
)
