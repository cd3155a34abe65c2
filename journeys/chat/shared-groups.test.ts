import { button } from '../button'
import { expect, journey } from '../journey'
import { getMyMeetupsPath } from '../meetups/getMyMeetupsPath'
import { IN_TOWN } from '../meetups/IN_TOWN'
import { openOnPhone, phoneOf } from '../simulated'

journey.use(IN_TOWN)

const GROUP = '/clubs/riverside-raiders'
const CHANNEL = `${GROUP}/riverside-raiders-general`

/** How soon a push has to show. */
const SOON = { timeout: 3000 }

journey(
  'somebody who joins a meetup from its card in a chat appears there, in the group’s list and on the meetup’s page',
  async ({ page, backend, openApp, openSecondPage }) => {
    await openApp(getMyMeetupsPath())
    const picnic = page.locator('[data-test-name="Sunday picnic"]')
    await picnic.scrollIntoViewIfNeeded()
    await button(picnic, 'More options').click()
    await button(page, 'Share').click()
    await button(page, 'Riverside Raiders').click()
    await page.getByRole('checkbox', { name: 'General' }).click()
    await button(page, 'Send').click()
    await expect(page).toHaveURL(CHANNEL)
    const log = page.getByRole('log')
    await expect(log).toContainText('Ada Fernsby shared a meetup')
    await button(log, 'Sunday picnic').click()
    await expect(page.getByText('119', { exact: true })).toBeVisible()

    const feed = await openSecondPage({ ...IN_TOWN, as: 'ada' })
    await feed.goto(`${GROUP}/feed`)
    const row = feed.locator('[data-test-name="Sunday picnic"]')
    await expect(row).toContainText('119 Going')

    const phone = await openSecondPage(IN_TOWN)
    const brunos = {
      ...phoneOf(backend, 'bruno'),
      permissions: { geolocation: 'granted' },
      position: { ...IN_TOWN.geolocation, accuracy: 12 },
    } as const
    await openOnPhone(phone, 'android', brunos, CHANNEL)
    const card = phone.getByRole('log').locator('[data-test-name="Sunday picnic"]')
    await button(card, 'Join meetup').click()
    await expect(card).toContainText('120 Going')
    await expect(page.getByText('120', { exact: true })).toBeVisible(SOON)
    await expect(row).toContainText('120 Going', SOON)
    await button(page, 'Back').last().click()
    await expect(button(log, '120 Going')).toBeVisible()
    await phone.goto(getMyMeetupsPath())
    await expect(phone.locator('[data-test-name="Sunday picnic"]').first()).toBeVisible()
  },
)

journey('an invitation to a private group is accepted from the chat', async ({ page, backend }) => {
  const invite = { inviteId: 'yara-to-night-owls', senderId: 'bruno', clubId: 'night-owls' }
  backend.data.clubMembers.invites.push({ ...invite, recipientId: 'yara' })
  await openOnPhone(page, 'ios', phoneOf(backend, 'yara'), '/messages/channel/odds-and-ends')
  const message = page.locator('[data-message-id]', { hasText: 'sent an invite to join Night Owls' })
  await message.scrollIntoViewIfNeeded()
  const join = button(message, 'Join Group')
  await join.click()
  await expect(join).toHaveCount(0)
  await button(message, 'Night Owls').click()
  await expect(page).toHaveURL(/\/clubs\?.*clubId=night-owls/)
  await expect(page.getByText(/37 members · /)).toBeVisible()
})
