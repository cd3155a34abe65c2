import type { Page } from '@playwright/test'

/** Waits until the page shows what was just entered, as people do before their next key or tap. */
export const untilDrawn = (page: Page): Promise<void> =>
  page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn, 100))))
