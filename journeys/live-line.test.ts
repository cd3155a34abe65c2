import type { Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import { expect, journey } from './journey'
import { AGREED, openOnPhone } from './played'

const LINE = '/mf/ws'
const WARNING = {
  punishmentStatus: { hasActiveWarning: true, punishmentMetadata: { punishmentReasons: [] } },
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const warning = (page: Page) => page.getByRole('dialog', { name: 'Account Warning' })
const expectSignedIn = (page: Page, name: string) => expect(page.getByRole('link', { name })).toBeVisible()

/** Who has asked for which topics, oldest first. */
const readRequests = ({ control }: Backend) =>
  control.receivedFrames.map(({ person, frame }) => [
    person,
    ...(frame.subscribe?.topics ?? []).map(({ topicId }) => topicId),
  ])
const countAttempts = ({ control }: Backend) => control.received.filter(({ name }) => name === LINE).length

journey(
  'when the gateway closes the line, another one takes its place at once',
  async ({ page, backend, signIn }) => {
    let frames = 0
    page.on('websocket', (socket) => socket.on('framereceived', () => frames++))
    await signIn('ada')
    await page.goto('/')
    await expect.poll(() => readRequests(backend)).toEqual([['ada', 'user-ada']])
    backend.control.disturbLines({ close: true })
    await expect.poll(() => readRequests(backend)).toHaveLength(2)
    // Each line begins with a greeting and the answer to its request.
    await expect.poll(() => frames).toBe(4)

    backend.control.changePerson('ada', WARNING)
    await button(page, 'Close').click()
    await expect(warning(page)).toBeHidden()
    expect([frames, countAttempts(backend), readRequests(backend)[1]]).toEqual([5, 2, ['ada', 'user-ada']])
  },
)

journey(
  'who starts while the gateway is out of reach hears of things once the network is back',
  async ({ page, context, backend, signIn, expectedErrors }) => {
    expectedErrors.push(/WebSocket connection/, /PushGatewaySocket/, /ERR_INTERNET_DISCONNECTED/)
    backend.control.answer(LINE, { status: 503 })
    await signIn('ada')
    await page.goto('/')
    await expect.poll(() => countAttempts(backend)).toBe(1)
    await context.setOffline(true)
    await context.setOffline(false)
    await expect.poll(() => readRequests(backend)).toEqual([['ada', 'user-ada']])
    backend.control.changePerson('ada', WARNING)
    await expect(warning(page)).toBeVisible()
  },
)

journey(
  'a suspension shows at once in the open app and leads out',
  async ({ page, backend, signIn, expectedErrors }) => {
    expectedErrors.push(/403/, /Sorry, something went wrong/)
    await signIn('ada')
    await page.goto('/')
    await expect.poll(() => readRequests(backend)).toHaveLength(1)
    backend.control.changePerson('ada', { suspension: { until: '2100-01-01T12:00', reasons: ['SPAM'] } })
    const notice = page.getByRole('dialog', { name: "You've been temporarily suspended" })
    await expect(notice).toContainText('Jan 1, 2100')
    const isLoadedAnew = page.waitForEvent('load')
    await button(page, 'CLOSE').click()
    await isLoadedAnew
    await expect(button(page, 'Sign in')).toBeVisible()
  },
)

journey(
  'who signs in where somebody else was hears nothing that is for them',
  async ({ page, browser, backend, baseURL, expectedErrors }) => {
    expectedErrors.push(/401/, /Sorry, something went wrong/)
    const signInAs = async (page: Page, signInAs: string, name: string) => {
      await page.evaluate((signInAs) => window.playedPhone!.arrange({ signInAs }), signInAs)
      await button(page, 'Sign in').click()
      await page.getByText('Sign In With Google').click()
      await expectSignedIn(page, name)
    }
    await openOnPhone(page, 'ios', AGREED)
    await signInAs(page, 'ada', 'Ada Fernsby')
    await expect.poll(() => readRequests(backend)).toEqual([['ada', 'user-ada']])
    // Her session ends in place, so the page and all that it holds go on.
    backend.control.disturbLines({ frame: { response: { debugMessage: 'Connection limited' } }, close: true })
    backend.control.endSessions('ada')
    await page.getByRole('link', { name: 'Groups' }).click()
    await signInAs(page, 'bruno', 'Bruno Okafor')

    const otherPhone = await browser.newPage({ baseURL })
    await openOnPhone(otherPhone, 'ios', AGREED)
    await signInAs(otherPhone, 'ada', 'Ada Fernsby')
    await expect.poll(() => backend.data.realtime.lines.size).toBe(2)
    backend.control.changePerson('ada', WARNING)
    await expect(warning(otherPhone)).toBeVisible()
    await expect(page.getByText('Ada Fernsby')).toBeHidden()
    await expect(page.getByRole('dialog')).toHaveCount(0)
  },
)
