import { screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it } from 'vitest'
import { isLocationInBounds } from '@/core/geo/bounds'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import RaidMap from './RaidMap'

const RAIDS = [
  { id: 'pump', place: { lat: 52, lng: 4 }, bossImageUrl: null },
  { id: 'lion', place: { lat: 52.01, lng: 4.01 }, bossImageUrl: '/boss.svg' },
]

function Page() {
  const [selectedId, setSelectedId] = useState<string>()
  return (
    <>
      <RaidMap raids={RAIDS} selectedId={selectedId} onSelect={setSelectedId} />
      <p>{selectedId}</p>
    </>
  )
}

it('shows all raids, and goes to the one that is tapped', async () => {
  const maps = simulateMapScript()
  const { user } = renderWithBackend(<Page />)
  const [, lion] = await screen.findAllByRole('button', { name: 'Gym with a raid boss' })
  const findShown = () => {
    const { south, west, north, east } = maps[0]!.getBounds()!.toJSON()
    const view = { sw: { lat: south, lng: west }, ne: { lat: north, lng: east } }
    return RAIDS.filter(({ place }) => isLocationInBounds(place, view))
  }
  await expect.poll(findShown).toEqual(RAIDS)

  await user.click(lion!)
  expect(screen.getByText('lion')).toBeTruthy()
  await expect.poll(() => maps[0]!.getCenter().toJSON().lat).toBeCloseTo(52.01, 4)
  expect(lion!.getAttribute('aria-pressed')).toBe('true')
})
