import { AxeBuilder } from '@axe-core/playwright'
import type { Page } from '@playwright/test'

/** What keeps people out, such as text that is too pale or a control without a name, each with its element. */
export async function findBarriers(page: Page): Promise<string[]> {
  // Some journeys stop the clock, without which nothing could be looked at. Where none was put in, `resume` would, and
  // begin in 1970.
  if (await page.evaluate(() => '__pwClock' in window)) await page.clock.resume()
  const { violations } = await new AxeBuilder({ page })
    .exclude('[data-swatches]')
    .options({ resultTypes: ['violations'] })
    // Else it opens a second page each time. That one looks into frames, of which the app has none.
    .setLegacyMode()
    .analyze()
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`))
}
