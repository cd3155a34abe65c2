import type { Page, Route } from '@playwright/test'
import { button } from './button'
import { expectLandingPage } from './expectLandingPage'
import { expectSubscribed } from './expectSubscribed'
import { expect, journey } from './journey'
import { OFFLINE_ERRORS } from './OFFLINE_ERRORS'
import { AGREED, agreeInBrowser, openInGame, openOnPhone, phoneOf } from './simulated'

const dialog = (page: Page, name: string) => page.getByRole('dialog', { name })
/** The link to the person's profile, which is visible once the page has faded in. */
const expectSignedIn = (page: Page, name: string) => expect(page.getByRole('link', { name })).toBeVisible()

/** Logs out in the settings, which open from the person's profile. */
async function logOut(page: Page, name: string) {
  await page.getByRole('link', { name }).click()
  await button(page, 'Settings').click()
  await button(page, 'Log Out').click()
  await button(page, 'Log out').click()
}

journey('a newcomer gets in on the web, comes back, and leaves', async ({ page, backend }) => {
  const sent: string[] = []
  page.on('request', (request) => {
    const action = /"actionType":"(\w+)"/.exec(request.postData() ?? '')
    if (action) sent.push(action[1]!)
  })
  await page.goto('/clubs?utm_source=friend')
  await expect(dialog(page, 'When is your birthday?')).toBeVisible()
  // Styles that load later must not override these.
  await expect(dialog(page, 'When is your birthday?')).toHaveCSS('outline-style', 'none')
  await page.getByRole('button', { name: 'Birthday' }).click()
  await page.locator('ion-datetime').evaluate((wheel: HTMLIonDatetimeElement) => {
    wheel.value = `${new Date().getFullYear() - 13}-01-01`
  })
  await button(page, 'Done').click()
  await button(page, 'Submit').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await button(page, 'Sign up').click()
  await button(page, 'Accept').click()
  await button(page, 'OK').click()
  await page.getByText('Sign Up With Google').click()
  await page.getByText('Ada Fernsby').click()
  await expectSignedIn(page, 'Ada Fernsby')
  await expect(page).toHaveURL('/clubs?utm_source=friend')
  // Actions from before the sign-in are reported only now, when they can carry her name. They don't wait for each
  // other, so they may arrive in a different order.
  await expect.poll(() => backend.data.analytics).toHaveLength(3)
  expect(sent).toEqual(['AcceptTOS', 'AcceptPrivacyPolicy', 'StartQuillmar'])
  // The first session check after the return is already sent with her token.
  const checks = backend.control.getReceived('checkSession_Query')
  expect(checks.map(({ headers }) => Boolean(headers.authorization))).toEqual([false, true])

  await page.reload()
  await expectSignedIn(page, 'Ada Fernsby')
  await logOut(page, 'Ada Fernsby')
  await expect(button(page, 'Sign in')).toBeVisible()
  // Her data is no longer requested. Only the session check is sent without a token.
  expect(backend.control.getReceived('App_hydrate_Query')).toHaveLength(2)
  await button(page, 'Sign in').click()
  await expect(dialog(page, 'Sign In')).toBeVisible()
})

for (const [state, arrange] of [
  [
    'full',
    () => {
      Storage.prototype.setItem = () => {
        throw new DOMException('Full', 'QuotaExceededError')
      }
    },
  ],
  [
    'closed',
    () => {
      for (const area of ['localStorage', 'sessionStorage']) {
        const get = () => {
          throw new DOMException('Closed', 'SecurityError')
        }
        Object.defineProperty(window, area, { get })
      }
    },
  ],
  [
    'missing',
    () => {
      for (const area of ['localStorage', 'sessionStorage'])
        Object.defineProperty(window, area, { value: null })
    },
  ],
] as const) {
  journey(`people can sign in and out where the browser’s storage is ${state}`, async ({ page }) => {
    await page.addInitScript(arrange)
    await page.goto('/auth/google/login?redirectUrl=/clubs')
    await page.getByText('Ada Fernsby').click()
    await expectSignedIn(page, 'Ada Fernsby')
    await logOut(page, 'Ada Fernsby')
    await expectLandingPage(page)
  })
}

