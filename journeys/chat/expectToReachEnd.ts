import { expect } from '@playwright/test'
import type { InPage } from './InPage'

/** Somebody scrolls a conversation to its end in one go, and is not taken back. */
export async function expectToReachEnd(page: InPage): Promise<void> {
  const findDistance = () =>
    page.evaluate(async () => {
      const view = document.querySelector('[role="log"]')!.parentElement!.parentElement!
      await new Promise((resolve) => setTimeout(resolve, 300))
      return view.scrollHeight - view.scrollTop - view.clientHeight
    })
  await page.evaluate(() => {
    const view = document.querySelector('[role="log"]')!.parentElement!.parentElement!
    view.scrollTop = view.scrollHeight
  })
  expect(await findDistance()).toBeLessThan(1)
}
