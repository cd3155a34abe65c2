import type { Page } from '@playwright/test'
import { creature, egg } from '../backend/map/objects/kinds/values'
import { expectSubscribed } from './expectSubscribed'
import { followRequests } from './followRequests'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'

const GYM = 'mrl-gym-12800-8516-1'

journey.use({
  permissions: ['geolocation'],
  geolocation: { latitude: 51.4769, longitude: 0 },
  deviceScaleFactor: 1,
})

/** A marker is called by the gym's name and what is going on there. */
const getMarker = (page: Page, state: string) =>
  page.getByRole('button', { name: new RegExp(`, ${state}$`) }).and(page.locator('[aria-current=true]'))

journey(
  'an egg hatches by itself on the map and on the open card, with a single request',
  async ({ page, backend, openApp }) => {
    const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString()
    const raid = {
      rating: 5,
      startTime: inSeconds(-60),
      hatchTime: inSeconds(60),
      endTime: inSeconds(2700),
      eggImageUrl: egg(5),
      bossName: '',
      bossImageUrl: null,
    }
    backend.control.changeMapObject(GYM, { mrlGym: { raid, beacons: [] } })
    await page.clock.install()
    const untilAnswered = followRequests(page)
    await openApp(`/activity-center/morletta/map?lat=51.4769&lng=0.001&z=15&mapObjId=${GYM}`)
    const card = page.getByRole('region', { name: 'Selected' })
    await expect(card.getByText('Raid starts at')).toBeVisible(MAP_TIMEOUT)
    await expect(getMarker(page, 'Gym with a raid egg')).toBeVisible(MAP_TIMEOUT)

    const boss = { ...raid, bossName: 'Fennoc', bossImageUrl: creature('Fennoc') }
    backend.control.changeMapObject(GYM, { mrlGym: { raid: boss } })
    // Otherwise, the connection would take the clock's jump for a gateway that doesn't answer.
    await expectSubscribed(backend, 'ada')
    await untilAnswered()
    // The backend's clock moves forward, too, or the page would think that its own is wrong.
    await page.route('**/graphql*', async (route) => {
      const response = await route.fetch()
      const date = new Date(Date.now() + 64_000).toUTCString()
      await route.fulfill({ response, headers: { ...response.headers(), date } })
    })
    await page.clock.fastForward(64_000)
    await expect(card.getByText('Fennoc until')).toBeVisible(MAP_TIMEOUT)
    await expect(getMarker(page, 'Gym with a raid boss')).toBeVisible(MAP_TIMEOUT)
    const questions = backend.control
      .getReceived('getMapObjectById_Query')
      .filter(({ variables }) => JSON.stringify(variables).includes(GYM))
    expect(questions).toHaveLength(1)
  },
)
