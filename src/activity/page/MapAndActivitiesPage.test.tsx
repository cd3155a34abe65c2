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
const MORLETTA = { id: 'morletta', name: 'Morletta', metadata: { game: 'MRL' } }
const GRIMHOLLOW = { id: 'grimhollow', name: 'Grimhollow', metadata: { game: 'GRIMH' } }

const NOWHERE = {
  watchPosition: () => () => {},
  getKnownPosition: () => undefined,
  subscribe: () => () => {},
}

const ChannelChoice = () => {
  const { changeSelectedRealityChannel } = useSelectedRealityChannel()
  return [MORLETTA, GRIMHOLLOW].map((channel) => (
    <button key={channel.id} type="button" onClick={() => changeSelectedRealityChannel(channel)}>
      {channel.id}
    </button>
  ))
}

const open = (
  backend: Backend,
  getCurrentPosition: CurrentLocation['getCurrentPosition'] = async () => undefined,
) =>
  renderWithBackend(
    <MemoryRouter initialEntries={['/activity-center/morletta']}>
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

const getSentVariables = ({ control }: Backend) =>
  control.received
    .filter(({ name }) => name === QUERY)
    .map(({ variables }) => {
      const { realityChannelsInLatLngBoundsInput, activeQuillmarLiveEventsInput } = variables as {
        realityChannelsInLatLngBoundsInput: { bounds: { sw: { lat: number } } }
        activeQuillmarLiveEventsInput: { game: string }
      }
      const { lat } = realityChannelsInLatLngBoundsInput.bounds.sw
      return [Math.round(lat), activeQuillmarLiveEventsInput.game]
    })

beforeEach(() => SelectedRealityChannelStore.write(MORLETTA))
afterEach(() => void vi.useRealTimers())

it('shows the live events of the selected channel’s game, also after another choice', async () => {
  const backend = startBackend()
  const position = { timestamp: 1, coords: { latitude: 12, longitude: 3 } }
  const { user } = open(backend, async () => position)
  expect(await screen.findByText('Moorfest')).toBeTruthy()

  backend.control.answer(QUERY, { after: 50 })
  await user.click(screen.getByText('grimhollow'))
  expect(screen.queryByText('Moorfest'), 'under another game’s name').toBeNull()
  expect(await screen.findByText('Night hunt')).toBeTruthy()
  expect(getSentVariables(backend)).toEqual([
    [12, 'MRL'],
    [12, 'GRIMH'],
  ])
})

/** The events of the newly chosen channel don't come. */
async function chooseInVain() {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  const { user } = open(backend)
  await screen.findByText('Moorfest')
  backend.control.answer(QUERY, { status: 503 })
  await user.click(screen.getByText('grimhollow'))
  expect(await screen.findByRole('alert')).toBeTruthy()
  return user
}

it('says so when nothing is heard of a newly chosen channel, and shows no other one’s events', async () => {
  const user = await chooseInVain()
  expect(screen.queryByText('Moorfest')).toBeNull()
  await user.click(screen.getByRole('button', { name: 'Reload' }))
  expect(await screen.findByText('Night hunt')).toBeTruthy()
})

it('shows the channel that is chosen after one whose events did not come', async () => {
  const user = await chooseInVain()
  await user.click(screen.getByText('morletta'))
  expect(await screen.findByText('Moorfest')).toBeTruthy()
})

it('waits five seconds for a position, then looks where maps begin', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const backend = startBackend()
  open(backend, () => new Promise(() => {}))
  await vi.advanceTimersByTimeAsync(4800)
  expect(getSentVariables(backend)).toEqual([])
  await vi.advanceTimersByTimeAsync(200)
  expect(await screen.findByText('Moorfest')).toBeTruthy()
  expect(getSentVariables(backend)).toEqual([[51, 'MRL']])
})

it('looks everywhere when nothing is heard of the surroundings, as often as somebody tries', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  backend.control.answer(QUERY, { status: 503, times: 2 })
  const { user } = open(backend)
  for (const asked of [1, 2]) {
    await user.click(await screen.findByRole('button', { name: 'Reload' }))
    await waitFor(() => expect(getSentVariables(backend)).toHaveLength(asked + 1))
  }
  expect(await screen.findByText('Moorfest')).toBeTruthy()
  expect(getSentVariables(backend)).toEqual([
    [51, 'MRL'],
    [0, 'MRL'],
    [0, 'MRL'],
  ])
})

it('finds another channel when the selected one is not here', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  SelectedRealityChannelStore.write({ id: 'gone', name: 'Gone' })
  const backend = startBackend()
  backend.control.answer('fetchGloballyAvailableRealityChannels_Query', { status: 503 })
  const { user } = open(backend)
  await user.click(await screen.findByRole('button', { name: 'Reload' }))
  expect(await screen.findByText('Moorfest')).toBeTruthy()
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
