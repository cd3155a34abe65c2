import { expect, journey } from './journey'

/** Without a graphics card, a map takes a while to draw. */
journey.setTimeout(60_000)

journey(
  'filters chosen in one channel are there again after a visit to another, and the pill says how many',
  async ({ page, backend, openApp }) => {
    backend.control.changePerson('ada', { featureFlags: ['mrl_map_filters'] })
    const click = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click()
    const getSelected = () =>
      page.getByRole('group', { name: 'Filters' }).getByRole('button', { pressed: true })
    const visit = async (from: RegExp, to: RegExp) => {
      await click(from)
      await page.getByRole('option', { name: to }).click()
      await expect(page.getByRole('button', { name: to }).first()).toBeVisible()
    }
    await openApp('/activity-center/morletta/map?lat=51.4769&lng=0.001&z=15')
    await click('Raids')
    await click('Filters')
    await click('Eggs')
    await click('5')
    await click(/apply filters/i)
    await expect(getSelected()).toHaveText('Raids2')

    await visit(/Morletta/, /Grimhollow/)
    await expect(getSelected()).toHaveText('All')
    await visit(/Grimhollow/, /Morletta/)
    await expect(getSelected()).toHaveText('Raids2')
  },
)
