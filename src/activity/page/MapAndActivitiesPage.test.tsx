import { act, screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { AppPermissionContext, type AppPermissions } from '@/core/device/AppPermissionContext'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import { TimeMs } from '@/core/time/TimeMs'
import {
  type CurrentLocation,
  CurrentLocationContext,
  type DevicePosition,
} from '@/location/position/CurrentLocationContext'
import type { Backend } from '../../../backend/createBackend'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { ACTIVITY_CENTER_CONTENTS } from '../center/ACTIVITY_CENTER_CONTENTS'
import { useSelectedRealityChannel } from '../channels/SelectedRealityChannelContext'
import { SelectedRealityChannelProvider } from '../channels/SelectedRealityChannelProvider'
import { SelectedRealityChannelStore } from '../channels/SelectedRealityChannelStore'
import { DefaultActivityCenterMainContent } from '../default/lazyMainContent'
import { MapAndActivitiesPageMainContent } from './LazyMainContent'
import { RealityChannelActivityCenterPage } from './lazyViews'
import { MapAndActivitiesPage } from './MapAndActivitiesPage'

const QUERY = 'MapAndActivities_page_Query'
const LIST_QUERY = 'DefaultActivityCenterQR_page_Query'
const MORLETTA = { id: 'morletta', name: 'Morletta', metadata: { game: 'MRL' } }
const GRIMHOLLOW = { id: 'grimhollow', name: 'Grimhollow', metadata: { game: 'GRIMH' } }
const GONE = { id: 'gone', name: 'Gone' }

const NOWHERE = {
  watchPosition: () => () => {},
  getKnownPosition: () => undefined,
  subscribe: () => () => {},
}

const ANSWERS: AppPermissions = {
  getPermissionState: async () => 'granted',
  hasPermission: async () => true,
  requestPermission: async () => 'granted',
}

const ChannelChoice = () => {
  const { changeSelectedRealityChannel } = useSelectedRealityChannel()
  return [MORLETTA, GRIMHOLLOW, GONE].map((channel) => (
    <button key={channel.id} type="button" onClick={() => changeSelectedRealityChannel(channel)}>
      {channel.id}
    </button>
  ))
}

const open = (
  backend: Backend,
  getCurrentPosition: CurrentLocation['getCurrentPosition'] = async () => undefined,
  path = '/activity-center',
) =>
  renderWithBackend(
    <MemoryRouter initialEntries={[path]}>
      <CurrentLocationContext value={{ ...NOWHERE, getCurrentPosition }}>
        <AppPermissionContext value={ANSWERS}>
          <SelectedRealityChannelProvider>
            <ChannelChoice />
            <RouteMatchedPage paths={Object.values(ActivityCenterRoutes)}>
              <MapAndActivitiesPage />
            </RouteMatchedPage>
          </SelectedRealityChannelProvider>
        </AppPermissionContext>
      </CurrentLocationContext>
    </MemoryRouter>,
    backend,
  )

const HERE = async () => ({ timestamp: Date.now(), coords: { latitude: 51.5, longitude: -0.12 } })

/** A channel's list has loaded when it shows the number of activities. */
const findList = () => screen.findByText(/\d+ activities/)

/** The southern edges of the areas that the page has asked the backend about. */
const getAskedLatitudes = ({ control }: Backend) =>
  control.getReceived(QUERY).map(({ variables }) => {
    const { realityChannelsInLatLngBoundsInput } = variables as {
      realityChannelsInLatLngBoundsInput: { bounds: { sw: { lat: number } } }
    }
    return Math.round(realityChannelsInLatLngBoundsInput.bounds.sw.lat)
  })

// Loads the lazy code ahead, so that the tests don't wait for it.
beforeAll(async () => {
  const { DEFAULT, MRL } = ACTIVITY_CENTER_CONTENTS
  const frames = [MapAndActivitiesPageMainContent, RealityChannelActivityCenterPage, DEFAULT, MRL]
  const parts = [...frames, DefaultActivityCenterMainContent]
  await Promise.all(parts.map(({ preload }) => preload()))
})
beforeEach(() => SelectedRealityChannelStore.write(MORLETTA))
afterEach(() => void vi.useRealTimers())

it('shows the list of each chosen channel, says so when it can’t, and keeps lists that have been seen', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  const { user } = open(backend, HERE)
  await findList()

  backend.control.answer(LIST_QUERY, { status: 503 })
  await user.click(screen.getByText('grimhollow'))
  const reload = await screen.findByRole('button', { name: 'Reload' })
  expect(screen.queryByText(/activities/), 'under another channel’s name').toBeNull()
  await user.click(reload)
  await findList()

  backend.control.answer(LIST_QUERY, { status: 503 })
  await user.click(screen.getByText('morletta'))
  await findList()
  expect(backend.control.getReceived(LIST_QUERY)).toHaveLength(3)
  expect(getAskedLatitudes(backend)).toEqual([51])
})

