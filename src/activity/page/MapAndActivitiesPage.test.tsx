import { screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import { type CurrentLocation, CurrentLocationContext } from '@/location/position/CurrentLocationContext'
import type { Backend } from '../../../backend/createBackend'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { useSelectedRealityChannel } from '../channels/SelectedRealityChannelContext'
import { SelectedRealityChannelProvider } from '../channels/SelectedRealityChannelProvider'
import { SelectedRealityChannelStore } from '../channels/SelectedRealityChannelStore'
import { MapAndActivitiesPage } from './MapAndActivitiesPage'

const QUERY = 'MapAndActivities_page_Query'
const LIST_QUERY = 'RealityChannelActivityCenterPage_Query'
const MORLETTA = { id: 'morletta', name: 'Morletta', metadata: { game: 'MRL' } }
const GRIMHOLLOW = { id: 'grimhollow', name: 'Grimhollow', metadata: { game: 'GRIMH' } }
const GONE = { id: 'gone', name: 'Gone' }

const NOWHERE = {
  watchPosition: () => () => {},
  getKnownPosition: () => undefined,
  subscribe: () => () => {},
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
        <SelectedRealityChannelProvider>
          <ChannelChoice />
          <RouteMatchedPage paths={Object.values(ActivityCenterRoutes)}>
            <MapAndActivitiesPage />
          </RouteMatchedPage>
        </SelectedRealityChannelProvider>
      </CurrentLocationContext>
    </MemoryRouter>,
    backend,
  )

/** The latitudes at which the boxes begin that the page has asked about. */
const getAskedLatitudes = ({ control }: Backend) =>
  control.getReceived(QUERY).map(({ variables }) => {
    const { realityChannelsInLatLngBoundsInput } = variables as {
      realityChannelsInLatLngBoundsInput: { bounds: { sw: { lat: number } } }
    }
    return Math.round(realityChannelsInLatLngBoundsInput.bounds.sw.lat)
  })

beforeEach(() => SelectedRealityChannelStore.write(MORLETTA))
afterEach(() => void vi.useRealTimers())

it('shows the live events of the selected channel’s game, also after another choice', async () => {
  const backend = startBackend()
  const position = { timestamp: 1, coords: { latitude: 12, longitude: 3 } }
  const { user } = open(backend, async () => position)
  expect(await screen.findByText('Moorfest')).toBeTruthy()

  backend.control.answer(LIST_QUERY, { after: 50 })
  await user.click(screen.getByText('grimhollow'))
  expect(screen.queryByText('Moorfest'), 'under another game’s name').toBeNull()
  expect(await screen.findByText('Night hunt')).toBeTruthy()
  expect(getAskedLatitudes(backend)).toEqual([12])
})

it('says so when nothing is heard of a newly chosen channel, and shows no other one’s events', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  const { user } = open(backend)
  await screen.findByText('Moorfest')
  backend.control.answer(LIST_QUERY, { status: 503 })
  await user.click(screen.getByText('grimhollow'))
  const retry = await screen.findByRole('button', { name: 'Retry' })
  expect(screen.queryByText('Moorfest')).toBeNull()
  await user.click(retry)
  expect(await screen.findByText('Night hunt')).toBeTruthy()
})

it('waits five seconds for a position, then looks where maps begin', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const backend = startBackend()
  open(backend, () => new Promise(() => {}))
  await vi.advanceTimersByTimeAsync(4800)
  expect(getAskedLatitudes(backend)).toEqual([])
  await vi.advanceTimersByTimeAsync(200)
  expect(await screen.findByText('Moorfest')).toBeTruthy()
  expect(getAskedLatitudes(backend)).toEqual([51])
})

it('looks everywhere when nothing is heard of the surroundings, as often as somebody tries', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  backend.control.answer(QUERY, { status: 503, times: 2 })
  const { user } = open(backend)
  for (const asked of [1, 2]) {
    await user.click(await screen.findByRole('button', { name: 'Reload' }))
    await waitFor(() => expect(getAskedLatitudes(backend)).toHaveLength(asked + 1))
  }
  expect(await screen.findByText('Moorfest')).toBeTruthy()
  expect(getAskedLatitudes(backend)).toEqual([51, 0, 0])
})

it('finds another channel when the selected one is not here, be it one that the page has not heard of', async () => {
  const backend = startBackend()
  const { channels } = backend.data.activity
  const [morletta, grimhollow, lumarch] = channels.splice(0)
  channels.push(grimhollow!)
  vi.spyOn(console, 'error').mockImplementation(() => {})
  backend.control.answer('SelectedRealityChannelProvider_rcById_Query', { status: 503 })
  const { user } = open(backend)
  const reloadWith = async (first: (typeof channels)[number]) => {
    const reload = await screen.findByRole('button', { name: 'Reload' })
    channels.unshift(first)
    await user.click(reload)
  }

  await reloadWith(morletta!)
  expect(await screen.findByText('Moorfest')).toBeTruthy()

  // Nor does it know this one now that it has asked for what is everywhere.
  await user.click(screen.getByText('gone'))
  await reloadWith(lumarch!)
  expect(await screen.findByText(/^No live events/)).toBeTruthy()
  expect(getAskedLatitudes(backend)).toEqual([51, 0, 0])
})

it('has a title also when nothing is heard at the first start', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  SelectedRealityChannelStore.write(null as never)
  const backend = startBackend()
  for (const name of ['fetchGloballyAvailableRealityChannels_Query', QUERY]) {
    backend.control.answer(name, { status: 503 })
  }
  open(backend)
  expect(await screen.findByRole('heading', { name: 'Map' })).toBeTruthy()
})
