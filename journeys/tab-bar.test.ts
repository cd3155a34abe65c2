import type { Page } from '@playwright/test'
import { expect, journey } from './journey'
import { openInGame } from './simulated'

const link = (page: Page, name: string) => page.getByRole('link', { name })
/** The button has the name of the selected channel, or says where it leads. */
const mapTab = (page: Page, name: string) => page.getByRole('navigation').getByRole('button', { name })

journey(
  'a tab leads back to where it was left, and from there to its first page',
  async ({ page, openApp }) => {
    await openApp('/messages?x=1')
    const bar = await page.getByRole('navigation').elementHandle()
    await link(page, 'Ada Fernsby').click()
    await expect(page).toHaveURL('/user')

    await link(page, 'Messages').press('Enter')
    await expect(page).toHaveURL('/messages?x=1')
    await expect(link(page, 'Messages')).toBeFocused()
    await expect(link(page, 'Messages')).toHaveAttribute('aria-current', 'page')
    await link(page, 'Messages').click()
    await expect(page).toHaveURL('/messages')

    // The bar is the same element that was on the other pages, and is above the bottom edge of this one.
    expect(await bar!.evaluate((element) => element.isConnected)).toBe(true)
    const { y, height } = (await bar!.boundingBox())!
    expect(y + height).toBe(page.viewportSize()!.height - 42)

    // On a wide screen, the page beside the bar can be tapped.
    await page.setViewportSize({ width: 800, height: 600 })
    const isPage = () => document.elementFromPoint(100, 530)?.closest('main') !== null
    await expect.poll(() => page.evaluate(isPage)).toBe(true)
  },
)

journey('the channel chosen from the bar is remembered', async ({ page, openApp }) => {
  await openApp('/activity-center/morletta')
  const open = mapTab(page, 'Morletta')
  const obrinth = page.getByRole('button', { name: 'Obrinth' })
  await open.press('Enter')
  await expect(obrinth).toBeVisible()
  await expect(
    page
      .getByRole('listitem')
      .filter({ has: page.getByRole('button') })
      .last(),
  ).toBeInViewport({ ratio: 1 })
  await expect(page.getByRole('listitem').getByRole('button', { name: 'Morletta' })).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(obrinth).toHaveCount(0)
  await expect(open).toBeFocused()

  await open.click()
  await obrinth.click()
  await expect(page).toHaveURL('/activity-center/obrinth')

  await page.reload()
  await expect(mapTab(page, 'Obrinth')).toBeVisible()
  await link(page, 'Messages').click()
  await mapTab(page, 'Go to list').click()
  await expect(page).toHaveURL('/activity-center/obrinth')
})

journey('inside a game there is no other channel to choose', async ({ page, signIn }) => {
  await signIn('ada')
  await openInGame(page, 'OBRINTH', {}, '/activity-center')
  const tab = mapTab(page, 'Obrinth')
  await tab.click()
  await expect(tab).not.toHaveAttribute('aria-expanded')
})

journey('at four times the text size, the tab bar covers nothing', async ({ page, openApp }) => {
  await page.setViewportSize({ width: 320, height: 256 })
  await openApp('/404')
  await link(page, 'Back to home').click()
  await mapTab(page, 'Morletta').click()
  for (const name of ['Obrinth', 'Morletta']) {
    await page.getByRole('listitem').getByRole('button', { name }).click()
    await mapTab(page, name).click()
  }
})

journey(
  'above the keyboard of a phone in landscape, the tab bar leaves room for what a search has found',
  async ({ page, openApp }) => {
    await openApp('/messages')
    await page.getByRole('textbox').fill('Bruno')
    await page.setViewportSize({ width: 780, height: 220 })
    await expect(page.getByRole('button', { name: 'Bruno Okafor' })).toBeInViewport({ ratio: 0.9 })
  },
)