it.each([
  ['where they are then', { latitude: 52, longitude: 5 }, 52],
  ['where they were, if that is all that is known', undefined, 51.5],
])('people who come back after a while see what is on %s', async (_, coords, latitude) => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  let position: DevicePosition | undefined = await HERE()
  const backend = startBackend()
  const { user } = open(backend, async () => position)
  await findList()
  // The page only notices what follows once its effects have run.
  await act(async () => {})
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  vi.setSystemTime(Date.now() + 2 * TimeMs.MINUTE)
  position = coords && { timestamp: Date.now(), coords }
  const answer = backend.control.hold(LIST_QUERY)
  isHidden.mockReturnValue(false)
  document.dispatchEvent(new Event('visibilitychange'))
  await waitFor(() => expect(backend.control.getReceived(LIST_QUERY)).toHaveLength(2))
  await user.click(screen.getByText('grimhollow'))
  await waitFor(() => expect(backend.control.getReceived(LIST_QUERY)).toHaveLength(3))
  answer()
  for (const { variables } of backend.control.getReceived(LIST_QUERY).slice(1))
    expect(variables).toMatchObject({ upcomingCommunityEventsInput: { location: { lat: latitude } } })
})

it.each<[string, () => unknown]>([
  ['choose another channel', () => screen.getByText('grimhollow').click()],
  [
    'have a network again',
    async () => {
      const goOnline = goOffline()
      await act(() => vi.advanceTimersByTimeAsync(1.5 * TimeMs.HOUR))
      goOnline()
    },
  ],
])('shows what is on around people on a journey when they %s, not where they were', async (_, happen) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.useFakeTimers({ shouldAdvanceTime: true })
  let latitude = 51.5
  const backend = startBackend()
  open(backend, async () => ({ timestamp: Date.now(), coords: { latitude, longitude: -0.12 } }))
  await findList()
  latitude = 52
  await happen()
  await waitFor(() =>
    expect(backend.control.getReceived(LIST_QUERY).at(-1)!.variables).toMatchObject({
      upcomingCommunityEventsInput: { location: { lat: 52 } },
    }),
  )
})

it('asks once an hour what is on while the page stays open', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const backend = startBackend()
  open(backend, HERE)
  await findList()
  await act(() => vi.advanceTimersByTimeAsync(1.5 * TimeMs.HOUR))
  await waitFor(() => expect(backend.control.getReceived(LIST_QUERY)).toHaveLength(2))
})

it('waits five seconds for a position, then uses the map’s default centre', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const backend = startBackend()
  open(backend, () => new Promise(() => {}))
  await vi.advanceTimersByTimeAsync(2500)
  expect(getAskedLatitudes(backend)).toEqual([])
  await vi.advanceTimersByTimeAsync(2500)
  await waitFor(() => expect(getAskedLatitudes(backend)).toEqual([51]))
})

it('asks for the channels that are available everywhere when the request for nearby ones fails, at each retry', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  backend.control.answer(QUERY, { status: 503, times: 2 })
  const { user } = open(backend, HERE)
  for (const asked of [1, 2]) {
    await user.click(await screen.findByRole('button', { name: 'Reload' }))
    await waitFor(() => expect(getAskedLatitudes(backend)).toHaveLength(asked + 1))
  }
  await findList()
  expect(getAskedLatitudes(backend)).toEqual([51, 0, 0])
})

it('finds another channel when the selected one is not available, even one that the page has not loaded', async () => {
  const backend = startBackend()
  const { channels } = backend.data.activity
  const [morletta, grimhollow, lumarch] = channels.splice(0)
  channels.push(grimhollow!)
  vi.spyOn(console, 'error').mockImplementation(() => {})
  backend.control.answer('SelectedRealityChannelProvider_rcById_Query', { status: 503 })
  const { user } = open(backend, HERE)
  const reloadWith = async (first: (typeof channels)[number]) => {
    const reload = await screen.findByRole('button', { name: 'Reload' })
    channels.unshift(first)
    await user.click(reload)
  }

  await reloadWith(morletta!)
  await findList()

  // By now, the page only knows the channels that are available everywhere, and this new one is not among them.
  await user.click(screen.getByText('gone'))
  await reloadWith(lumarch!)
  await findList()
  expect(getAskedLatitudes(backend)).toEqual([51, 0, 0])
})

it('keeps the channel that somebody chooses while the page is looking for one', async () => {
  const backend = startBackend()
  const { user } = open(backend, HERE)
  await findList()
  await user.click(screen.getByText('gone'))
  const release = backend.control.hold('fetchGloballyAvailableRealityChannels_Query')
  await user.click(await screen.findByRole('button', { name: 'Reload' }))
  await user.click(screen.getByText('grimhollow'))
  await findList()
  await act(async () => {
    release()
    await new Promise((resolve) => setTimeout(resolve, 200))
  })
  expect(SelectedRealityChannelStore.read()).toMatchObject(GRIMHOLLOW)
})

it('has a title even when all requests fail at the first start', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  SelectedRealityChannelStore.write(null as never)
  const backend = startBackend()
  for (const name of ['fetchGloballyAvailableRealityChannels_Query', QUERY]) {
    backend.control.answer(name, { status: 503 })
  }
  open(backend)
  expect(await screen.findByRole('heading', { name: 'Map' })).toBeTruthy()
})
