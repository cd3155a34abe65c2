import { createClub } from '../backend/clubs/Club'
import { expect, journey } from './journey'

const HERE = { latitude: 51.5007, longitude: -0.1246 }
journey.use({ geolocation: HERE, permissions: ['geolocation'] })

journey(
  'of all the groups nearby, only those in view load their members',
  async ({ page, backend, openApp }) => {
    const place = { lat: HERE.latitude, lng: HERE.longitude }
    for (let number = 10; number < 50; number++) {
      const club = createClub(`Night walk ${number}`, 20, { place, creatorId: null })
      backend.data.clubs.push(club)
      const id = `walk-${number}`
      backend.data.mapObjects.placed.set(id, { id, mapObjectType: 'CLUB', isHidden: false, place, club })
    }
    await openApp()
    const section = page
      .locator('section')
      .filter({ has: page.getByRole('heading', { name: 'Nearby Groups' }) })
    await section.getByRole('button', { name: 'View all' }).click()

    const list = page.locator('[data-test-id=ActivityCenterNearbyGroupsSectionId]')
    const getDetails = (name: string) => list.locator(`[data-test-name="${name}"]`)
    await expect(getDetails('Night walk 10')).toContainText('22 members')
    const last = getDetails('Night walk 49')
    await expect(last).not.toContainText('members')
    expect(backend.control.getReceived('ClubCardLazyLoader_Query').length).toBeLessThan(15)

    await last.scrollIntoViewIfNeeded()
    await expect(last).toContainText('22 members')
    expect(backend.control.getReceived('ClubCardLazyLoader_Query').length).toBeLessThan(25)
    await last.getByRole('button').click()
    await expect(page).toHaveURL('/clubs?clubId=night-walk-49')
  },
)
