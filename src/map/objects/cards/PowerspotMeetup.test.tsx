import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { findObjectsWithin } from '../../../../backend/map/objects/findObjects'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { MapObjectPreviewCardQR } from './MapObjectPreviewCardQR'

const TOWN = { sw: { lat: 51.45, lng: -0.05 }, ne: { lat: 51.5, lng: 0.05 } }
const GIGANTIC = 'PLINTH_DOUGH_BATTLE_LEVEL_1'

it.each<[rating: string, flags: FeatureFlag[], buttons: number]>([
  [GIGANTIC, [FeatureFlag.THV_MEETUPS], 1],
  [GIGANTIC, [], 0],
  ['PLINTH_BATTLE_LEVEL_6', [FeatureFlag.THV_MEETUPS], 0],
])('at a battle of %s with the flags %j, there are %i ways to a meetup', async (rating, flags, buttons) => {
  const backend = startBackend()
  const [spot] = findObjectsWithin(backend.data.mapObjects, TOWN, ['MRL_POWERSPOT'], true)
  const maxBattle = { rating, bossName: 'Fennip', openTime: new Date().toISOString() }
  backend.control.changeMapObject(spot!.id, { mrlPowerspot: { maxBattle, overrideMaxBattle: null } })
  renderWithBackend(
    <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.includes(flag) }}>
      <MapObjectPreviewCardQR mapObjectId={spot!.id} />
    </FeatureFlagContext>,
    backend,
  )
  await screen.findByText((spot!.mrlPowerspot as { name: string }).name)
  // Its code has had the time to come.
  await import('@/meetups/create/CreateEvent')
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(screen.queryAllByRole('button', { name: 'Create Meetup' })).toHaveLength(buttons)
})
