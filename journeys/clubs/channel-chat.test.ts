import type { Page } from '@playwright/test'
import { sendMutation } from '../../backend/graphql/sendMutation'
import { button } from '../button'
import { expectSubscribed } from '../expectSubscribed'
import { expectTitle } from '../expectTitle'
import { expect, journey } from '../journey'
import { openOnPhone, phoneOf, tapPush } from '../simulated'

const GROUP = 'riverside-raiders'
const CHANNEL = `${GROUP}-general`
const PATH = `/clubs/${GROUP}/${CHANNEL}`

journey('people are asked before they mention everyone', async ({ page, openApp }) => {
  await openApp(PATH)
  const field = page.getByRole('textbox', { name: 'Send a message' })
  await expect(field).toHaveAttribute('contenteditable')
  await field.pressSequentially('Raid at six, @ev')
  await button(page, /everyone/).click()
  await page.keyboard.type('see #Ra')
  await button(page, 'Raids').click()
  await page.keyboard.press('Enter')
  await button(page, 'Cancel').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(field).toContainText('Raid at six, @everyone see #Raids')
  await button(page, 'Send').click()
  await button(page, 'Send now').click()
  await expect(page.getByRole('log')).toContainText('Raid at six, @everyone see #Raids')
  await expect(field).toHaveText('')
})

journey('a channel shows its name at once, even on a slow network', async ({ page, backend, openApp }) => {
  backend.control.answer('ClubChannel_page_Query', { never: true })
  await openApp(`/clubs?clubId=${GROUP}`)
  await button(page, 'General').click()
  await expectTitle(page, '#General')
})

/** The number on the app's icon. */
const readBadge = (page: Page) => () =>
  page.evaluate(() => {
    const calls = window.simulatedPhone!.calls.filter(({ method }) => method.endsWith('.setBadgeCount'))
    return Object(calls.at(-1)?.options).count
  })

journey(
  'mentions count the same everywhere, even if the phone was offline when they arrived or were read',
  async ({ page, backend }) => {
    await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), `/clubs?clubId=${GROUP}`)
    await expect(button(page, 'General')).toBeVisible()
    await expectSubscribed(backend, 'bruno', `club-${GROUP}`)
    const mention = (channelId: string, times: number) => {
      for (let i = 0; i < times; i++) backend.control.say('ada', channelId, 'Are you coming, <@!bruno>?')
    }
    const marks = [
      page.getByRole('link', { name: 'Groups' }),
      page.locator('[data-club-id=museum-mile]'),
    ].map((place) => place.getByRole('img', { name: 'Unread' }))
    const expectCounts = async (inList: string[], all: number) => {
      await expect(page.getByText(/^\d$/)).toHaveText(inList)
      await expect.poll(readBadge(page)).toBe(all)
      for (const mark of marks) await expect(mark).toBeVisible()
    }
    mention(CHANNEL, 5)
    mention(`${GROUP}-raids`, 3)
    mention('museum-mile-general', 2)
    await expectCounts(['5', '3'], 10)

    await button(page, 'General').click()
    await expect(page.getByRole('log')).toContainText('Are you coming')
    await expect.poll(readBadge(page)).toBe(5)
    await button(page, 'Back').click()
    await expectCounts(['3'], 5)

    backend.control.disturbConnections({ isSilent: true })
    mention(CHANNEL, 1)
    await sendMutation(backend, 'bruno', 'readMentions', { channelId: `${GROUP}-raids` })
    backend.control.disturbConnections({ close: true })
    await expectCounts(['1'], 3)
  },
)

