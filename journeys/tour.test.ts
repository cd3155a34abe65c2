import type { Locator, Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import { followRequests } from './followRequests'
import { expect, journey } from './journey'

const getHistory = ({ data }: Backend, person: string) =>
  data.accounts.people.find(({ id }) => id === person)!.interactionHistory

/** The button of the current card. The other cards are inert. */
const getOk = (page: Page) => page.locator('button:not([inert] *)').getByText('Got it')

const getToggle = (page: Page) => page.getByRole('button', { name: 'Map', exact: true })

/** Checks that the ring is close around the element, with the same distance on all sides. */
const expectInSpotlight = (page: Page, target: Locator) =>
  expect(async () => {
    const ring = (await page.locator('[class*="_ring_"]').boundingBox())!
    const { x, y, width, height } = (await target.boundingBox())!
    const edges = [x - ring.x, y - ring.y, ring.width - width - 4, ring.height - height - 4]
    for (const edge of edges) expect(edge).toBeCloseTo(4, 0)
  }).toPass()

/** Waits for the ring, and returns how far down the screen it first appears, in pixels. */
const awaitRing = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) =>
        document.addEventListener('animationstart', ({ target }) => {
          const element = target as Element
          if (element.matches('[class*="_ring_"]')) resolve(element.getBoundingClientRect().top)
        }),
      ),
  )

const startAsNewcomer = async (backend: Backend, openApp: (path: string) => Promise<void>) => {
  delete getHistory(backend, 'ada').onboarding_activity_center
  await openApp('/')
}

journey(
  'a newcomer is shown around, then asked about emails, once for all devices',
  async ({ page, backend, openApp }) => {
    delete getHistory(backend, 'ada')['email-notifications']
    await startAsNewcomer(backend, openApp)
    await page.getByRole('button', { name: 'Show me around' }).tap()
    await getOk(page).tap()
    await expectInSpotlight(page, getToggle(page))
    await getOk(page).tap()
    await expectInSpotlight(page, page.getByRole('navigation'))
    await page.setViewportSize({ width: 844, height: 390 })
    await expectInSpotlight(page, page.getByRole('navigation'))
    await getOk(page).tap()
    await page.getByRole('dialog', { name: 'Want news by email?' }).getByText('Yes, please').tap()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect.poll(() => backend.data.emails.get('ada').marketingEmails).toBe(true)

    const hints = expect.poll(() => Object.keys(getHistory(backend, 'ada')))
    await hints.toEqual(expect.arrayContaining(['onboarding_activity_center', 'email-notifications']))
    await page.evaluate(() => localStorage.removeItem('CoachmarkStore'))
    const untilAnswered = followRequests(page)
    await page.clock.install()
    await page.reload()
    await expect(getToggle(page)).toBeVisible()
    await untilAnswered()
    await page.clock.runFor(5000)
    await expect(page.getByRole('dialog')).toHaveCount(0)
  },
)

journey.describe('with a known position', () => {
  journey.use({
    permissions: ['geolocation'],
    geolocation: { latitude: 51.4769, longitude: 0.001 },
    viewport: { width: 320, height: 568 },
  })

  journey('the tour begins at team-up, far down in the list', async ({ page, backend, openApp }) => {
    await startAsNewcomer(backend, openApp)
    const teamUp = page.getByRole('button', { name: 'Team Up', includeHidden: true })
    await expect(teamUp).toBeAttached()
    const ring = awaitRing(page)
    await page.getByRole('button', { name: 'Show me around' }).tap()
    // It doesn't start in the corner and fly there.
    expect(await ring).toBeGreaterThan(100)
    await expectInSpotlight(page, teamUp)
    await expect(teamUp).toBeInViewport({ ratio: 1 })
    await getOk(page).tap()
    await expectInSpotlight(page, getToggle(page))
  })
})

journey('the tour works by keyboard, too', async ({ page, backend, openApp }) => {
  await startAsNewcomer(backend, openApp)
  await expect(page.getByRole('dialog', { name: 'Welcome to Quillmar!' })).toBeFocused()
  for (const button of ['Show me around', 'Got it', 'Got it', 'Got it']) {
    await page.keyboard.press('Tab')
    await expect(page.locator(':focus')).toHaveText(button, { ignoreCase: true })
    await page.keyboard.press('Enter')
    if (button === 'Show me around') await expect(page.locator(':focus')).toContainText('Play with others')
  }
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
