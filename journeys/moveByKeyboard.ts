import type { Page } from '@playwright/test'
import { expect } from './journey'

/** Moves what has the focus in a sortable list. Its new place is announced, for instance as "number 2 of 3". */
export async function moveByKeyboard(page: Page, name: string, arrow: string, place: string) {
  await page.keyboard.press('Space')
  await expect(page.getByText(`Picked up ${name}.`)).toBeAttached()
  // The list only listens for the next key a moment later.
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 50)))
  await page.keyboard.press(arrow)
  await expect(page.getByText(`${name}: ${place}`)).toBeAttached()
  await page.keyboard.press('Space')
}
