import type { Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import { button } from './button'
import { expectToReachEnd } from './chat/expectToReachEnd'
import { expectTitle } from './expectTitle'
import { getDmChannelPath } from './getDmChannelPath'
import { expect, IN_GRIMHOLLOW, journey } from './journey'
import { expectGame, pressBack, tapPush } from './simulated'

const putAway = (page: Page, isAway: boolean) =>
  page.evaluate((isActive) => window.simulatedPhone!.arrange({ isActive }), !isAway)

const expectPresence = ({ data }: Backend, channelId: string | null) =>
  expect.poll(() => data.chat.byPerson.get('ada').presentInId).toBe(channelId)

journey(
  'a notification opens a conversation at the message it is about, and going back leads to where people were',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp }) => {
    const messages = backend.data.messages.get('long-march')
    const [wanted, newest] = [messages[5000]!, messages.at(-1)!]
    const row = (id: string) => page.locator(`[data-message-id="${id}"]`)
    const [march, bruno] = ['long-march', 'ada-bruno'].map(getDmChannelPath) as [string, string]
    const marchMessage = `${march}?messageId=${wanted.messageId}`

    await openApp('/messages', { phone: 'android' })
    await button(page, /Bruno Okafor/).click()
    await expectTitle(page, 'Bruno Okafor')

    await tapPush(page, marchMessage)
    await expectTitle(page, 'Long march')
    await expect(row(wanted.messageId)).toBeInViewport()
    // The conversation is open already, and so is its address.
    await tapPush(page, march)
    await expect(row(newest.messageId)).toBeInViewport()
    for (const _ of ['once', 'again']) {
      await tapPush(page, marchMessage)
      await expect(row(wanted.messageId)).toBeInViewport()
      await row(wanted.messageId).hover()
      await page.mouse.wheel(0, -3000)
      await expect(row(wanted.messageId)).not.toBeInViewport()
    }

    await tapPush(page, bruno)
    for (const title of ['Bruno Okafor', 'Long march', 'Bruno Okafor']) {
      await expectTitle(page, title)
      await pressBack(page)
    }
    await expectTitle(page, 'Messages')
  },
)

journey(
  'only messages that somebody has seen count as read',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, isInGrimhollow, expectedErrors }) => {
    const countReadings = () => backend.control.getReceived('ReadDirectMessageMutation').length
    const getBadge = () =>
      page.evaluate(
        () =>
          window.simulatedPhone!.calls.findLast(({ method }) => method.endsWith('.setBadgeCount'))?.options
            ?.count,
      )
    const tab = page.getByRole('link', { name: 'Messages' })
    const unread = tab.getByRole('img', { name: 'Unread' })
    backend.control.say('bruno', 'ada-bruno', 'Are you there?')
    await openApp('/messages', { phone: 'ios' })
    // The game has no tab bar, and its phone shows no badge for the app.
    if (!isInGrimhollow) await expect(unread).toBeVisible()

    expectedErrors.push(/500/, /fetchMessages/)
    backend.control.answer('fetchMessagesFromChatv2_Query', { status: 500 })
    await button(page, /Bruno Okafor/).click()
    await expectPresence(backend, 'ada-bruno')
    await expect(page.getByText('Cannot connect to chat.')).toBeVisible()
    backend.control.say('bruno', 'ada-bruno', 'I wait at the harbour')
    await page.waitForTimeout(1500)
    expect(countReadings()).toBe(0)
    await button(page, 'Reload').click()
    await expect.poll(countReadings).toBe(1)
    if (!isInGrimhollow) await expect.poll(getBadge).toBe(0)

    // Another conversation covers it.
    await tapPush(page, getDmChannelPath('long-march'))
    await expectPresence(backend, 'long-march')
    await expect.poll(countReadings).toBe(2)
    backend.control.say('bruno', 'ada-bruno', 'Hello?')
    await pressBack(page)
    await expectPresence(backend, 'ada-bruno')
    await expect(page.getByText('Hello?')).toBeInViewport()
    await expect.poll(countReadings).toBe(3)

    // The phone is in a pocket. A simulated game can't be put there.
    if (isInGrimhollow) return
    await putAway(page, true)
    await expectPresence(backend, null)
    backend.control.say('bruno', 'ada-bruno', 'Well then')
    await expect(page.getByText('Well then')).toBeVisible()
    await page.waitForTimeout(1500)
    expect(countReadings()).toBe(3)
    await putAway(page, false)
    await expectPresence(backend, 'ada-bruno')
    await expect.poll(countReadings).toBe(4)

    await pressBack(page)
    await expectPresence(backend, null)
    await expect(unread).toBeHidden()
  },
)

