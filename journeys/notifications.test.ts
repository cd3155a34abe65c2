import type { Locator, Page } from '@playwright/test'
import { createNotification } from '../backend/notifications/addNotification'
import { inviteFriend } from '../backend/users/friends/invitations'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'

const bell = (page: Page) => page.getByRole('link', { name: /^Notifications/ })
/** The height of the list around the element, in pixels. */
const getListLength = (element: Locator) =>
  element.evaluate((part) => {
    let list: Element = part
    while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!
    return list.scrollHeight
  })
const litBell = (page: Page) => page.getByRole('link', { name: 'Notifications Unread' })

journey(
  'the bell lights up when somebody wants to be friends, and the answer reaches them at once',
  async ({ page, backend, openSecondPage }) => {
    backend.control.changePerson('ada', { friendIds: [], received: [], hasUnreadNotifications: false })
    await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), '/messages')
    const otherPage = await openSecondPage({ as: 'ada' })
    await otherPage.goto('/notifications')
    await expect(otherPage.getByText('There are no new notifications.')).toBeVisible()
    await expect(bell(page)).toBeVisible()
    await expect(litBell(page)).toHaveCount(0)

    for (const person of ['ada', 'bruno']) await expectSubscribed(backend, person)
    inviteFriend(backend.data, 'ada', 'bruno', false)
    await litBell(page).tap()
    await button(page, /^Accept/).tap()
    await expect(page.getByText('Accepted')).toBeVisible()
    await expect(otherPage.getByText('accepted your invite')).toBeVisible()
    await expect(litBell(otherPage)).toHaveCount(0)

    await button(page, 'OK').tap()
    await expect(page).toHaveURL('/messages/channel/ada-bruno')
    await expect(page.getByRole('main').getByText('Ada Fernsby')).toBeVisible()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(litBell(page)).toHaveCount(0)
    await page.reload()
    await expect(bell(page)).toBeVisible()
    await expect(litBell(page)).toHaveCount(0)
  },
)

journey(
  'among many notifications, people keep their place when another one arrives and when they return',
  async ({ page, backend, openApp }) => {
    const senders = backend.data.accounts.crowd.slice(0, 120)
    backend.data.notifications.get('ada').received = senders.map(({ id }) =>
      createNotification('friend_invite_accepted', id),
    )
    const news = (place: number) =>
      page.getByRole('button', { name: `${senders.at(place)!.displayName} accepted your invite` })
    await openApp('/notifications')
    await expect(news(0)).toBeInViewport()
    await page.mouse.move(200, 400)
    await expect(async () => {
      await page.mouse.wheel(0, 2000)
      await expect(news(-1)).toBeInViewport({ timeout: 200 })
    }).toPass()
    // The last turn of the wheel may still be moving the list.
    await (await news(-1).elementHandle())!.waitForElementState('stable')

    const getTop = async () => (await news(-1).boundingBox())!.y
    const [top, length] = [await getTop(), await getListLength(news(-1))]
    /** The heights of rows aren't whole pixels. */
    const expectInPlace = () => expect.poll(async () => Math.abs((await getTop()) - top)).toBeLessThan(1)
    await expectSubscribed(backend, 'ada')
    inviteFriend(backend.data, 'farid', 'ada', false)
    await expect.poll(() => getListLength(news(-1))).toBeGreaterThan(length)
    await expectInPlace()

    await page.getByRole('link', { name: 'Groups' }).tap()
    await expect(button(page, 'Harbour Hunters')).toBeVisible()
    backend.data.notifications.get('ada').received.shift()
    await bell(page).tap()
    await expect.poll(() => getListLength(news(-1))).toBe(length)
    await expectInPlace()
  },
)

journey(
  'an invitation to a group lights up the bell, is accepted in its row, and leads to the group',
  async ({ page, backend, openSecondPage }) => {
    const club = backend.data.clubs.find(({ id }) => id === 'lantern-society')!
    club.memberIds.push('bruno')
    const count = club.memberIds.length + club.otherMembers
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    backend.control.changePerson('ada', { received: [], hasUnreadNotifications: false })
    await openOnPhone(page, 'ios', phoneOf(backend, 'ada'), '/messages')
    await expect(bell(page)).toBeVisible()
    await expect(litBell(page)).toHaveCount(0)
    const otherPage = await openSecondPage({ as: 'bruno' })
    await otherPage.goto(`/clubs?clubId=${club.id}`)
    await expect(otherPage.getByText(`${count} members`)).toBeVisible()
    for (const person of ['ada', 'bruno']) await expectSubscribed(backend, person)

    await button(otherPage, 'Invite').tap()
    const pane = otherPage.getByRole('dialog', { name: 'Invite People' })
    await pane.getByRole('checkbox', { name: 'Ada Fernsby' }).first().tap()
    await button(pane, 'Invite').tap()
    await litBell(page).tap()
    await button(page, /^Accept/).tap()
    await expect(otherPage.getByText(`${count + 1} members`)).toBeVisible()
    await page.getByRole('button', { name: 'invited you to Lantern Society.' }).tap()
    await expect(page.getByRole('main').getByText(`${count + 1} members`)).toBeVisible()
  },
)

journey('a mention leads to the message itself, and back', async ({ page, backend, openApp }) => {
  const channelId = 'riverside-raiders-general'
  backend.control.say('bruno', channelId, 'Bring the map, <@!ada>')
  for (let line = 1; line <= 100; line++) backend.control.say('bruno', channelId, `Line ${line}`)
  await openApp('/notifications')
  const mention = page.getByRole('button', { name: 'mentioned you in Riverside Raiders' })
  const title = page.getByRole('heading', { name: '#General' })
  await mention.tap()
  await expect(page.getByText('Bring the map')).toBeInViewport()
  await expect(title).toBeFocused()
  await page.getByRole('textbox', { name: 'Send a message' }).tap()
  await page.goBack()
  await expect(mention).toBeFocused()
  // This time, the phone's keyboard stays closed.
  await mention.tap()
  await expect(title).toBeFocused()
  await page.getByRole('button', { name: 'Back' }).tap()
  await expect(mention).toBeFocused()
})

journey(
  'choices made just before somebody closes the app are not undone by earlier ones still on their way',
  async ({ page, backend, openApp }) => {
    const mutation = 'UpdateUserNotificationSettingsMutation'
    const settings = backend.data.notifications.get('ada').notificationSettings
    await openApp('/notifications')
    await button(page, 'Notification Settings').tap()
    const goOn = backend.control.hold(mutation)
    await page.getByRole('switch', { name: 'Someone likes my post' }).tap()
    await expect.poll(() => backend.control.getReceived(mutation)).toHaveLength(1)
    await page.getByRole('switch', { name: 'A Meetup is about to start' }).tap()
    await page.goto('about:blank')
    await expect.poll(() => settings.eventReminderEnabled).toBe(false)
    goOn()
    await openApp('/notifications')
    await button(page, 'Notification Settings').tap()
    await expect(page.getByRole('switch', { name: 'A Meetup is about to start' })).not.toBeChecked()
    await expect(page.getByRole('switch', { name: 'Someone likes my post' })).not.toBeChecked()
  },
)
