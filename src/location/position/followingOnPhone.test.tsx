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

function open(arrangement: PhoneArrangement) {
  phone.arrange({ answers: { 'Geolocation.checkPermissions': undefined } })
  phone.arrange(arrangement)
  phone.calls.length = 0
  renderWithBackend(
    <CurrentLocationProvider>
      <Page />
    </CurrentLocationProvider>,
  )
}

/** The phone's calls for its position while a map is open for a minute. At each of them, Android may ask the person. */
async function follow(arrangement: PhoneArrangement) {
  vi.useFakeTimers()
  open(arrangement)
  await location.getCurrentPosition()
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
] as const)(
  'an open map follows as precisely as the person allows: %s',
  async (preciseLocation, enableHighAccuracy) => {
    const calls = await follow({ permissions: { geolocation: 'granted', preciseLocation } })
    expect(calls.length).toBeGreaterThan(10)
    expect(calls.at(-1)?.options).toMatchObject({ enableHighAccuracy })
  },
)

it('asks people for their precise location when they tap something that needs it', async () => {
  open({ permissions: { geolocation: 'prompt' } })
  expect(await location.getCurrentPosition(undefined, { mayAsk: true })).toBeDefined()
  expect(phone.state.permissions).toMatchObject({ geolocation: 'granted', preciseLocation: 'granted' })
})
