import { setImmediate } from 'node:timers/promises'
import { Geolocation } from '@capacitor/geolocation'
import { act, screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { renderWithBackend } from '@/../testing/renderWithBackend'
import { startBackend } from '@/../testing/startBackend'
import type { BackgroundLocationSharingServiceTest_Query } from '@/__generated__/BackgroundLocationSharingServiceTest_Query.graphql'
import { ClientSettingsContext } from '@/core/flags/ClientSettingsContext'
import { QueryView } from '@/core/graphql/QueryView'
import { CurrentLocationProvider } from '../../position/CurrentLocationProvider'
import { addOwnShare, removeOwnShares } from '../own-shares/ownShares'
import { UserLocationStore } from '../own-shares/UserLocationStore'
import BackgroundLocationSharingService from './BackgroundLocationSharingService'

const SECOND = 1000
const MINUTE = 60 * SECOND
const HEARTBEAT = 'LocationHeartbeatMutation'
/** The answer where the backend keeps no position of the person. */
const NOWHERE = { data: { locationHeartbeat: { success: true, me: { id: 'ada', location: null } } } }

const locate = vi.fn<Navigator['geolocation']['getCurrentPosition']>()
const goTo = (longitude: number) =>
  locate.mockImplementation((found) =>
    found({ timestamp: Date.now(), coords: { latitude: 51.5, longitude } } as GeolocationPosition),
  )

// The plugin loads its code for browsers when it is first asked.
beforeAll(() => Geolocation.checkPermissions().catch(() => {}))

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition: locate } })
  goTo(1)
})
afterEach(() => {
  removeOwnShares()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/** Lets time pass, once or several times. After each, the backend gets the time to answer. */
const pass = (milliseconds: number, times = 1) =>
  act(async () => {
    for (let time = 0; time < times; time++) {
      await vi.advanceTimersByTimeAsync(milliseconds)
      for (let turn = 0; turn < 20; turn++) await setImmediate()
    }
  })
const isSharing = () => Boolean(UserLocationStore.get('shares')?.length)

/** Ada's app in a browser. Returns a function that gives the longitudes that the backend has heard since the last call. */
async function open(settings: Record<string, string> = {}) {
  const backend = startBackend()
  renderWithBackend(
    <ClientSettingsContext
      value={{ getSetting: (key) => settings[key] as never, getMapPageSetting: () => undefined }}
    >
      <CurrentLocationProvider>
        <QueryView<BackgroundLocationSharingServiceTest_Query>
          query={graphql`
            query BackgroundLocationSharingServiceTest_Query {
              me {
                ...BackgroundLocationSharingService_me
              }
            }
          `}
          variables={{}}
        >
          {({ me }) => (
            <>
              Signed in
              <BackgroundLocationSharingService me={me!} />
            </>
          )}
        </QueryView>
      </CurrentLocationProvider>
    </ClientSettingsContext>,
    backend,
  )
  await vi.waitFor(() => screen.getByText('Signed in'))
  const hear = () =>
    backend.control.received
      .splice(0)
      .filter(({ name }) => name === HEARTBEAT)
      .map(({ variables }) => JSON.parse((variables.input as { location: string }).location)[0])
  hear()
  return { backend, hear }
}

const share = (userId = 'ada') => act(() => addOwnShare({ id: 'on-the-way', userId }, (key) => key))

it.each([
  [{}, 15 * MINUTE, 20 * SECOND],
  [{ slowLocationPushIntervalMs: '600000', fastLocationPushIntervalMs: '5000 ms' }, 10 * MINUTE, 5 * SECOND],
  [{ slowLocationPushIntervalMs: '-5', fastLocationPushIntervalMs: '0' }, 15 * MINUTE, 20 * SECOND],
  [{ slowLocationPushIntervalMs: 'often', fastLocationPushIntervalMs: '' }, 15 * MINUTE, 20 * SECOND],
])(
  'with the settings %o, the backend hears after %i ms, and after %i ms of a share',
  async (settings, slow, fast) => {
    const { hear } = await open(settings)
    await pass(slow - SECOND)
    expect(hear()).toEqual([])
    await pass(SECOND)
    expect(hear()).toEqual([1])

    share()
    goTo(2)
    await pass(fast - SECOND)
    expect(hear()).toEqual([])
    await pass(SECOND)
    expect(hear()).toEqual([2])
  },
)

it('a position is sent again every fifth time only, even if it has not arrived', async () => {
  share()
  const { backend, hear } = await open()
  backend.control.answer(HEARTBEAT, { status: 500 })
  vi.spyOn(console, 'error').mockReturnValue()
  await pass(20 * SECOND, 5)
  expect(hear()).toEqual([1])
  await pass(20 * SECOND)
  expect(hear()).toEqual([1])
  goTo(1.000_000_1)
  await pass(20 * SECOND, 2)
  expect(hear()).toEqual([1.000_000_1])
})

it('the device is not asked again while it is still looking', async () => {
  share()
  const { hear } = await open()
  let find = () => {}
  locate.mockClear()
  locate.mockImplementation((found) => {
    find = () => found({ timestamp: 7, coords: { latitude: 51.5, longitude: 3 } } as GeolocationPosition)
  })
  await pass(20 * SECOND, 3)
  expect(locate).toHaveBeenCalledOnce()
  find()
  await pass(SECOND)
  expect(hear()).toEqual([3])
  await pass(20 * SECOND)
  expect(locate).toHaveBeenCalledTimes(2)
  find()
})

it('a share ends with its hour, and with an answer that holds no position', async () => {
  share()
  const { backend } = await open()
  await pass(MINUTE, 59)
  expect(isSharing()).toBe(true)
  await pass(MINUTE)
  expect(isSharing()).toBe(false)

  share()
  backend.control.answer(HEARTBEAT, { body: NOWHERE })
  goTo(2)
  await pass(20 * SECOND)
  expect(isSharing()).toBe(false)
})

it('an answer without a position says nothing of a share that has begun since the question', async () => {
  const { backend } = await open()
  const release = backend.control.hold(HEARTBEAT, { body: NOWHERE })
  await pass(15 * MINUTE)
  share()
  release()
  await pass(SECOND)
  expect(isSharing()).toBe(true)
})

it('what another account shares from this device is not uploaded in the name of the next person', async () => {
  share('bruno')
  const { hear } = await open()
  await pass(14 * MINUTE)
  expect(hear()).toEqual([])
})
