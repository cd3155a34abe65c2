import { THEMES } from '../src/ui/themes/themes'
import { findAccessibilityProblems } from './findAccessibilityProblems'
import { expect, journey } from './journey'

/** The default theme has two names. */
const DIFFERENT_THEMES = Object.keys(THEMES).filter((name) => name !== 'light')

journey('no piece of the kit has accessibility problems, in any theme', async ({ page, expectedErrors }) => {
  // The page is as long as thirty others, so the check takes longer.
  journey.slow()
  expectedErrors.push(/always fails/, /404/)
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.goto('/gallery')
  for (const theme of DIFFERENT_THEMES) {
    await page.getByRole('radio', { name: theme, exact: true }).check({ force: true })
    expect.soft(await findAccessibilityProblems(page), theme).toEqual([])
  }
  // Leaves the page, since every journey ends with the same check of the last screen.
  await page.goto('about:blank')
})
