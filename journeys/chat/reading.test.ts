import type { Locator, Page } from '@playwright/test'
import { button } from '../button'
import { getDmChannelPath } from '../getDmChannelPath'
import { expect, IN_GRIMHOLLOW, journey } from '../journey'
import { touchDown } from '../touch'
import { expectSteadyReading } from './expectSteadyReading'
import { expectToReachEnd } from './expectToReachEnd'
import { scrollReading } from './scrollReading'
import { scrollToNumber } from './scrollToNumber'

const PATH = getDmChannelPath('long-march')

const message = (page: Page, number: number): Locator =>
  page.getByRole('log').getByText(new RegExp(`^${number}: `))

journey(
  'what somebody is reading among the newest messages stays in place',
  async ({ page, backend, openApp }) => {
    await openApp(PATH)
    await expect(message(page, 10_000)).toBeInViewport()
    await scrollToNumber(page, 9800)
    // Screen readers announce whatever is added to it.
    const news = page.locator('[aria-live=polite] > [data-message-id]')
    await expect(news).toHaveCount(0)
    await expectSteadyReading(page, backend)
    await expect(news.first()).toContainText('News 1')
    await expectToReachEnd(page)
  },
)

journey(
  'somebody who scrolls down to newly arrived messages misses none',
  async ({ page, backend, openApp }) => {
    await openApp(PATH)
    await expect(message(page, 10_000)).toBeInViewport()
    await scrollToNumber(page, 9960)
    // More than the list holds, so it loads more while somebody reads them.
    backend.control.say('bruno', 'long-march', 'News', 300)
    await expect(page.getByText('News 100')).toBeAttached()
    expect(await scrollReading(page, Array(250).fill(90))).toBeLessThanOrEqual(1)
    await expect(page.getByText('News 300')).toBeAttached()
  },
)

journey('what somebody is reading in the middle stays in place', async ({ page, backend, openApp }) => {
  const { messageId } = backend.data.messages.get('long-march')[5000]!
  await openApp(`${PATH}?messageId=${messageId}`)
  await expect(message(page, 5001)).toBeInViewport()
  await expectSteadyReading(page, backend)
  await button(page, /Jump to present/).click()
  await expect(page.getByText('Unseen').last()).toBeInViewport()
})

journey('coloured bars are legible in the dark theme', async ({ page, backend, openApp }) => {
  const { messageId } = backend.data.messages.get('long-march')[5000]!
  await openApp(`${PATH}?messageId=${messageId}&theme=dark`)
  await expect(button(page, /Jump to present/)).toBeVisible()
  await page.getByRole('textbox', { name: /^Message/ }).fill('Hello '.repeat(500))
  await expect(page.getByText(/^-\d+$/)).toBeVisible()
})

journey(
  'somebody at the end stays there while 300 messages arrive at once, and others learn that something has arrived',
  async ({ page, backend, openApp }) => {
    await openApp(PATH)
    await expect(message(page, 10_000)).toBeInViewport()
    backend.control.say('bruno', 'long-march', 'News', 300)
    await expect(page.getByText('News 300')).toBeInViewport()

    const bar = button(page, /Jump to present/)
    await page.getByText('News 290').hover()
    await page.mouse.wheel(0, -1000)
    await expect(page.getByText('News 300')).not.toBeInViewport()
    await expect(bar).toHaveCount(0)
    backend.control.say('bruno', 'long-march', 'Even more news')
    await bar.press('Enter')
    await expect(page.getByText('Even more news')).toBeInViewport()
    await expect(bar).toHaveCount(0)
    await page.keyboard.press('Tab')
    await expect(page.getByRole('textbox', { name: /^Message/ })).toBeFocused()
  },
)

journey(
  'a message that arrives while somebody reads older ones stays unread until they have seen it',
  async ({ page, backend, openApp }) => {
    await openApp('/messages')
    const row = page.getByRole('button', { name: 'Long march' })
    const expectRead = (times: number) =>
      expect.poll(() => backend.control.getReceived('ReadDirectMessageMutation')).toHaveLength(times)
    await row.click()
    await expectRead(1)
    await scrollToNumber(page, 9960)
    backend.control.say('bruno', 'long-march', 'Are you coming?')
    const bar = button(page, /Jump to present/)
    await expect(bar).toBeVisible()
    await button(page, 'Back').click()
    await expect(row).toHaveAccessibleDescription('Unread')

    await row.click()
    await expectRead(2)
    await scrollToNumber(page, 9960)
    backend.control.say('bruno', 'long-march', 'Hello?')
    await bar.click()
    await expectRead(3)
  },
)

journey(
  'lifting a finger at the end brings newly arrived messages into view',
  async ({ page, backend, openApp }) => {
    await openApp(PATH)
    await expect(message(page, 10_000)).toBeInViewport()
    const finger = await touchDown(page.getByRole('log').locator('..').locator('..'), [200, 200])
    // The page has to know where it is scrolled to before anything arrives.
    const rest = async () => (await message(page, 10_000).elementHandle())!.waitForElementState('stable')
    await finger.move(0, 30)
    await rest()
    // A picture loads above, which must not count as scrolling away from the end.
    await page
      .locator('[data-message-id]')
      .first()
      .evaluate((row: HTMLElement) => {
        row.style.paddingTop = '500px'
      })
    await finger.move(0, 40)
    await rest()
    backend.control.say('bruno', 'long-march', 'News', 20)
    await expect(page.getByText('News 20')).toBeAttached()
    await finger.lift()
    await expect(page.getByText('News 20')).toBeInViewport()
  },
)

journey(
  'whoever writes while reading older messages sees what they have written',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp }) => {
    const { messageId } = backend.data.messages.get('long-march')[5000]!
    await openApp(`${PATH}?messageId=${messageId}`)
    await expect(message(page, 5001)).toBeInViewport()
    await page.getByRole('textbox', { name: /^Message/ }).fill('Back to today')
    await button(page, 'Send').click()
    await expect(page.getByRole('log').getByText('Back to today')).toBeInViewport()
    await expect(message(page, 10_000)).toBeInViewport()
  },
)

journey('a keyboard takes its room from the top of the messages in view', async ({ page, openApp }) => {
  const findPlace = () =>
    message(page, 9950).evaluate((text) => {
      const view = text.closest('[role="log"]')!.parentElement!.parentElement!
      return view.getBoundingClientRect().bottom - text.getBoundingClientRect().bottom
    })
  await openApp(PATH)
  await expect(message(page, 10_000)).toBeInViewport()
  await scrollToNumber(page, 9950)
  const place = await findPlace()
  for (const height of [500, 844]) {
    await page.setViewportSize({ width: 390, height })
    await expect.poll(findPlace).toBeCloseTo(place, 0)
  }
})
