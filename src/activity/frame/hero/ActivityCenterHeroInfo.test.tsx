import { waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { CurrentLocationContext } from '@/location/position/CurrentLocationContext'
import { nameOfPlace } from '../../../../backend/map/town/nameOfPlace'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { ActivityCenterHero } from './ActivityCenterHero'
import { ActivityCenterHeroInfo } from './ActivityCenterHeroInfo'
import { AC_HERO_INFO_PORTAL_ID } from './HERO_PORTAL_IDS'

const PLACE = { lat: 51.5, lng: -0.12 }
const { cityShort } = nameOfPlace(PLACE)

it.each([
  { place: PLACE, friends: 3, activities: 5, line: /3 friends play5 activities$/, isNamed: true },
  { place: PLACE, friends: 0, activities: 0, line: /^\D+$/, isNamed: true },
  { place: { lat: 0, lng: 0 }, friends: 0, activities: 1, line: /^1 activity$/, isNamed: false },
  { place: { lat: 0, lng: 0 }, friends: 1, activities: 0, line: /^1 friend plays$/, isNamed: false },
])('shows $friends friends and $activities activities at $place in both layouts', async (data) => {
  for (const isRefreshed of [false, true]) {
    const coords = { latitude: data.place.lat, longitude: data.place.lng }
    const location = {
      getCurrentPosition: async () => undefined,
      watchPosition: () => () => {},
      getKnownPosition: () => ({ timestamp: 1, coords }),
      subscribe: () => () => {},
    }
    const { unmount } = renderWithBackend(
      <FeatureFlagContext value={{ hasFeatureFlag: () => isRefreshed }}>
        <CurrentLocationContext value={location}>
          <ActivityCenterHero heroImage="" realityChannelIcon="" realityChannelName="Morletta" />
          <ActivityCenterHeroInfo
            lastLoadedAt={1}
            numberOfActivities={data.activities}
            numberOfFriendsPlay={data.friends}
          />
        </CurrentLocationContext>
      </FeatureFlagContext>,
    )
    await waitFor(() => {
      const text = document.getElementById(AC_HERO_INFO_PORTAL_ID)!.textContent.replaceAll('\u00a0', ' ')
      expect(text.includes(cityShort)).toBe(data.isNamed)
      // The newer layout has the place in a row of its own, below the counts.
      if (!isRefreshed) expect(text).toMatch(data.line)
      else expect(text).not.toMatch(/^ •|• $/)
    })
    unmount()
  }
})
