import type { Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import { createNotification } from '../backend/notifications/addNotification'
import { button } from './button'
import { expectLandingPage } from './expectLandingPage'
import { expectSubscribed } from './expectSubscribed'
import { followRequests } from './followRequests'
import { expect, journey } from './journey'
import { openOnPhone, phoneOf, pressBack } from './simulated'
import { doubleTap } from './touch'

const dialog = (page: Page, name: string) => page.getByRole('dialog', { name })

const start = (page: Page, backend: Backend, person: string) =>
  openOnPhone(
    page,
    'ios',
    { ...phoneOf(backend, person), permissions: { geolocation: 'granted' } },
    '/activity-center',
  )

journey('a person whose account is being deleted can’t get in', async ({ page, backend }) => {
  await start(page, backend, 'emma')
  const notice = dialog(page, 'We are processing your request to terminate your account')
  await expect(notice).toContainText('permanently deleted')
  // While somebody reads, the app goes on loading.
  await page.waitForLoadState('networkidle')
  await pressBack(page)
  await expectLandingPage(page)
  await expect(notice).toHaveCount(0)
})

journey('somebody who was warned reads why, and carries on', async ({ page, backend }) => {
  await start(page, backend, 'farid')
  const warning = dialog(page, 'Account Warning')
  await expect(warning.getByRole('listitem')).toHaveText(['Spam policy', 'Misinformation policy'])
  await button(page, 'Close').click()
  await expect(warning).toHaveCount(0)
  await page.getByRole('link', { name: 'Farid Haddad' }).click()
})

journey(
  'after some removed content was acknowledged, also by keyboard, the next start shows the rest',
  async ({ page, backend }) => {
    await start(page, backend, 'greta')
    const notice = dialog(page, 'Your content has been removed')
    await expect(notice.getByText('Cheap coins')).toBeInViewport()
    await expect(button(page, 'Submit an appeal')).toBeInViewport({ ratio: 1 })
    await button(page, 'Submit an appeal').click()
    await expect(page.getByText('Success', { exact: true })).toBeVisible()

    await expect(notice.getByText('Look who lost')).toBeInViewport()
    await button(page, 'Close').focus()
    await page.keyboard.press('Enter')
    await expect(notice.getByText('This is the house')).toBeInViewport()
    await button(page, 'Close').click()
    await expect(notice).toHaveCount(0)

    await page.reload()
    await expect(notice.getByText('Cheap coins')).toBeInViewport()
    await button(page, 'Close').click()
    await expect(notice).toHaveCount(0)

    await page.reload()
    await expect(page.getByRole('link', { name: 'Greta Novak' })).toBeVisible()
    await page.waitForLoadState('networkidle')
    await expect(notice).toHaveCount(0)
  },
)

journey(
  'notices that arrive together show one after the other, and none covers another’s button',
  async ({ page, backend, expectedErrors }) => {
    const untilAnswered = followRequests(page)
    await start(page, backend, 'greta')
    await expect(dialog(page, 'Your content has been removed')).toBeVisible()
    await expectSubscribed(backend, 'greta')
    const warn = { hasActiveWarning: true, punishmentMetadata: { punishmentReasons: ['SPAM'] } }
    backend.control.changePerson('greta', { punishmentStatus: warn })
    await expect(dialog(page, 'Account Warning')).toBeVisible()
    await expect(button(page, 'Close')).toHaveCount(1)
    // The second of two taps must not reach the next notice.
    await doubleTap(button(page, 'Close'))
    await expect(dialog(page, 'Account Warning')).toHaveCount(0)
    await doubleTap(button(page, 'Close'))
    await expect(page.getByText('Look who lost')).toBeInViewport()
    const countAcknowledged = () => backend.control.getReceived('AcknowledgeContentViolationMutation').length
    await expect.poll(countAcknowledged).toBe(1)
    await untilAnswered()
    expect(countAcknowledged()).toBe(1)

    // Every request from now on is refused.
    expectedErrors.push(/403/, /brought no data/, /something went wrong/)
    backend.control.changePerson('greta', { ban: { reasons: ['SPAM'] } })
    await expect(dialog(page, "You've been permanently banned")).toBeVisible()
  },
)

journey(
  'somebody who was suspended opens the guidelines from their notifications, and then reads why',
  async ({ page, backend, openApp }) => {
    const suspension = createNotification('account_suspension', null, { reasons: ['SPAM'] })
    backend.data.notifications.get('ada').received = [suspension]
    await page.context().route(/\/guidelines$/, (route) => route.fulfill({ body: 'Be kind' }))
    await openApp('/notifications')
    const guidelines = page.context().waitForEvent('page')
    await page.getByRole('link', { name: 'Player Guidelines' }).tap()
    await expect((await guidelines).getByText('Be kind')).toBeVisible()
    await (await guidelines).close()
    await expect(dialog(page, "You've been temporarily suspended")).toContainText('Spam policy')
  },
)
