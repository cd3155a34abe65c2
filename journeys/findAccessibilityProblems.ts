import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from '@playwright/test'
import type { RunOptions } from 'axe-core'

/** The minified checker, since every page has to parse all of it: this takes half as long as the full one. */
const CHECKER = readFileSync(join(import.meta.dirname, '../node_modules/axe-core/axe.min.js'), 'utf8')

/** The checker with its list of rules, which its types leave out. */
type Checker = typeof import('axe-core') & { _audit: { rules: { id: string; impact: string }[] } }

/** Without `preload`, it doesn't fetch the styles and pictures again for rules that this check leaves out. */
const OPTIONS: RunOptions = { resultTypes: ['violations'], preload: false }

/** Accessibility problems, such as text that is too pale or a control without a name, each with its element. */
export async function findAccessibilityProblems(page: Page): Promise<string[]> {
  // Some journeys stop the clock, and the check needs it running. Without a fake clock, `resume` would install one that
  // starts in 1970.
  const [hasFakeClock, hasChecker] = await page.evaluate(() => ['__pwClock' in window, 'axe' in window])
  if (hasFakeClock) await page.clock.resume()
  if (!hasChecker) {
    // With this much code, the runner's own way takes half as long again.
    const session = await page.context().newCDPSession(page)
    await session.send('Runtime.evaluate', { expression: CHECKER })
    await session.detach()
  }
  return page.evaluate(async (options) => {
    const checker = (window as unknown as { axe: Checker }).axe
    // Checking for lesser problems would take half the time.
    const lesser = checker._audit.rules.filter(({ impact }) => impact !== 'serious' && impact !== 'critical')
    const rules = Object.fromEntries(lesser.map(({ id }) => [id, { enabled: false }]))
    const { violations } = await checker.run({ exclude: ['[data-swatches]'] }, { ...options, rules })
    return violations.flatMap(({ id, nodes }) =>
      nodes.map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
    )
  }, OPTIONS)
}