journey(
  'a link with somebody else’s session asks before it switches accounts',
  async ({ page, openApp, backend }) => {
    await openApp('/clubs', { as: 'ada' })
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const { sessionToken, csrfToken } = backend.control.openSession('bruno')
    const state = btoa(JSON.stringify({ CsrfToken: csrfToken }))
    const link = `/clubs?${new URLSearchParams({ token: sessionToken, state, loginProvider: 'google' })}`
    const question = dialog(page, 'Choose an account')

    await page.goto(link)
    await expect(question).toContainText('@bruno')
    await button(question, 'Continue').click()
    await expect(question).toHaveCount(0)
    await expectSignedIn(page, 'Ada Fernsby')

    await page.goto(link)
    await button(question, 'Switch account').click()
    await expectSignedIn(page, 'Bruno Okafor')
    await expect(page).toHaveURL('/clubs')

    await logOut(page, 'Bruno Okafor')
    await expectLandingPage(page)
    await page.goto(link)
    await button(dialog(page, 'Sign in'), 'Cancel').click()
    await expect(dialog(page, 'When is your birthday?')).toBeVisible()
  },
)

journey('logging out in one tab also logs out the others', async ({ page, context, signIn }) => {
  await signIn('ada')
  const other = await context.newPage()
  for (const tab of [page, other]) {
    await tab.goto('/clubs')
    await expectSignedIn(tab, 'Ada Fernsby')
  }
  await logOut(other, 'Ada Fernsby')
  await expectLandingPage(page)
})

journey('a dialog that closes is soon out of the way', async ({ page }) => {
  await agreeInBrowser(page)
  await page.goto('/')
  await button(page, 'Sign in').click()
  await expect(dialog(page, 'Sign In')).toBeVisible()

  // The clock stands still, so a dialog that is still in the way after these 400 ms stays there.
  await page.clock.install({ time: 0 })
  await page.clock.pauseAt(60_000)
  await page.keyboard.press('Escape')
  await page.clock.runFor(400)
  await button(page, 'Sign up').click()
  await expect(dialog(page, 'Sign Up')).toBeVisible()
})

journey('somebody who has agreed to everything signs in on the phone with a tap', async ({ page }) => {
  await openOnPhone(page, 'ios', AGREED, '/clubs')
  await button(page, 'Sign in').click()
  await page.getByText('Sign In With Apple').click()
  await expectSignedIn(page, 'Ada Fernsby')
})

journey(
  'after a failed start, the next person to sign in finds nothing of the previous one',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(/500/, /network error/)
    backend.control.answer('checkSession_Query', { status: 500, times: 2 })
    // This response arrives only after the next person has signed in.
    backend.control.answer('App_hydrate_Query', { after: 2000 })
    await openOnPhone(page, 'ios', { ...phoneOf(backend, 'ada'), signInAs: 'bruno' }, '/clubs')
    await button(page, 'Sign in').click()
    await page.getByText('Sign In With Google').click()
    await expectSignedIn(page, 'Bruno Okafor')
    await expectSubscribed(backend, 'bruno')
    expect(backend.control.receivedFrames.filter(({ person }) => person !== 'bruno')).toEqual([])
  },
)

