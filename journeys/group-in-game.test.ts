import type { Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import { sendMutation } from '../backend/graphql/sendMutation'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { expect, journey } from './journey'
import { openWithoutHistory } from './openWithoutHistory'
import { expectGame, pressBack, simulatedPath } from './simulated'

const GROUPS = '/experience/clubs'

const at = (pathname: string) => (url: URL) => url.pathname === pathname

journey(
  'in a group that a game has opened at a channel, each back press closes one thing, and the last leads to the game',
  async ({ page, baseURL, signIn }) => {
    const group = `${GROUPS}/riverside-raiders`
    await signIn('ada')
    await openWithoutHistory(page, baseURL + simulatedPath(`${group}/riverside-raiders-general`, 'MRL', {}))
    const title = (name: string) => page.getByRole('heading', { name, exact: true })
    await expect(title('#General')).toBeVisible()
    await pressBack(page)
    await expect(page).toHaveURL(at(group))

    await button(page, 'Riverside Raiders').click()
    await button(page, 'Members').click()
    await button(page, /^Bruno/)
      .first()
      .click()
    await button(page, 'View Profile').click()
    const profile = page.getByRole('dialog', { name: 'Profile' })
    await expect(button(profile, 'Ban from Group')).toBeVisible()
    // The rest of the app can't be reached from here.
    await expect(button(profile, /message|invite/i)).toHaveCount(0)
    await pressBack(page)
    await expect(profile).toHaveCount(0)
    await pressBack(page)
    await expect(title('Members')).toHaveCount(0)
    await pressBack(page)
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(page).toHaveURL(at(group))
    await pressBack(page)
    await expectGame(page)
  },
)

journey(
  'links inside a group stay on its page, and the way back ends at the list from which it was opened',
  async ({ page, baseURL, signIn }) => {
    await signIn('ada')
    await openWithoutHistory(page, baseURL + simulatedPath('/activity-center', 'GRIMH', {}))
    await button(page, 'Thistlemere Night Owls').click()
    await button(page, 'Join').click()
    await button(page, 'I UNDERSTAND AND AGREE').click()
    const group = new URL(page.url()).pathname
    await button(page, 'General').click()
    await expect(page).toHaveURL(/-general/)
    const channel = new URL(page.url()).pathname
    expect(channel).toContain(`${group}/`)
    const field = page.getByRole('textbox', { name: 'Send a message' })
    await expect(field).toHaveAttribute('contenteditable')
    await field.pressSequentially('See #Ra')
    await button(page, 'Raids').click()
    await page.keyboard.type(`or ${baseURL}/e/sunday-picnic`)
    await button(page, 'Send').click()

    await button(page.getByRole('log'), '#Raids').click()
    await expect(page).toHaveURL(at(channel.replace('general', 'raids')))
    await button(page, 'Back').click()
    await expect(page).toHaveURL(at(channel))
    // This meetup belongs to another group.
    await page.getByRole('link', { name: /sunday-picnic/ }).click()
    await expect(page).toHaveURL(at(`${GROUPS}/riverside-raiders/feed`))
    await expect(page.getByRole('dialog', { name: 'Sunday picnic' })).toBeVisible()
    await pressBack(page)
    await expect(page.getByRole('dialog')).toHaveCount(0)
    for (const path of [channel, group, '/activity-center']) {
      await button(page, 'Back').click()
      await expect(page).toHaveURL(at(path))
    }
    await pressBack(page)
    await expectGame(page)
  },
)

interface Visit {
  page: Page
  backend: Backend
}
const WAYS_OUT: [string, person: string, clubId: string, (visit: Visit) => Promise<void>][] = [
  ['does not join', 'bruno', 'solo-stroller', ({ page }) => button(page, 'No thanks').click()],
  [
    'is banned already',
    'bruno',
    'windmill-watchers',
    async ({ page }) => {
      await expect(page.getByRole('dialog')).toContainText('You cannot join this group at this time.')
      await button(page, 'OK').click()
    },
  ],
  [
    'is banned while they read a channel',
    'bruno',
    'riverside-raiders',
    async ({ page, backend }) => {
      await button(page, 'General').click()
      await expectSubscribed(backend, 'bruno', 'club-riverside-raiders')
      const ban = { clubId: 'riverside-raiders', userId: 'bruno', reason: '' }
      await sendMutation(backend, 'ada', 'banUser', ban)
      await expect(page.getByRole('dialog')).toContainText('You have been banned from this group')
      await button(page, 'OK').click()
    },
  ],
  [
    'leaves it',
    'bruno',
    'riverside-raiders',
    async ({ page }) => {
      await button(page, 'Riverside Raiders').click()
      await button(page, 'Leave Group').click()
      await button(page, 'Leave').click()
    },
  ],
  [
    'opens one that does not exist',
    'bruno',
    'nowhere',
    async ({ page }) => {
      await expect(page.getByRole('alert')).toContainText("Sorry, we couldn't load this group")
      await button(page, 'Close').click()
    },
  ],
]
for (const [wayOut, person, clubId, leave] of WAYS_OUT) {
  journey(
    `a group leads back to where it was opened for somebody who ${wayOut}`,
    async ({ page, baseURL, backend, signIn, expectedErrors }) => {
      // People who are banned from a group no longer get its messages.
      expectedErrors.push(/brought no data/)
      await signIn(person)
      await openWithoutHistory(page, baseURL + simulatedPath('/activity-center', 'GRIMH', {}))
      await expect(page.getByText('Nearby Groups')).toBeVisible()
      await page.evaluate((path) => window.simulatedGame!.emit('navigate', path), `${GROUPS}/${clubId}`)
      await leave({ page, backend })
      await expect(page).toHaveURL(at('/activity-center'))
      await expect(page.getByRole('dialog')).toHaveCount(0)
      // The address changes a moment before the list can be used again.
      await expect(button(page, 'View all').first()).toBeVisible()
      await pressBack(page)
      await expectGame(page)
    },
  )
}

journey(
  'whoever declines to join a group that a game has opened returns to the game',
  async ({ page, signIn }) => {
    await signIn('bruno')
    await page.goto(simulatedPath(`${GROUPS}/solo-stroller`, 'MRL', {}))
    await button(page, 'No thanks').click()
    await expectGame(page)
  },
)
