import { creature } from '../backend/map/objects/kinds/values'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'

const GYM = 'mrl-gym-12800-8516-1'

journey.use({
  permissions: ['geolocation'],
  geolocation: { latitude: 51.4769, longitude: 0.001 },
  deviceScaleFactor: 1,
})

journey('a gym’s card and its chat open team-up with the raid', async ({ page, backend, openApp }) => {
  const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString()
  const raid = {
    rating: 5,
    startTime: inMinutes(-30),
    hatchTime: inMinutes(-15),
    endTime: inMinutes(30),
    bossName: 'Umbrix',
    bossImageUrl: creature('Umbrix'),
  }
  backend.control.changeMapObject(GYM, { mrlGym: { name: 'Old Pump', raid } })
  await openApp(`/activity-center/morletta/map?lat=51.4769&lng=0.001&z=16&mapObjId=${GYM}`)
  const card = page.getByRole('region', { name: 'Selected' })
  const teamUp = page.getByRole('dialog').filter({ hasText: 'Old Pump •' })

  await card.getByRole('button', { name: 'Host raid' }).click(MAP_TIMEOUT)
  await expect(teamUp.getByText('Umbrix')).toBeVisible()
  await page.goBack()
  await expect(teamUp).toBeHidden()
  await expect(card.getByRole('link', { name: 'Open' })).toHaveCount(0)

  await card.getByRole('button', { name: 'Chat' }).click()
  const chat = page.getByRole('dialog').filter({ has: page.getByRole('textbox') })
  await chat.getByRole('button', { name: 'Host raid' }).click()
  await expect(teamUp.getByText('Umbrix')).toBeVisible()
  await expect(chat).toBeHidden()
  await page.goBack()
  await expect(teamUp).toBeHidden()
})

journey(
  'the list opens team-up with a raid, then team-up alone, and from there the map',
  async ({ page, openApp }) => {
    await openApp('/activity-center/morletta')
    await page
      .getByRole('list', { name: 'Host a Raid' })
      .getByRole('button', { name: 'The Meeting Stone' })
      .tap()
    const teamUp = page.getByRole('dialog')
    await expect(teamUp.getByText('The Meeting Stone')).toBeVisible()
    await page.goBack()
    await expect(teamUp).toBeHidden()

    await page.getByRole('button', { name: 'Team Up' }).tap()
    await teamUp.getByRole('button', { name: 'Quillmar map' }).tap()
    // The map adds the place and the zoom at which it has opened.
    await expect(page).toHaveURL('/activity-center/morletta/map?lat=51.4769&lng=0.001&z=15')
    await expect(teamUp).toBeHidden()
  },
)

journey(
  'a card in the list can be shared, or leads to its place on the map, and “View all” leads to the routes',
  async ({ page, openApp }) => {
    await openApp('/activity-center/morletta')
    const battles = page.getByRole('list', { name: 'Max Battles' })
    await battles.getByRole('button', { name: 'Share' }).first().tap()
    await expect(page.getByRole('dialog', { name: 'Share' })).toBeInViewport({ ratio: 1 })
    await page.goBack()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    for (const name of ['Max Battles', 'Nearby Routes']) {
      const card = page.getByRole('list', { name }).getByRole('listitem').first()
      const title = await card.locator('[data-test-name]').getAttribute('data-test-name')
      // Next to the name, where there is only the card itself.
      await card.tap({ position: { x: 150, y: 8 } })
      await expect(page.getByRole('region', { name: 'Selected' })).toContainText(title!)
      await page.goBack()
    }
    const routes = page
      .locator('section')
      .filter({ has: page.getByRole('heading', { name: 'Nearby Routes' }) })
    await routes.getByRole('button', { name: 'View all' }).tap()
    await expect(page.getByRole('button', { name: 'Routes', pressed: true })).toBeVisible()
  },
)
