import type { Page } from '@playwright/test'
import { expect } from './journey'

const find = (page: Page) =>
  page
    .locator('button:not([inert] *)')
    .evaluateAll((buttons) =>
      buttons
        .map((button) => ({ name: button.textContent, top: button.getBoundingClientRect().top }))
        .filter(({ top }) => top > 0 && top < window.innerHeight),
    )

/** The buttons on the screen, and how far down each one is, once they have stopped moving. */
export async function findButtons(page: Page) {
  let buttons = await find(page)
  await expect(async () => {
    const former = buttons
    await page.waitForTimeout(300)
    buttons = await find(page)
    expect(buttons).toEqual(former)
  }).toPass()
  return buttons
}
