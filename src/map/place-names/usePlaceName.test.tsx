import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { LatLng } from '@/core/geo/LatLng'
import { delay } from '@/core/time/timeout'
import { nameOfPlace } from '../../../backend/map/town/nameOfPlace'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { usePlaceName } from './usePlaceName'

const Place = ({ place }: { place: LatLng | null }) => <h1>{usePlaceName(place)}</h1>

it('names no place after an earlier one, even if its own name is late or unknown', async () => {
  const backend = startBackend()
  const release = backend.control.hold('fetchLocationName_Geocode_Query')
  const { rerender } = renderWithBackend(<Place place={{ lat: 10, lng: 10 }} />, backend)
  await expect.poll(() => backend.control.received).toHaveLength(1)
  const later = { lat: 50, lng: 50 }
  const name = new RegExp(nameOfPlace(later).cityShort)
  rerender(<Place place={later} />)
  await screen.findByText(name)
  release()
  await delay(50)
  screen.getByText(name)

  const isEmpty = () => screen.getByRole('heading').textContent === ''
  rerender(<Place place={null} />)
  expect(isEmpty()).toBe(true)
  rerender(<Place place={later} />)
  expect(isEmpty()).toBe(false)
  backend.control.answer('fetchLocationName_Geocode_Query', { body: { data: { reverseGeocode: null } } })
  rerender(<Place place={{ lat: 20, lng: 20 }} />)
  await expect.poll(isEmpty).toBe(true)
})