journey('somebody who scrolls down to a new message has read it', async ({ page, backend, openApp }) => {
  const countReadings = () => backend.control.getReceived('ReadDirectMessageMutation').length
  // Far enough up that the newest messages don't load before they scroll.
  const { messageId } = backend.data.messages.get('long-march').at(-120)!
  await openApp(`${getDmChannelPath('long-march')}?messageId=${messageId}`)
  await expect(page.locator(`[data-message-id="${messageId}"]`)).toBeInViewport()
  await expect.poll(countReadings).toBe(1)
  backend.control.say('bruno', 'long-march', 'Where are you all?')
  await page.waitForTimeout(1500)
  expect(countReadings()).toBe(1)
  await page.mouse.move(200, 400)
  await expect(async () => {
    await page.mouse.wheel(0, 20_000)
    await expect(page.getByText('Where are you all?')).toBeInViewport({ timeout: 1000 })
  }).toPass()
  await expectToReachEnd(page)
  await expect.poll(countReadings).toBe(2)
})

journey(
  'a link to a conversation shows a header with the way back, however slow the network',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, isInGrimhollow }) => {
    let sendCode = () => {}
    const isCodeWanted = new Promise<void>((resolve) => {
      sendCode = resolve
    })
    await page.route('**/DmChannelFetcher-*.js', async (route) => {
      await isCodeWanted
      await route.continue()
    })
    const answer = backend.control.hold('DmChannelFetcher_Query')
    await openApp(getDmChannelPath('ada-bruno'))
    const back = button(page, 'Back')
    const header = page.locator('header', { has: back })
    await expect(back).toBeInViewport()
    const place = await header.boundingBox()
    sendCode()
    await expect.poll(() => backend.control.getReceived('DmChannelFetcher_Query').length).toBe(1)
    await expect(back).toBeInViewport()
    answer()
    await expectTitle(page, 'Bruno Okafor')
    expect(await header.boundingBox()).toEqual(place)
    await back.click()
    if (isInGrimhollow) await expectGame(page)
    else await expect(page).toHaveURL(/\/(map|activity-center)/)
  },
)

journey(
  'people can’t write to somebody they have blocked, or read them unasked, until they unblock them',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp }) => {
    backend.control.changePerson('ada', { blockedIds: ['bruno'] })
    await openApp(getDmChannelPath('ada-bruno'))
    const field = page.getByRole('textbox', { name: 'Message Bruno Okafor' })
    await expect(button(page, 'Unblock')).toBeVisible()
    await expect(field).toHaveCount(0)
    const messageId = backend.control.say('bruno', 'ada-bruno', 'Why did you leave?')
    const message = page.locator(`[data-message-id="${messageId}"]`)
    await expect(message).toHaveText(/This message is hidden/)
    await expect(message).not.toHaveText(/Why did you leave/)
    await button(message, 'Show message').click()
    await expect(message).toHaveText(/Why did you leave/)
    await button(page, 'Unblock').click()
    await expect(field).toBeVisible()
    await expect(button(page, 'Unblock')).toHaveCount(0)
  },
)

journey(
  'archiving a conversation leads back to the list, without it',
  IN_GRIMHOLLOW,
  async ({ page, openApp, isInGrimhollow }) => {
    await openApp('/messages')
    const bruno = button(page, /Bruno Okafor/)
    await bruno.click()
    await expectTitle(page, 'Bruno Okafor')
    await button(page, 'Settings').click()
    await button(page, 'Archive Conversation').click()
    await button(page, 'Confirm').click()
    await expectTitle(page, 'Messages')
    await expect(bruno).toHaveCount(0)
    // Inside the game, there is nothing before the list.
    if (isInGrimhollow) return
    await page.goBack()
    await expect(page).toHaveURL(/\/(map|activity-center)/)
  },
)
