import { expect } from '@playwright/test'
import type { InPage } from './InPage'

/** Somebody scrolls a conversation to its end in one go. Once the newest messages are there, they see the last one. */
export async function expectToReachEnd(page: InPage): Promise<void> {
  await page.evaluate(() => {
    const view = document.querySelector('[role="log"]')!.parentElement!.parentElement!
    view.scrollTop = view.scrollHeight
  })
  // Skeletons stand behind the messages while newer ones are on their way.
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
