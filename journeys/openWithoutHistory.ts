import type { Page } from '@playwright/test'

/**
 * Opens an address without a page before it in the history, as on a phone and in a game. `goto` would leave a blank one
 * there.
 */
export async function openWithoutHistory(page: Page, address: string): Promise<void> {
  const navigation = page.waitForURL((url) => url.protocol !== 'about:', { waitUntil: 'commit' })
  // The page may open before the script has answered, and its answer then fails.
  await page.evaluate((address) => window.location.replace(address), address).catch(() => undefined)
  await navigation
}
