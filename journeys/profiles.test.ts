import type { Page } from '@playwright/test'
import { sendMutation } from '../backend/graphql/sendMutation'
import { encodeActionData } from '../src/core/navigation/url-actions/actionData'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { expect, journey } from './journey'
import { getMyMeetupsPath } from './meetups/getMyMeetupsPath'
import { IN_TOWN } from './meetups/IN_TOWN'
import { openOnPhone, phoneOf, pressBack } from './simulated'

journey.use(IN_TOWN)

const getProfilePath = (userId: string) =>
  `/activity-center?action=viewUser&actionData=${encodeActionData({ userId })}`
const getProfile = (page: Page) => page.getByRole('dialog', { name: 'Profile' })

journey(
  'back closes one layer at a time: whatever is over a profile, the profile, the comments, the meetup',
  async ({ page, backend }) => {
    const phone = {
      ...phoneOf(backend, 'ada'),
      permissions: { geolocation: 'granted' },
      position: { ...IN_TOWN.geolocation, accuracy: 12 },
    } as const
    await openOnPhone(page, 'android', phone, getMyMeetupsPath('harbour-walk'))
    await button(page, 'Add comment').click()
    const comments = page.getByRole('dialog', { name: 'Comments' })
    await comments.locator('[data-comment-id]', { hasText: 'I am in!' }).getByRole('button').first().click()
    const profile = getProfile(page)
    const name = await profile.getByRole('heading', { level: 2 }).last().textContent()

    await button(profile, 'More options').click()
    const menu = page.getByRole('dialog', { name: name! })
    await button(menu, 'Report').click()
    await button(page, /Threats/).click()
    await button(page, 'Submit report').click()
    await button(page, `Block ${name}`).click()
    const question = page.getByRole('dialog', { name: `Block ${name}` })
    await expect(question).toBeVisible()
    await pressBack(page)
    await expect(question).toHaveCount(0)
    await button(menu, 'Block').click()
    await button(question, 'Block').click()
    await expect(menu).toHaveCount(0)
    await expect(profile.getByText('Blocked')).toBeVisible()

    await pressBack(page)
    await expect(profile).toHaveCount(0)
    await expect(comments).toBeVisible()
    await pressBack(page)
    await expect(comments).toHaveCount(0)
    await expect(page.getByRole('heading', { name: 'Harbour walk' })).toBeVisible()
    expect(backend.control.getReceived('ReportUserMutation')).toHaveLength(1)
  },
)

journey(
  'two people become friends, and both see each step at once',
  async ({ page, backend, openApp, openSecondPage }) => {
    // Only administrators may use the web site.
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    backend.control.changePerson('ada', { friendIds: [] })
    const other = await openSecondPage({ ...IN_TOWN, as: 'bruno' })
    await other.goto(getProfilePath('ada'))
    const adas = getProfile(other)
    await expect(button(adas, 'Add')).toBeVisible()

    await openApp()
    await button(page, '19 Going').click()
    const attendees = page.getByRole('dialog', { name: 'Attendee' })
    await button(attendees, /Bruno/).click()
    const brunos = getProfile(page)
    await button(brunos, 'Add').click()
    const question = page.getByRole('dialog', { name: 'Add Bruno Okafor?' })
    await question.getByRole('checkbox').click()
    await button(question, 'Add Friend').click()
    await expect(brunos.getByText('Pending')).toBeVisible()

    await button(brunos, 'Cancel').click()
    await button(brunos, 'Add').click()
    await expect(brunos.getByText('Pending')).toBeVisible()
    for (const person of ['ada', 'bruno']) await expectSubscribed(backend, person)
    await sendMutation(backend, 'bruno', 'acceptFriendInvite', { senderId: 'ada' })
    await expect(brunos.getByText('Friend', { exact: true })).toBeVisible()
    await expect(adas.getByText('Friend', { exact: true })).toBeVisible()

    // In a wide window, the page is visible beside the profile, and a click there closes the profile.
    await page.setViewportSize({ width: 1280, height: 800 })
    await page.mouse.click(100, 400)
    await expect(brunos).toHaveCount(0)
    const [tab] = await attendees.getByRole('tab').all()
    expect((await tab!.boundingBox())!.x).toBe(320)
  },
)

journey(
  'a blocked person no longer sees the other’s meetups or name, and isn’t told why',
  async ({ page, backend, openApp, openSecondPage }) => {
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    await openApp()
    const meetup = page.getByText('Harbour walk').first()
    await expect(meetup).toBeVisible()
    const other = await openSecondPage({ ...IN_TOWN, as: 'bruno' })
    await other.goto(getProfilePath('ada'))
    await expectSubscribed(backend, 'ada')
    await button(getProfile(other), 'More options').click()
    await button(other, 'Block').click()
    await button(other.getByRole('dialog', { name: 'Block Ada' }), 'Block').click()
    await expect(meetup).toHaveCount(0)
    // It doesn't tell that Bruno has blocked her.
    await expect(page.getByText('This meetup is hidden', { exact: true }).first()).toBeVisible()
  },
)
