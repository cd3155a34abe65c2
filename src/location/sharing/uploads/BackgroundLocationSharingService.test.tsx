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
/** The response if the backend keeps no position for the person. */
const NOWHERE = { data: { locationHeartbeat: { success: true, me: { id: 'ada', location: null } } } }

const locate = vi.fn<Navigator['geolocation']['getCurrentPosition']>()
const goTo = (longitude: number) =>
  locate.mockImplementation((found) =>
    found({ timestamp: Date.now(), coords: { latitude: 51.5, longitude } } as GeolocationPosition),
  )

// The plugin loads its code for browsers when it is first called.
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

/** Lets time pass, once or several times, and gives the backend time to answer after each. */
const pass = (milliseconds: number, times = 1) =>
  act(async () => {
    for (let time = 0; time < times; time++) {
      await vi.advanceTimersByTimeAsync(milliseconds)
      for (let turn = 0; turn < 20; turn++) await setImmediate()
    }
  })
const isSharing = () => Boolean(UserLocationStore.get('shares')?.length)

/**
 * Opens Ada's app in a browser. Returns a function that lists the longitudes the backend has received since its last
 * call.
 */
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

const share = (userId = 'ada') => act(() => addOwnShare({ id: 'on-the-way', userId }))

it('a browser tells the backend where it is only while it shares that', async () => {
  const { hear } = await open({ fastLocationPushIntervalMs: '5000' })
  await pass(15 * MINUTE)
  expect(hear()).toEqual([])
  share()
  await pass(5 * SECOND)
  expect(hear()).toEqual([1])
})

it('an unchanged position is sent again only every fifth time, even if it has not arrived', async () => {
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

it('a share ends when its hour is over, or when a response holds no position', async () => {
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

it.each([
  ['ends when the person no longer lets the app know where they are', 'denied', true],
  ['continues while the device does not find its position', 'granted', false],
])('a share %s', async (_, state, isStopped) => {
  act(() => addOwnShare({ id: 'with-the-umbrellas', userId: 'ada' }))
  const { backend } = await open()
  vi.stubGlobal('navigator', {
    geolocation: { getCurrentPosition: locate },
    permissions: { query: async () => ({ state }) },
  })
  locate.mockImplementation((_, fail) => fail?.({ code: 1 } as GeolocationPositionError))
  await pass(20 * SECOND)
  expect(isSharing()).toBe(!isStopped)
  const share = backend.data.locationSharing.find(({ id }) => id === 'with-the-umbrellas')
  expect(share).toMatchObject({ isStopped })
})

it('a response without a position does not end a share that has begun since the request', async () => {
  share()
  const { backend } = await open()
  const release = backend.control.hold(HEARTBEAT, { body: NOWHERE })
  await pass(20 * SECOND)
  act(() => addOwnShare({ id: 'at-the-lake', userId: 'ada' }))
  release()
  await pass(SECOND)
  expect(UserLocationStore.get('shares')).toMatchObject([{ id: 'at-the-lake' }])
})

it('another account’s share on this device does not speed up the uploads of the next person', async () => {
  share('bruno')
  const { hear } = await open()
  await pass(14 * MINUTE)
  expect(hear()).toEqual([])
})