journey('a manager renames a channel for everybody, and deletes it', async ({ page, backend, openApp }) => {
  await openApp(`/clubs?clubId=${GROUP}`)
  await button(page, 'General').click()
  await button(page, 'Settings').click()
  await button(page, 'Channel Settings').click()
  const name = page.getByRole('textbox', { name: 'CHANNEL NAME' })
  await name.fill('No good')
  await button(page, 'Save').click()
  await expect(page.getByRole('alert')).toContainText('must not contain spaces')
  await name.fill('Tavern')
  // In the meantime, another admin changes something else.
  const settings = { newName: 'General', isSlowModeEnabled: true, isReadOnly: false }
  await sendMutation(backend, 'ada', 'updateChannel', { channelId: CHANNEL, ...settings })
  await expect(page.getByRole('switch', { name: 'Slow mode is enabled' })).toBeChecked()
  // And again, without the page hearing of it.
  backend.control.disturbConnections({ isSilent: true })
  await sendMutation(backend, 'ada', 'updateChannel', { channelId: CHANNEL, ...settings, isReadOnly: true })
  await button(page, 'Save').click()
  await expect(page.getByRole('heading', { name: '#Tavern' })).toBeVisible()
  const { channels } = backend.data.clubs.find(({ id }) => id === GROUP)!
  expect(channels.find(({ id }) => id === CHANNEL)).toMatchObject({ name: 'Tavern', isReadOnly: true })
  backend.control.disturbConnections({ close: true })
  await expect(page.getByText('Slow mode is enabled')).toHaveCount(1)
  await expect.poll(() => backend.control.getReceived('ReadMentionsMutation').length).toBe(1)

  await button(page, 'Settings').click()
  await button(page, 'Channel Settings').click()
  await button(page, 'Delete channel').click()
  await button(page, 'Delete channel').last().click()
  await expect(button(page, 'Raids')).toBeVisible()
  await expect(page).toHaveURL(`/clubs?clubId=${GROUP}`)
  await expect(button(page, 'Tavern')).toHaveCount(0)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

journey('slow mode starts while somebody types, and their text stays', async ({ page, backend, openApp }) => {
  await openApp(PATH, { as: 'ada' })
  const field = page.getByRole('textbox', { name: 'Send a message' })
  await expect(field).toHaveAttribute('contenteditable')
  await field.pressSequentially('First')
  const settings = { newName: 'General', isSlowModeEnabled: true, isReadOnly: false }
  await sendMutation(backend, 'ada', 'updateChannel', { channelId: CHANNEL, ...settings })
  await expect(page.getByText(/slow mode/i)).toBeVisible()
  await expect(field).toHaveText('First')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('log')).toContainText('First')
  await page.keyboard.type('Second')
  await page.keyboard.press('Enter')
  await expect(field).toHaveText('Second')
})

journey(
  'somebody reading a channel that gets deleted is told once they are back, and led to its group',
  async ({ page, backend }) => {
    await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), PATH)
    await expect(page.getByRole('textbox', { name: 'Send a message' })).toBeVisible()
    await expectSubscribed(backend, 'bruno', `club-${GROUP}`)
    await expect.poll(() => backend.control.getReceived('ReadMentionsMutation').length).toBe(1)
    await tapPush(page, '/messages/channel/ada-bruno')
    await expect(page.getByRole('heading', { name: 'Ada Fernsby' })).toBeVisible()
    await sendMutation(backend, 'ada', 'deleteChannel', { channelId: CHANNEL })
    await button(page, 'Back').click()
    await expect(page.getByRole('dialog', { name: '#General is gone' })).toBeVisible()
    await expect(page.getByRole('heading', { name: '#General', exact: true })).toBeVisible()
    await button(page, 'OK').click()
    await expect(page).toHaveURL(`/clubs?clubId=${GROUP}`)
    await expect(button(page, 'Raids')).toBeVisible()
    await expect(button(page, 'General')).toHaveCount(0)
  },
)

journey('a profile stays open when the channel below it gets deleted', async ({ page, backend }) => {
  await openOnPhone(page, 'ios', phoneOf(backend, 'bruno'), `/clubs?clubId=${GROUP}`)
  await button(page, 'General').click()
  await button(page.getByRole('log'), 'Ada Fernsby').first().click()
  const profile = page.getByRole('dialog', { name: 'Profile' })
  await expect(profile.getByText('@ada')).toBeVisible()
  await expectSubscribed(backend, 'bruno', `club-${GROUP}`)
  await sendMutation(backend, 'ada', 'deleteChannel', { channelId: CHANNEL })
  await button(page, 'OK').click()
  // A step back from the next channel would otherwise lead to the deleted one.
  await expect(page).toHaveURL(`/clubs?clubId=${GROUP}`)
  await expect(profile.getByText('@ada')).toBeVisible()
})

journey('a reported channel is under review, even for people with a link', async ({ page, openApp }) => {
  await openApp(PATH)
  await button(page, 'Settings').click()
  await button(page, 'Report Channel').click()
  await button(page, /^Threats/).click()
  await button(page, /submit report/i).click()
  await expect(page.getByRole('dialog', { name: 'Thank you for your report' })).toBeVisible()
  await button(page, 'Close').click()
  await expect(page).toHaveURL(`/clubs?clubId=${GROUP}`)
  await expect(button(page, 'General (under review)')).toBeVisible()
})
