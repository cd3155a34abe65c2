import type { Page } from '@playwright/test'

/** On a phone and in a game, there is no page before the app's first one. After a `goto` there would be a blank one. */
export async function openAsFirst(page: Page, address: string): Promise<void> {
  const isThere = page.waitForURL((url) => url.protocol !== 'about:', { waitUntil: 'commit' })
  // The page can be there before the script has answered, which then fails.
  await page.evaluate((address) => window.location.replace(address), address).catch(() => undefined)
  await isThere
}
