import { afterAll, afterEach, expect, it, vi } from 'vitest'
import type { PhoneArrangement } from '../../../backend/simulated/phone/installSimulatedPhone'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { type CurrentLocation, useCurrentLocation } from './CurrentLocationContext'
import { CurrentLocationProvider } from './CurrentLocationProvider'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())
afterEach(() => void vi.useRealTimers())

let location: CurrentLocation
const Page = () => {
  location = useCurrentLocation()
  return null
}

/** What a map that is open for a minute asks of the phone. Android puts a question to the person at each such request. */
async function follow(arrangement: PhoneArrangement) {
  vi.useFakeTimers()
  phone.arrange(arrangement)
  phone.calls.length = 0
  renderWithBackend(
    <CurrentLocationProvider>
      <Page />
    </CurrentLocationProvider>,
  )
  const end = location.watchPosition()
  await vi.advanceTimersByTimeAsync(60_000)
  end()
  return phone.calls.filter(({ method }) => method === 'Geolocation.getCurrentPosition')
}

it.each<[string, PhoneArrangement]>([
  ['has not been asked yet', { permissions: { geolocation: 'prompt' } }],
  ['has refused it', { permissions: { geolocation: 'denied' } }],
  [
    'has switched it off',
    { answers: { 'Geolocation.checkPermissions': { error: 'Location services are not enabled.' } } },
  ],
])('an open map does not ask for the location of somebody who %s', async (_, arrangement) => {
  expect(await follow(arrangement)).toEqual([])
})

it.each([
  ['prompt', false],
  ['granted', true],
])('an open map follows as precisely as the person allows: %s', async (location, enableHighAccuracy) => {
  const calls = await follow({
    permissions: { geolocation: 'granted' },
    answers: { 'Geolocation.checkPermissions': { data: { location, coarseLocation: 'granted' } } },
  })
  expect(calls.length).toBeGreaterThan(10)
  expect(calls[0]?.options).toMatchObject({ enableHighAccuracy })
})
