import { act, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, it, vi } from 'vitest'
import { AppPermissionContext } from '@/core/device/AppPermissionContext'
import type { AppPermissionState } from '@/core/device/permissionRules'
import { type CurrentLocation, CurrentLocationContext } from '@/location/position/CurrentLocationContext'
import { RefreshContext } from '../RefreshContext'
import { ActivityCenterLocationGate } from './ActivityCenterLocationGate'

const HERE = { timestamp: 1, coords: { latitude: 12, longitude: 3 } }

function open(state: AppPermissionState, location: Partial<CurrentLocation>) {
  const answers: ('granted' | 'denied')[] = []
  const pulled = { current: undefined as (() => unknown) | undefined }
  const system = { state }
  const permissions = {
    // Without `force`, the app answers from its own memory, and it has never asked for the permission.
    getPermissionState: async (_kind: 'geolocation', force: boolean) => (force ? system.state : 'prompt'),
    hasPermission: async () => system.state === 'granted',
    requestPermission: async () => answers.shift()!,
  }
  const device = {
    getCurrentPosition: async () => undefined,
    watchPosition: () => () => {},
    getKnownPosition: () => undefined,
    subscribe: () => () => {},
    ...location,
  }
  render(
    <AppPermissionContext value={permissions}>
      <CurrentLocationContext value={device}>
        <RefreshContext value={pulled}>
          <ActivityCenterLocationGate loading="looking">
            {({ lat, lng }) => `at ${lat}, ${lng}`}
          </ActivityCenterLocationGate>
        </RefreshContext>
      </CurrentLocationContext>
    </AppPermissionContext>,
  )
  return { answers, pulled, system }
}

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
const press = async (name: string) => {
  screen.getByRole('button', { name }).click()
  await pass(0)
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('asks again for a refused permission as often as the person wants', async () => {
  const { answers } = open('denied', { getCurrentPosition: async () => HERE })
  await pass(0)
  screen.getByText(/^Enable your location/)
  answers.push('denied', 'granted')
  await press('Enable Location')
  await press('Enable Location')
  screen.getByText('at 12, 3')
})

it('notices when access to the location has been allowed in the settings', async () => {
  const { system } = open('denied', { getCurrentPosition: async () => HERE })
  await pass(0)
  screen.getByText(/^Enable your location/)
  const setHidden = async (hidden: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden)
    document.dispatchEvent(new Event('visibilitychange'))
    await pass(0)
  }
  await setHidden(true)
  system.state = 'granted'
  await setHidden(false)
  screen.getByText('at 12, 3')
})

it('gives up after five seconds without a position, and looks again on demand', async () => {
  const getCurrentPosition = vi.fn(async (): Promise<typeof HERE | undefined> => undefined)
  const { pulled } = open('prompt', { getCurrentPosition })
  await pass(4900)
  screen.getByText('looking')
  await pass(100)
  screen.getByText("Sorry, we can't find your location")
  act(() => void pulled.current!())
  screen.getByText('looking')
  await pass(5000)
  getCurrentPosition.mockResolvedValue(HERE)
  await press('Reload')
  screen.getByText('at 12, 3')
})

it('uses a position from the last five seconds at once, but no older one', async () => {
  open('granted', { getKnownPosition: () => ({ ...HERE, timestamp: Date.now() - 4000 }) })
  screen.getByText('at 12, 3')
  open('granted', { getKnownPosition: () => ({ ...HERE, timestamp: Date.now() - 6000 }) })
  screen.getByText('looking')
})
