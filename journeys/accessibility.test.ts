import type { Page } from '@playwright/test'
import { THEMES } from '../src/ui/themes/themes'
import { findAccessibilityProblems } from './findAccessibilityProblems'
import { expect, journey } from './journey'

/** The default theme has two names. */
const DIFFERENT_THEMES = Object.keys(THEMES).filter((name) => name !== 'light')

/** The contrast of the words on disabled buttons, which the checker itself leaves out. */
const getDisabledContrasts = (page: Page): Promise<number[]> =>
  page.getByRole('button', { name: 'Join the meetup', disabled: true }).evaluateAll((buttons) => {
    // biome-ignore lint/suspicious/noExplicitAny: the checker's types leave these functions out
    const checker = (window as any).axe
    const { getBackgroundColor, getContrast, getForegroundColor } = checker.commons.color
    checker.setup(document.body)
    const contrasts = buttons.map((button) =>
      getContrast(getBackgroundColor(button), getForegroundColor(button)),
    )
    checker.teardown()
    return contrasts
  })

journey('no piece of the kit has accessibility problems, in any theme', async ({ page, expectedErrors }) => {
  // The page is as long as thirty others, and each check reads all of it.
  journey.setTimeout(240_000)
  expectedErrors.push(/always fails/, /404/)
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.goto('/gallery')
  for (const theme of DIFFERENT_THEMES) {
    await page.getByRole('radio', { name: theme, exact: true }).check({ force: true })
    expect.soft(await findAccessibilityProblems(page), theme).toEqual([])
    const contrasts = await getDisabledContrasts(page)
    expect.soft(Math.min(...contrasts), theme).toBeGreaterThanOrEqual(4.5)
    expect(contrasts).toHaveLength(1)
  }
  // Leaves the page, since every journey ends with the same check of the last screen.
  await page.goto('about:blank')
})
