import { expect, journey } from './journey'

journey(
  'filters chosen in one channel are still there after a visit to another, and the pill says how many',
  async ({ page, backend, openApp }) => {
    backend.control.changePerson('ada', { featureFlags: ['mrl_map_filters'] })
    const click = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click()
    const getSelected = () =>
      page.getByRole('group', { name: 'Filters' }).getByRole('button', { pressed: true })
    const visit = async (channel: string) => {
      await page.getByRole('navigation').getByRole('button').first().click()
      await page.getByRole('listitem').getByRole('button', { name: channel }).click()
      await expect(page).toHaveURL(new RegExp(`/${channel}/map`, 'i'))
    }
    await openApp('/activity-center/morletta/map?lat=51.4769&lng=0.001&z=15')
    const getBox = async (name: string) =>
      (await page.getByRole('button', { name, exact: true }).boundingBox())!
    const [list, filter] = [await getBox('List'), await getBox('All')]
    expect(filter.y).toBeGreaterThanOrEqual(list.y + list.height)
    await click('Raids')
    await click('Filters')
    await click('Eggs')
    await click('5')
    await click(/apply filters/i)
    await expect(getSelected()).toHaveText('Raids2')

    await visit('Obrinth')
    await expect(getSelected()).toHaveText('All')
    await visit('Morletta')
    await expect(getSelected()).toHaveText('Raids2')

    // In landscape, they are next to the switch, which leaves more room for the map.
    await page.setViewportSize({ width: 844, height: 390 })
    const middles = ['List', 'All'].map(async (name) => {
      const { y, height } = await getBox(name)
      return y + height / 2
    })
    const [switchAt, filtersAt] = await Promise.all(middles)
    expect(Math.abs(switchAt! - filtersAt!)).toBeLessThan(3)
  },
)
