import type { Page } from '@playwright/test'

/** The app waits 5 s for an answer on its live connection, and longer elsewhere. */
const STEP_MS = 4000

/**
 * Moves the page's clock forward by this much. Requests that the app sends meanwhile are answered in time, as if all
 * those minutes had really passed. `untilAnswered` comes from `followRequests`.
 */
export async function advanceClock(
  page: Page,
  ms: number,
  untilAnswered: () => Promise<void>,
): Promise<void> {
  for (let left = ms; left > 0; left -= STEP_MS) {
    await untilAnswered()
    await page.clock.runFor(Math.min(left, STEP_MS))
  }
}
