import { getMapObjectSearch } from '../src/core/navigation/routes/mapObjectPaths'
import { encodeActionData } from '../src/core/navigation/url-actions/actionData'
import { expect, journey } from './journey'

journey.use({ permissions: ['geolocation'], geolocation: { latitude: 51.5007, longitude: -0.1246 } })

journey('the app opens on the map, and the list is one tap away', async ({ page, openApp }) => {
  const toggle = (name: string) => page.getByRole('button', { name, exact: true })
  const title = page.getByRole('heading', { level: 1, name: 'Morletta' })
  await openApp('/')
  await toggle('List').press('Enter')
  await expect(page).toHaveURL('/activity-center/morletta')
  await expect(toggle('Map')).toBeFocused()
  const info = (await page.getByText(/\d+ activities/).elementHandle())!

  await page.keyboard.press('Enter')
  await expect(page).toHaveURL(/\/activity-center\/morletta\/map\b/)
  await expect(title).toHaveCount(1)
  await expect(toggle('List')).toBeFocused()
  await expect.poll(() => info.isVisible()).toBe(false)
  await page.goBack()
  await expect.poll(() => info.isVisible()).toBe(true)
})

journey('an address can choose a game’s channel', async ({ page, openApp }) => {
  const data = encodeActionData({ game: 'GRIMH' })
  await openApp(`/activity-center/morletta?action=selectRealityChannel&actionData=${data}`)
  await expect(page).toHaveURL('/activity-center/grimhollow')
  await page.getByRole('button', { name: 'Got it' }).click()
  await expect(page.getByText(/\d+ activities/)).toBeVisible()
})

journey(
  'from another game’s map, people who don’t play Morletta get to its list',
  async ({ page, backend, openApp }) => {
    backend.data.gameProfiles.get('ada').gameProfiles = []
    await openApp('/activity-center/obrinth/map')
    await page.getByRole('navigation').getByRole('button', { name: 'Obrinth' }).click()
    await page.getByRole('listitem').getByRole('button', { name: 'Morletta' }).click()
    await expect(page.getByText(/\d+ activities/)).toBeVisible()
  },
)

journey(
  'on another game’s map, a link to Morletta’s shows its place to people who don’t play Morletta',
  async ({ page, backend, openApp }) => {
    backend.data.gameProfiles.get('ada').gameProfiles = []
    const link = getMapObjectSearch(51.48, 0.002, 'made-harbour-walk', 'MRL')
    await openApp(`/activity-center/obrinth/map?${link}`)
    await expect(page.getByText('Harbour walk')).toBeVisible()
    await expect(page.getByRole('navigation').getByRole('button', { name: 'Obrinth' })).toBeVisible()
  },
)
