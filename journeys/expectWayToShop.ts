import { expect } from '@playwright/test'
import type { InPage } from './chat/InPage'

/** Runs in the page: returns what has the focus, and whether something covers it. */
function findFocus() {
  const element = document.activeElement!
  const { top, bottom, left, right } = element.getBoundingClientRect()
  const lowest = Math.min(bottom, innerHeight)
  const points = [top + 2, (top + lowest) / 2, lowest - 2]
  return {
    name: element.querySelector('svg')?.ariaLabel || element.ariaLabel || element.textContent,
    isCovered: !points.every((y) => element.contains(document.elementFromPoint((left + right) / 2, y))),
  }
}

/** Goes from a meetup's page to a shop's page by keyboard alone, and checks at each step that the focus is visible. */
export async function expectWayToShop(page: InPage, press: (key: 'Tab' | 'Enter') => Promise<void>) {
  const go = async (wanted: string) => {
    const names: string[] = []
    while (names.at(-1) !== wanted) {
      await press('Tab')
      const { name } = await page.evaluate(findFocus)
      // The dialog may still be moving in.
      await expect
        .poll(async () => (await page.evaluate(findFocus)).isCovered, `${name} is covered`)
        .toBe(false)
      names.push(name)
      expect(names.length, names.join()).toBeLessThan(10)
    }
    await press('Enter')
  }
  await go('RSVP')
  await expect
    .poll(() =>
      page.evaluate(() => document.querySelector('[role=dialog]')?.contains(document.activeElement)),
    )
    .toBe(true)
  await go('Get it on Google Play')
}