journey('a slow start says so, and the phone’s splash screen disappears in time', async ({ page }) => {
  let request: Route | undefined
  await page.route('**/graphql', (route) => {
    request = route
  })
  await page.clock.install({ time: 0 })
  await page.clock.pauseAt(1000)
  await openOnPhone(page, 'android', AGREED)
  // Each response from the simulated phone takes a tick of the clock.
  const isAsked = () => page.clock.runFor(1).then(() => request !== undefined)
  await expect.poll(isAsked, { intervals: [10] }).toBe(true)
  const slowness = page.getByText("It's taking a little longer, sit tight!")
  const isRevealed = () =>
    page.evaluate(() => window.simulatedPhone!.calls.some(({ method }) => method === 'SplashScreen.hide'))

  // Some time has passed while the page was asking.
  await page.clock.runFor(1500)
  await expect(slowness).toBeHidden()
  await page.clock.runFor(600)
  await expect(slowness).toBeVisible()
  expect(await isRevealed()).toBe(false)
  await page.clock.runFor(3000)
  await expect.poll(isRevealed).toBe(true)

  await request!.continue()
  await expectLandingPage(page)
  await page.clock.runFor(2000)
  await expect(slowness).toBeHidden()
})

journey(
  'a suspension ends the session in the running app',
  async ({ page, backend, signIn, expectedErrors }) => {
    expectedErrors.push(/403/, /network error/, /Sorry, something went wrong/, /brought no data/)
    await signIn('ada')
    await page.goto('/activity-center')
    await expectSignedIn(page, 'Ada Fernsby')
    await page.evaluate(() => Object.assign(window, { isSamePage: true }))

    const getActions = () =>
      backend.control
        .getReceived('TrackClientActionMutation')
        .map(({ variables }) => (variables.input as { actionType: string }).actionType)
    await expect.poll(getActions).toEqual(['StartQuillmar'])

    // The app has to learn of the suspension from a refused request. A push would make it reload the page.
    await expectSubscribed(backend, 'ada')
    backend.control.disturbConnections({ person: 'ada', isSilent: true })
    const until = Date.now() + 36 * 3_600_000
    backend.control.changePerson('ada', { suspension: { until, reasons: ['SPAM'] } })
    const notice = dialog(page, "You've been temporarily suspended")
    // On a slow machine, an earlier request may have been refused already, and then the tab is gone.
    await Promise.any([page.getByRole('link', { name: 'Messages' }).click(), notice.waitFor()])
    await expect(notice).toContainText('suspended for 1 day ')
    await expect(notice.getByRole('listitem')).toHaveCount(1)
    await expect(page.getByText('Sign in', { exact: true })).toBeVisible()
    // The landing page has its own dialog, which waits for this one to be closed.
    await notice.getByText('Close').click()
    await expect(dialog(page, 'When is your birthday?')).toBeVisible()
    await expect(page.getByText('Sign in again to continue')).toHaveCount(0)
    expect(await page.evaluate(() => 'isSamePage' in window)).toBe(true)
    await expect.poll(getActions).toEqual(['StartQuillmar', 'Logout'])
  },
)

journey('the kill switch stops the app and keeps the session', async ({ page, backend, openApp }) => {
  backend.control.changePerson('ada', { featureFlags: ['master_kill_switch_active'] })
  await openApp()
  await expect(page.getByText("We're having trouble getting the fire started")).toBeVisible()
  backend.control.changePerson('ada', { featureFlags: [] })
  await page.reload()
  await expectSignedIn(page, 'Ada Fernsby')
})

journey('if the app does not load inside a game, people can try again', async ({ page, expectedErrors }) => {
  expectedErrors.push(/ERR_FAILED/, /Failed to fetch/)
  // If it were online, the page would reload first.
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: false }))
  await page.route('**/in-game-*.js', (route) => route.abort())
  await openInGame(page, 'MRL')
  await expect(page.getByText('You are offline')).toBeVisible()
  await page.unroute('**/in-game-*.js')
  await expect(async () => {
    // The button may have gone since the last try.
    if (await button(page, 'Retry').isVisible()) await button(page, 'Retry').click({ timeout: 1000 })
    await expect(page.getByRole('heading', { name: 'Quillmar' })).toBeVisible({ timeout: 1000 })
  }).toPass()
})

