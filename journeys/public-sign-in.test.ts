import type { Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import { button } from './button'
import { expect, journey } from './journey'

const MEETUP = '/public/meetup-without-location/harbour-walk'

const dialog = (page: Page, name: string) => page.getByRole('dialog', { name })
const provider = (page: Page) => button(page, 'Sign In With Google')

/** Opens the meetup's page, and from there the ways to sign in. */
async function wantToReport(page: Page) {
  await page.goto(MEETUP)
  await button(page, 'More options').click()
  await button(page, 'Report meetup').click()
  await expect(provider(page)).toBeVisible()
}

/** Opens the provider's page in its own window. */
async function openWindow(page: Page) {
  const opening = page.waitForEvent('popup')
  await provider(page).click()
  return opening
}

async function signInAs(popup: Page, name: string) {
  const closing = popup.waitForEvent('close')
  await popup.getByText(name).click()
  await closing
}

async function sendReport(page: Page) {
  await button(page, /Something else/).click()
  await page.getByRole('textbox').fill('It is in my garden')
  await button(page, 'Submit report').click()
  await expect(dialog(page, 'Thank you for your report')).toBeVisible()
}

/** The senders of the reports that have arrived. */
const getReporters = (backend: Backend) =>
  backend.control.getReceived('ReportEventMutation').map(({ headers }) => {
    const { sessions } = backend.data.accounts
    return sessions.find(({ sessionToken }) => headers.authorization === `Bearer ${sessionToken}`)?.personId
  })

journey(
  'a visitor reports a meetup in their own name, without leaving its page',
  async ({ page, backend }) => {
    const files: string[] = []
    page.on('request', (request) => files.push(request.url()))
    await wantToReport(page)
    await signInAs(await openWindow(page), 'Ada Fernsby')
    await sendReport(page)
    expect(getReporters(backend)).toEqual(['ada'])
    await expect(page).toHaveURL(MEETUP)
    expect(files).toContainEqual(expect.stringMatching(/\/ReportMeetupFlow-/))
    // None of this needs the signed-in app, which is many times larger.
    expect(files.filter((file) => /\/(MainAppRoot|app|activities|cards)-[^/]*\.js$/.test(file))).toEqual([])
  },
)

journey(
  'a report is not sent in the name of somebody who has signed in since',
  async ({ page, context, backend, expectedErrors }) => {
    expectedErrors.push(/something went wrong/i)
    await wantToReport(page)
    await signInAs(await openWindow(page), 'Ada Fernsby')
    await button(page, /Something else/).click()
    const other = await context.newPage()
    await other.goto('/public/404')
    const bruno = backend.control.openSession('bruno')
    await other.evaluate((tokens) => {
      for (const [key, token] of Object.entries(tokens))
        localStorage.setItem(`CapacitorStorage.${key}`, token)
    }, bruno)
    await button(page, 'Submit report').click()
    await expect(dialog(page, 'Something went wrong')).toBeVisible()
    expect(getReporters(backend)).toEqual([])
  },
)

for (const [name, notice, reason] of [
  ['Hana', "You've been permanently banned", 'Spam policy'],
  ['Ivo', "You've been temporarily suspended", 'Bullying'],
  ['Kofi', 'Sorry, something went wrong. Please try again.', ''],
] as const) {
  journey(`${name}, who may not sign in, learns why on the meetup’s page`, async ({ page, backend }) => {
    await wantToReport(page)
    await signInAs(await openWindow(page), name)
    await expect(dialog(page, notice)).toContainText(reason)
    await page.keyboard.press('Escape')
    await expect(dialog(page, notice)).toHaveCount(0)

    // Somebody else can try immediately.
    await signInAs(await openWindow(page), 'Cleo Marchetti')
    await sendReport(page)
    expect(getReporters(backend)).toEqual(['cleo'])
    await expect(page).toHaveURL(MEETUP)
  })
}

journey(
  'the ways to sign in come back after a window has been blocked or closed too early',
  async ({ page }) => {
    await wantToReport(page)
    await page.evaluate(() => {
      const { open } = window
      window.open = () => {
        window.open = open
        return null
      }
    })
    await provider(page).click()
    await expect(page.getByRole('alert')).toContainText('blocked')

    const popup = await openWindow(page)
    await expect(provider(page)).toHaveCount(0)
    await popup.close()
    await expect(provider(page)).toBeVisible()
    await expect(page.getByRole('alert')).toHaveCount(0)
    await signInAs(await openWindow(page), 'Ada Fernsby')
    await expect(dialog(page, 'Report meetup')).toBeVisible()
  },
)

journey(
  'a sign-in also works when the provider’s page cuts its window off from the app',
  async ({ page, context, backend }) => {
    await context.route('/auth/google/login?*', async (route) => {
      const response = await route.fetch({ maxRedirects: 0 })
      const headers = { ...response.headers(), 'Cross-Origin-Opener-Policy': 'same-origin' }
      await route.fulfill({ response, headers })
    })
    await wantToReport(page)
    await signInAs(await openWindow(page), 'Ada Fernsby')
    await sendReport(page)
    expect(getReporters(backend)).toEqual(['ada'])
  },
)

journey(
  'a visitor can report a meetup in a browser that forbids all storage',
  async ({ page, context, backend }) => {
    await context.addInitScript(() => {
      function forbid() {
        throw new DOMException('The operation is insecure.', 'SecurityError')
      }
      for (const name of ['localStorage', 'sessionStorage'])
        Object.defineProperty(window, name, { get: forbid })
      window.BroadcastChannel = forbid as never
    })
    await wantToReport(page)
    await signInAs(await openWindow(page), 'Ada Fernsby')
    await sendReport(page)
    expect(getReporters(backend)).toEqual(['ada'])
  },
)

journey('a sign-in that finishes after its dialog was closed still opens the report', async ({ page }) => {
  await wantToReport(page)
  const popup = await openWindow(page)
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await signInAs(popup, 'Ada Fernsby')
  await expect(dialog(page, 'Report meetup')).toBeVisible()
})

journey(
  'a link with a session signs nobody in on the page where sign-in windows end',
  async ({ page, backend }) => {
    const { sessionToken, csrfToken } = backend.control.openSession('bruno')
    const state = btoa(JSON.stringify({ CsrfToken: csrfToken }))
    await page.clock.install()
    await page.goto(`/public/oauth/success?${new URLSearchParams({ token: sessionToken, state })}`)
    await expect(page).toHaveURL('/public/oauth/success')
    await page.clock.runFor(10_000)
    await expect(page.getByText('Sorry, something went wrong')).toBeVisible()
    expect(await page.evaluate(() => localStorage.getItem('CapacitorStorage.sessionToken'))).toBeNull()
  },
)

journey('a sign-in on a provider’s page leads back to a public page, with a session', async ({ page }) => {
  const name = page.getByRole('heading', { name: 'Harbour walk' })
  await page.goto(MEETUP)
  // A page that is still starting would take the mark.
  await expect(name).toBeVisible()
  // The mark of somebody whom the app itself has led to a sign-in page.
  await page.evaluate(() => sessionStorage.setItem('signInId', '7'))
  await page.goto(`/auth/google/login?redirectUrl=${MEETUP}?signInId=7`)
  await page.getByText('Ada Fernsby').click()
  await expect(page).toHaveURL(MEETUP)
  await expect(name).toBeVisible()
  expect(await page.evaluate(() => localStorage.getItem('CapacitorStorage.sessionToken'))).toBeTruthy()
})
