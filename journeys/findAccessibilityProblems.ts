import { AxeBuilder } from '@axe-core/playwright'
import type { Page } from '@playwright/test'

/** Accessibility problems, such as text that is too pale or a control without a name, each with its element. */
export async function findAccessibilityProblems(page: Page): Promise<string[]> {
  // Some journeys stop the clock, and the check needs it running. Without a fake clock, `resume` would install one that
  // starts in 1970.
  if (await page.evaluate(() => '__pwClock' in window)) await page.clock.resume()
  const { violations } = await new AxeBuilder({ page })
    .exclude('[data-swatches]')
    .options({ resultTypes: ['violations'] })
    // Otherwise it opens a second page each time to check frames, of which the app has none.
    .setLegacyMode()
    .analyze()
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`))
}
