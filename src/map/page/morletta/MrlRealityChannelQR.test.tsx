import { act, screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { CurrentLocationContext, type DevicePosition } from '@/location/position/CurrentLocationContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { startBackend } from '../../../../testing/startBackend'
import { tap } from '../../../../testing/tap'
import { untilSubscribed } from '../../../../testing/untilSubscribed'
import { MAP_QUERY, MapOfChannel, openMap, router, START } from '../root/MapOfChannel.testing'

const NO_LOCATION = {
  watchPosition: () => () => {},
  getKnownPosition: () => undefined,
  subscribe: () => () => {},
}

const getRoutes = () => screen.queryAllByRole('button', { name: /^(\d+ )?routes?$/i, pressed: undefined })
const getRoutesButton = () => screen.getByRole('button', { name: 'Routes', pressed: false })

it('shows routes on demand, and what is nearby in a list that the map follows', async () => {
  const backend = startBackend()
  const { user, getMarkers, countQuestions, getAddress } = await openMap({}, backend)
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  const getKinds = () => {
    const { variables } = backend.control.getReceived(MAP_QUERY).at(-1)!
    const { sources } = variables!.realityChannelMapObjectsInLatLngBoundsInput as {
      sources: { dropTypes: string[] }[]
    }
    return sources[0]!.dropTypes
  }
  expect(getKinds()).not.toContain('MRL_ROUTE')
  await user.click(getRoutesButton())
  await waitFor(() => expect(countQuestions()).toBe(2))
  expect(getKinds()).toContain('MRL_ROUTE')

  await user.click(screen.getByRole('button', { name: 'Nearby' }))
  const list = await screen.findByRole('dialog', { name: 'Nearby' })
  await within(list).findAllByText(/^The /)
  await user.click(within(list).getByRole('tab', { name: 'Posts' }))
  await waitFor(() => expect(getKinds()).toEqual(['POST']))
  const [post] = await within(list).findAllByRole('button', { name: 'Photo' })
  await user.click(post!)
  expect(getAddress().get('mapObjId')).toMatch(/^post-/)
  await waitFor(() => expect(screen.queryByRole('dialog', { name: 'Nearby' })).toBeNull())
})

it('the list of what is nearby makes room for the card of something that is tapped above it', async () => {
  const { user, getAddress, countQuestions } = await openMap()
  await tap('Nearby')
  const list = await screen.findByRole('dialog', { name: 'Nearby' })
  // The map has moved to make room for the list, so what was at its edge may be gone.
  await waitFor(() => expect(countQuestions()).toBe(3))
  await within(list).findAllByText(/^The /)
  await user.click((await screen.findAllByRole('button', { name: /, Gym(,| with)/ }))[0]!)
  await screen.findByRole('button', { name: 'Nearby', expanded: false })
  expect(getAddress().get('mapObjId')).toMatch(/^mrl-gym/)
})

/** Rounded to about a metre. */
const readCenter = ({ lat, lng }: { lat: number; lng: number }) => [lat.toFixed(5), lng.toFixed(5)]

it('the list of what is nearby leaves the map where it was, or where somebody has moved it', async () => {
  const { user, getMarkers, getMap, moveTo } = await openMap()
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  const getCenter = () => readCenter(getMap().getCenter().toJSON())
  const openAndClose = async (act = () => {}) => {
    await tap('Nearby')
    const list = await screen.findByRole('dialog', { name: 'Nearby' })
    expect(getCenter()).not.toEqual(readCenter(START))
    act()
    await user.click(within(list).getByRole('button', { name: 'Close' }))
    return getCenter()
  }
  for (let time = 0; time < 3; time++) expect(await openAndClose()).toEqual(readCenter(START))
  const elsewhere = { lat: 51.478, lng: 0.002 }
  expect(await openAndClose(() => moveTo(elsewhere))).toEqual(readCenter(elsewhere))
})

it('the map goes on following somebody who has looked at that list', async () => {
  const maps = simulateMapScript()
  const listeners = new Set<() => void>()
  const findAt = (latitude: number): DevicePosition => ({
    timestamp: 1,
    coords: { latitude, longitude: 0.1 },
  })
  let position = findAt(51)
  const location = {
    ...NO_LOCATION,
    getCurrentPosition: async () => position,
    getKnownPosition: () => position,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
  const { user } = renderWithBackend(
    <CurrentLocationContext value={location}>
      <MapOfChannel path="/map" />
    </CurrentLocationContext>,
  )
  const getLatitude = () => maps.at(-1)?.getCenter().lat()
  await waitFor(() => expect(getLatitude()).toBeCloseTo(51, 5))
  await tap('Nearby')
  const list = await screen.findByRole('dialog', { name: 'Nearby' })
  await user.click(within(list).getByRole('button', { name: 'Close' }))
  position = findAt(51.001)
  act(() => {
    for (const tell of listeners) tell()
  })
  await waitFor(() => expect(getLatitude()).toBeCloseTo(51.001, 5))
})

it.each([true, false])(
  'a link to that list moves the map to the device only while it is open (%s)',
  async (isOpen) => {
    const device = { latitude: 51.481, longitude: 0.004 }
    let find = () => {}
    const location = {
      ...NO_LOCATION,
      getCurrentPosition: () =>
        new Promise<DevicePosition>((resolve) => {
          find = () => resolve({ timestamp: 1, coords: device })
        }),
    }
    const maps = simulateMapScript()
    const address = `/map?lat=${START.lat}&lng=${START.lng}&z=15&action=${UrlAction.SHOW_ACTIVITY_FEED}`
    const { user } = renderWithBackend(
      <CurrentLocationContext value={location}>
        <MapOfChannel path={address} />
      </CurrentLocationContext>,
    )
    const list = await screen.findByRole('dialog', { name: 'Nearby' })
    const close = async () => user.click(within(list).getByRole('button', { name: 'Close' }))
    if (!isOpen) await close()
    await act(async () => find())
    if (isOpen) await close()
    const { latitude: lat, longitude: lng } = device
    expect(readCenter(maps.at(-1)!.getCenter().toJSON())).toEqual(readCenter(isOpen ? { lat, lng } : START))
    await waitFor(() => expect(screen.queryByRole('dialog', { name: 'Nearby' })).toBeNull())
  },
)

type Map = Awaited<ReturnType<typeof openMap>>

it.each<[string, (map: Map) => unknown]>([
  [
    'somebody who hides them',
    ({ user }) => user.click(screen.getByRole('button', { name: 'Routes', pressed: true })),
  ],
  [
    'somebody who comes back from another channel',
    async ({ rerender, getMarkers }) => {
      rerender(<MapOfChannel path="/map" channelId="walkers" />)
      await waitFor(() => expect(screen.queryByRole('button', { name: 'Nearby' })).toBeNull())
      expect(getMarkers()).toEqual([])
      rerender(<MapOfChannel path="/map" />)
    },
  ],
])('after a link that shows the routes, %s sees everything', async (_, leave) => {
  const map = await openMap()
  const { getMarkers } = map
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  act(() =>
    router.navigate(`${router.location.pathname}${router.location.search}&action=${UrlAction.SHOW_ROUTES}`),
  )
  await waitFor(() => expect(getMarkers()).toEqual([]))
  await waitFor(() => expect(getRoutes().length).toBeGreaterThan(0))
  await leave(map)
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
})

it('a list that could not be loaded says so, and is asked for again when the map comes to rest', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  const { user, getMarkers, countQuestions, moveTo } = await openMap({}, backend)
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  // One for the list, and one when the map has moved to make room for it.
  backend.control.answer(MAP_QUERY, { status: 503, times: 2 })
  await user.click(screen.getByRole('button', { name: 'Nearby' }))
  const list = within(await screen.findByRole('dialog', { name: 'Nearby' }))
  await waitFor(() => expect(countQuestions()).toBe(3))
  await list.findByText("We couldn't load what's around here")
  moveTo({ lat: START.lat + 0.001, lng: START.lng })
  await list.findAllByText(/^The /)
})

it('asks again after a lost connection, as it may have missed the news of a flare', async () => {
  vi.spyOn(console, 'info').mockReturnValue()
  simulateMapScript()
  const { backend } = renderWithBackend(
    <ConnectedToGateway>
      <MapOfChannel path={`/map?lat=${START.lat}&lng=${START.lng}&z=15`} />
    </ConnectedToGateway>,
  )
  const countQuestions = () => backend.control.getReceived(MAP_QUERY).length
  await untilSubscribed(backend)
  expect(countQuestions()).toBe(1)
  backend.control.disturbConnections({ close: true })
  await waitFor(() => expect(countQuestions()).toBe(2))
})