journey('an old app has to be updated before anything else', async ({ page, backend }) => {
  backend.control.changeSettings({ minFrontendVersion: '9.0.0' })
  await openOnPhone(page, 'ios')
  await expect(dialog(page, 'Update required')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(1)
})

journey('the web site admits administrators only', async ({ page, openApp }) => {
  await openApp('/', { as: 'bruno' })
  await expectLandingPage(page)
})

journey('somebody who comes from a game with another account can switch to it', async ({ page }) => {
  await openOnPhone(page, 'ios', AGREED, '/clubs')
  await button(page, 'Sign in').click()
  await page.getByText('Sign In With Apple').click()
  await expectSignedIn(page, 'Ada Fernsby')

  await page.evaluate(() => {
    window.simulatedPhone!.arrange({ sharedLogin: 'known' })
    const deepLink = { deep_link_sub1: btoa('r=clubs&c=lantern-society&g=MRL') }
    window.simulatedPhone!.emit('AppsFlyerPlugin.udl_callback', { status: 'FOUND', deepLink })
  })
  await dialog(page, 'Choose an account').getByText('Switch account').click()
  await expectSignedIn(page, 'Bruno Okafor')
  await expect(page).toHaveURL('/clubs?hasInvite=false&clubId=lantern-society')
})

journey(
  'the app neither opens nor updates for the previous person while somebody else is signing in',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS, /503/)
    backend.control.answer('checkSession_Query', { status: 503, times: 2 })
    backend.control.answer('/auth/google/callback', { after: 1500 })
    await page.addInitScript(() => {
      localStorage.AppUpdateStore ??= JSON.stringify({ nextScheduledBundleIdToApply: 'next' })
    })
    const next = { id: 'next', version: '2099.1.0', status: 'pending', downloaded: '', checksum: '' } as const
    await openOnPhone(page, 'android', { ...phoneOf(backend, 'bruno'), bundles: [next], signInAs: 'greta' })
    await button(page, 'Sign in').click()
    await expect(page.getByText('Sign In With Google')).toBeVisible()
    const letIn = backend.control.hold('checkSession_Query')
    await page.evaluate(() => window.dispatchEvent(new Event('online')))
    await page.getByText('Sign In With Google').click()
    await expect.poll(() => backend.control.getReceived('/auth/google/callback')).toHaveLength(1)
    letIn()
    await expectSignedIn(page, 'Greta Novak')
  },
)

journey(
  'the app opens for the previous person once somebody gives up on a sign-in that nobody answers',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS, /503/)
    backend.control.answer('checkSession_Query', { status: 503, times: 2 })
    backend.control.answer('/auth/google/callback', { never: true })
    await openOnPhone(page, 'android', { ...phoneOf(backend, 'bruno'), signInAs: 'greta' })
    await button(page, 'Sign in').click()
    await page.getByText('Sign In With Google').click()
    await expect.poll(() => backend.control.getReceived('/auth/google/callback')).toHaveLength(1)
    await page.evaluate(() => window.dispatchEvent(new Event('online')))
    await page.keyboard.press('Escape')
    await expectSignedIn(page, 'Bruno Okafor')
  },
)

journey('people who need large text can read long labels, and sign in by keyboard', async ({ page }) => {
  await page.setViewportSize({ width: 195, height: 422 })
  await openOnPhone(page, 'ios', { ...AGREED, sharedLogin: 'known' })
  const signIn = button(page, 'Sign in')
  await expect(signIn).toBeVisible()
  await page.evaluate(() => {
    const deepLink = { deep_link_sub1: btoa('r=clubs&g=MRL') }
    window.simulatedPhone!.emit('AppsFlyerPlugin.udl_callback', { status: 'FOUND', deepLink })
  })
  await signIn.press('Enter')
  const another = button(page, 'Sign in another way')
  await expect(another).toBeVisible()
  await expect.poll(() => another.evaluate((label) => label.scrollWidth - label.clientWidth)).toBe(0)
  await button(page, 'Continue').press('Enter')
  await expectSignedIn(page, 'Bruno Okafor')
})
