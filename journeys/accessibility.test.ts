import { THEMES } from '../src/ui/themes/themes'
import { findBarriers } from './findBarriers'
import { expect, journey } from './journey'

/** The default one has two names. */
const DIFFERENT_THEMES = Object.keys(THEMES).filter((name) => name !== 'light')

journey('shuts nobody out from any piece of the kit, in any theme', async ({ page, expectedErrors }) => {
  // The page is as long as thirty others.
  journey.slow()
  expectedErrors.push(/always fails/, /404/)
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.goto('/gallery')
  for (const theme of DIFFERENT_THEMES) {
    await page.getByRole('radio', { name: theme, exact: true }).check({ force: true })
    expect.soft(await findBarriers(page), theme).toEqual([])
  }
  // The look at the last screen, with which every journey ends, would be one more.
  await page.goto('about:blank')
})
