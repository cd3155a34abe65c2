import type { Page } from '@playwright/test'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { expectTitle } from './expectTitle'
import { findButtons } from './findButtons'
import { getDmChannelPath } from './getDmChannelPath'
import { expect, IN_GRIMHOLLOW, journey } from './journey'
import { pressBack } from './simulated'

/** Opens a page as a link in the app does. */
const follow = (page: Page, path: string) =>
  page.evaluate((path) => {
    const state = { usr: { goBackOnClose: true }, key: path, idx: window.history.state.idx + 1 }
    window.history.pushState(state, '', path)
    window.dispatchEvent(new PopStateEvent('popstate', { state }))
  }, path)

const WAYS = {
  'the arrow': (page: Page) => button(page, 'Back').click(),
  'the phone’s button': pressBack,
  'the browser’s button': (page: Page) => page.goBack(),
}

for (const [way, goBack] of Object.entries(WAYS)) {
  journey(
    `${way} closes one conversation, and the list is where it was`,
    // A game has no such button.
    way === 'the browser’s button' ? {} : IN_GRIMHOLLOW,
    async ({ page, backend, openApp, isInGrimhollow }) => {
      await openApp('/messages', { as: 'mila', phone: way === 'the phone’s button' ? 'android' : undefined })
      await expectSubscribed(backend, 'mila')

      // On the list's second page.
      const row = page.locator('button', { hasText: 'Walk number 18' })
      await expect(button(page, /Bakery breakfast/)).toBeVisible()
      await page.mouse.move(200, 500)
      await expect(async () => {
        await page.mouse.wheel(0, 400)
        await expect(row).toBeInViewport({ timeout: 50 })
      }).toPass()
      const list = await findButtons(page)
      const expectList = async () => {
        await expectTitle(page, 'Messages')
        expect(await findButtons(page)).toEqual(list)
      }

      await row.click()
      await expectTitle(page, 'Walk number 18')
      // Meanwhile, a row from above the view and one from below it move to the top.
      const getScrolled = () => row.evaluate((row) => row.closest('[class*=viewport]')!.scrollTop)
      const scrolled = await getScrolled()
      for (const id of ['mila-20', 'mila-59']) {
        const { memberIds } = backend.data.chat.channels.find((channel) => channel.id === id)!
        backend.control.say(memberIds[1]!, id, 'Hello')
      }
      await expect.poll(getScrolled).toBeGreaterThan(scrolled)
      await goBack(page)
      await expectList()

      await button(page, /^Message Requests/).click()
      await expectTitle(page, 'Message Requests')
      await button(page, /^Omid Abadi/).click()
      await expectTitle(page, 'Omid Abadi')
      await goBack(page)
      await expectTitle(page, 'Message Requests')
      await goBack(page)
      await expectList()

      // There are no other tabs.
      if (isInGrimhollow) return
      await page.getByRole('link', { name: 'Groups' }).click()
      await expect(page).toHaveURL(/clubs/)
      await follow(page, getDmChannelPath('mila-0'))
      await expectTitle(page, 'Bakery breakfast')
      await goBack(page)
      await expect(page).toHaveURL(/clubs/)
      await page.getByRole('link', { name: 'Messages' }).click()
      await expectList()
    },
  )
}
