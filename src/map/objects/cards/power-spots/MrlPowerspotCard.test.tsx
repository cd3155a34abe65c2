import { act, screen } from '@testing-library/react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { expect, it } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { findObjectsWithin } from '../../../../../backend/map/objects/findObjects'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { startBackend } from '../../../../../testing/startBackend'
import { MapObjectPreviewCardQR } from '../frame/MapObjectPreviewCardQR'

const TOWN = { sw: { lat: 51.45, lng: -0.05 }, ne: { lat: 51.5, lng: 0.05 } }
const GIGANTIC = 'PLINTH_DOUGH_BATTLE_LEVEL_1'

let environment: Environment

const Card = ({ mapObjectId, flags }: { mapObjectId: string; flags: FeatureFlag[] }) => {
  environment = useRelayEnvironment()
  return (
    <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.includes(flag) }}>
      <MapObjectPreviewCardQR mapObjectId={mapObjectId} />
    </FeatureFlagContext>
  )
}

/** A power spot with such a battle. */
function startWithBattle(rating: string) {
  const backend = startBackend()
  const [spot] = findObjectsWithin(backend.data.mapObjects, TOWN, ['MRL_POWERSPOT'], true)
  const maxBattle = { rating, bossName: 'Fennip', openTime: new Date().toISOString() }
  backend.control.changeMapObject(spot!.id, { mrlPowerspot: { maxBattle, overrideMaxBattle: null } })
  return { backend, id: spot!.id, name: (spot!.mrlPowerspot as { name: string }).name }
}

it.each<[rating: string, flags: FeatureFlag[], buttons: number]>([
  [GIGANTIC, [FeatureFlag.THV_MEETUPS], 1],
  [GIGANTIC, [], 0],
  ['PLINTH_BATTLE_LEVEL_6', [FeatureFlag.THV_MEETUPS], 0],
])('at a battle of %s with the flags %j, there are %i ways to a meetup', async (rating, flags, buttons) => {
  const { backend, id, name } = startWithBattle(rating)
  renderWithBackend(<Card mapObjectId={id} flags={flags} />, backend)
  await screen.findByText(name)
  // Its code has had the time to come.
  await import('@/meetups/create/CreateEvent')
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(screen.queryAllByRole('button', { name: 'Create Meetup' })).toHaveLength(buttons)
})

it('leaves somebody their draft when the battle ends', async () => {
  const { backend, id } = startWithBattle(GIGANTIC)
  const { user } = renderWithBackend(<Card mapObjectId={id} flags={[FeatureFlag.THV_MEETUPS]} />, backend)
  await user.click(await screen.findByRole('button', { name: 'Create Meetup' }))
  const draft = await screen.findByRole('dialog')
  act(() =>
    environment.commitUpdate((store) => {
      const [spot] = store.getRoot().getLinkedRecords('mapObjectsById', { ids: [id] })!
      spot!.getLinkedRecord('mrlPowerspot')!.setValue(null, 'maxBattle')
    }),
  )
  expect(screen.queryByRole('button', { name: 'Create Meetup', hidden: true })).toBeNull()
  expect(draft.isConnected).toBe(true)
})
