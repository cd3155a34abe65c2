import { THEMES } from '../src/ui/themes/themes'
import { findBarriers } from './findBarriers'
import { expect, journey } from './journey'

for (const theme of Object.keys(THEMES).filter((name) => name !== 'light')) {
  journey(
    `shuts nobody out from any piece of the kit in the theme ${theme}`,
    async ({ page, expectedErrors }) => {
      // Each screen of it is looked at.
      journey.slow()
      expectedErrors.push(/always fails/, /404/)
      await page.emulateMedia({ reducedMotion: 'reduce' })
      await page.goto('/gallery')
      await page.getByRole('radio', { name: theme, exact: true }).check({ force: true })
      expect(await findBarriers(page)).toEqual([])
    },
  )
}
