import { expect } from '@playwright/test'
import type { InPage } from './InPage'

/** Somebody scrolls a conversation to its end in one go. Once the newest messages are there, they see the last one. */
export async function expectToReachEnd(page: InPage): Promise<void> {
  await page.evaluate(() => {
    const list = document.querySelector('[role="log"]')!
    const view = list.parentElement!.parentElement!
    // Skeletons stand behind the messages while newer ones are on their way. They are as high as chance will have it, and
    // low ones would end among those messages.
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
