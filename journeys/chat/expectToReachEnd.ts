import { expect } from '@playwright/test'
import type { InPage } from './InPage'

/** Somebody scrolls a conversation to its end, and on as long as newer messages come. Then they see the last one. */
export async function expectToReachEnd(page: InPage): Promise<void> {
  // Skeletons stand behind the messages while newer ones are on their way. They may be less high than these.
  const scrollToNewest = () =>
    page.evaluate(() => {
      const list = document.querySelector('[role="log"]')!
      const view = list.parentElement!.parentElement!
      view.scrollTop = view.scrollHeight
      return list.nextElementSibling === null
    })
  await expect.poll(scrollToNewest, { timeout: 30_000 }).toBe(true)
  const findDistance = () =>
    page.evaluate(async () => {
      const view = document.querySelector('[role="log"]')!.parentElement!.parentElement!
      await new Promise((resolve) => setTimeout(resolve, 300))
      return view.scrollHeight - view.scrollTop - view.clientHeight
    })
  expect(await findDistance()).toBeLessThan(1)
}
