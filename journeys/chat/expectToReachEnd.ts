import { expect } from '@playwright/test'
import type { InPage } from './InPage'

/**
 * Scrolls a conversation to its end in one go, and expects the last message to be in view once the newest ones have
 * loaded.
 */
export async function expectToReachEnd(page: InPage): Promise<void> {
  await page.evaluate(() => {
    const list = document.querySelector('[role="log"]')!
    const view = list.parentElement!.parentElement!
    // While newer messages are loading, skeletons follow the others. Their height varies, and short ones would end
    // among the newer messages.
    const skeletons = list.nextElementSibling
    if (skeletons instanceof HTMLElement) skeletons.style.minHeight = '5000px'
    view.scrollTop = view.scrollHeight
  })
  const hasNewest = () =>
    page.evaluate(() => document.querySelector('[role="log"]')!.nextElementSibling === null)
  await expect.poll(hasNewest, { timeout: 30_000 }).toBe(true)
  const findDistance = () =>
    page.evaluate(async () => {
      const view = document.querySelector('[role="log"]')!.parentElement!.parentElement!
      await new Promise((resolve) => setTimeout(resolve, 300))
      return view.scrollHeight - view.scrollTop - view.clientHeight
    })
  expect(await findDistance()).toBeLessThan(1)
}
