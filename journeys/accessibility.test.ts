import { THEMES } from '../src/ui/themes/themes'
import { journey } from './journey'

for (const theme of Object.keys(THEMES).filter((name) => name !== 'light')) {
  // The look at the last screen, with which every journey ends, does the rest.
  journey(
    `shuts nobody out from any piece of the kit in the theme ${theme}`,
    async ({ page, expectedErrors }) => {
      // The page is as long as thirty others.
      journey.slow()
      expectedErrors.push(/always fails/, /404/)
      await page.emulateMedia({ reducedMotion: 'reduce' })
      await page.goto('/gallery')
      await page.getByRole('radio', { name: theme, exact: true }).check({ force: true })
    },
  )
}
