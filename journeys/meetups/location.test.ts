import { expect, journey } from '../journey'
import { IN_TOWN } from './IN_TOWN'

journey.use(IN_TOWN)

journey(
  'a host taps where people meet, goes back one step at a time, and saves the place before its name has loaded',
  async ({ page, openApp }) => {
    const tap = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click()
    await openApp('/clubs/riverside-raiders/feed')
    await tap('Create Meetup')
    await tap('In 1 hour')
    const field = page.getByRole('button', { name: /^LOCATION/ })
    await field.click()

    const tapMap = async (x: number) => {
      await expect(page.locator('[data-moving]')).toHaveCount(0)
      const map = await page.getByRole('region', { name: 'Map' }).last().boundingBox()
      await page.mouse.click(map!.x + x, map!.y + 100)
    }
    await page.getByRole('button', { name: 'Your location' }).waitFor()
    await expect(page.getByRole('heading', { name: 'Tap to set the location' })).toBeFocused()
    await tapMap(100)
    await expect(page.getByText('Quillhaven, Harrowland', { exact: true })).toBeVisible()

    const menu = page.getByRole('dialog', { name: 'More options' })
    const openMenu = () => page.getByRole('button', { name: 'More options' }).last().click()
    const rename = page.getByRole('dialog', { name: 'Choose a custom location name' })
    await openMenu()
    await expect(menu).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(menu).toBeHidden()
    await openMenu()
    await tap('Rename location')
    await expect(rename).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(rename).toBeHidden()
    await tap('Search for a location')
    await expect(page.getByPlaceholder('Find a spot')).toBeFocused()
    await page.keyboard.press('Escape')
    await expect(page.getByPlaceholder('Find a spot')).toBeHidden()

    await tapMap(200)
    await tap('Save')
    await expect(field).toHaveAccessibleName(/Quillhaven, Harrowland/)
  },
)
