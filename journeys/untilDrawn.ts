import type { Page } from '@playwright/test'

/** Nobody's next key or tap comes before the page has been drawn with what they have just entered. */
export const untilDrawn = (page: Page): Promise<void> =>
  page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn, 100))))
