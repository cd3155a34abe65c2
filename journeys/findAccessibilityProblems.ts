import type { Page } from '@playwright/test'
import axe, { type RunOptions } from 'axe-core'

/** Without `preload`, it doesn't fetch the styles and pictures again, for rules that this check leaves out. */
const OPTIONS: RunOptions = { resultTypes: ['violations'], preload: false }

/** Accessibility problems, such as text that is too pale or a control without a name, each with its element. */
export async function findAccessibilityProblems(page: Page): Promise<string[]> {
  // Some journeys stop the clock, and the check needs it running. Without a fake clock, `resume` would install one that
  // starts in 1970.
  if (await page.evaluate(() => '__pwClock' in window)) await page.clock.resume()
  await page.evaluate(axe.source)
  return page.evaluate(async (options) => {
    const checker = (window as unknown as { axe: typeof axe }).axe
    const { violations } = await checker.run({ exclude: ['[data-swatches]'] }, options)
    return violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .flatMap(({ id, nodes }) =>
        nodes.map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
      )
  }, OPTIONS)
}
