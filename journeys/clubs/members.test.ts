import type { Locator, Page } from '@playwright/test'
import { findClub } from '../../backend/clubs/findClub'
import { findMembers } from '../../backend/clubs/findMembers'
import { publishClubChange } from '../../backend/clubs/publishClubChange'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'

const GROUP = '/clubs?clubId=riverside-raiders'

journey.use({ hasTouch: true, viewport: { width: 390, height: 844 } })

const row = (page: Page | Locator, name: string) => page.getByRole('button', { name, exact: true })
/** The first button with this name is in the wheel. */
const openMenu = (page: Page) => page.getByRole('button', { name: 'Riverside Raiders' }).nth(1).tap()

async function act(page: Page, action: string) {
  await row(page, action).tap()
  await row(page, 'Confirm').tap()
  await expect(page.getByText(/^Are you sure/)).toHaveCount(0)
}

/** Ada, who owns the group, sees its members on `page`. Bruno sees its menu. */
const together = journey.extend<{ bruno: Page }>({
  bruno: async ({ page, backend, openApp, openSecondPage }, use) => {
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const bruno = await openSecondPage({ as: 'bruno', hasTouch: true, viewport: { width: 390, height: 844 } })
    await Promise.all([openApp(GROUP), bruno.goto(GROUP)])
    for (const person of [page, bruno]) {
      await openMenu(person)
      await expect(row(person, 'Members')).toBeVisible()
    }
    for (const person of ['ada', 'bruno']) await expectSubscribed(backend, person, 'club-riverside-raiders')
    await row(page, 'Members').tap()
    await use(bruno)
  },
})

together(
  'what somebody may do in a group follows their role, on all screens at once',
  async ({ page, bruno }) => {
    const settings = row(bruno, 'Settings')
    await expect(settings).toHaveCount(0)
    await row(page, 'Bruno Okafor').tap()
    await act(page, 'Make Admin')
    await expect(settings).toBeVisible()

    await row(page, 'Bruno Okafor').tap()
    await row(page, 'View Profile').tap()
    // The drawer, which offers the same, is still closing.
    await expect(row(page, 'View Profile')).toHaveCount(0)
    await act(page, 'Remove as Admin')
    await expect(row(page, 'Make Admin')).toBeVisible()
    await expect(settings).toHaveCount(0)
  },
)

together(
  'somebody who hands a group over can leave it, and the new owner can do everything else',
  async ({ page, bruno }) => {
    await row(page, 'Bruno Okafor').tap()
    await act(page, 'Transfer Ownership')
    await expect(row(bruno, 'Connections')).toBeVisible()
    await expect(page.getByRole('heading', { name: 'Admin' })).toBeVisible()
    await row(page, 'Back').last().tap()
    await expect(row(page, 'Leave Group')).toBeVisible()
    await expect(row(page, 'Connections')).toHaveCount(0)
  },
)

journey(
  'a long list of members does not have a box for each, and stays in place when roles change above',
  async ({ page, backend, openApp }) => {
    const club = findClub(backend.data, 'riverside-raiders')!
    const members = findMembers(club, backend.data)
    await openApp(GROUP)
    await openMenu(page)
    await row(page, 'Members').tap()
    await expect(page.getByRole('heading', { name: 'Owner' })).toBeVisible()
    await page.mouse.move(200, 500)
    await expect(async () => {
      await page.mouse.wheel(0, 9000)
      await expect(row(page, members.at(-1)!.displayName)).toBeInViewport({ timeout: 100 })
    }).toPass()
    expect(await page.getByRole('listitem').count()).toBeLessThan(150)

    await page.mouse.wheel(0, -4000)
    const reader = row(page, members.at(-54)!.displayName)
    await expect(reader).toBeInViewport()
    const place = await reader.boundingBox()
    club.roles.set('bruno', 'Admin')
    publishClubChange(backend.data, club)
    await expect(page.getByRole('heading', { name: 'Admin' })).toBeAttached()
    expect(await reader.boundingBox()).toEqual(place)
  },
)
