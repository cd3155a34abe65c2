import { act, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ClientSettingsContext } from '@/core/flags/ClientSettingsContext'
import { getMapObjectPath } from '@/core/navigation/routes/mapObjectPaths'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { startBackend } from '../../../../testing/startBackend'
import { MAP_QUERY, MapOfChannel, openMap, router, START } from './MapOfChannel.testing'

it('several moves send one request, and the previous objects stay until the response', async () => {
  const { getMarkers, countQuestions, moveTo } = await openMap()
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  expect(countQuestions()).toBe(1)
  const [marker] = getMarkers()
  for (let step = 1; step <= 10; step++) moveTo({ ...START, lng: START.lng + step / 10_000 })
  await waitFor(() => expect(countQuestions()).toBe(2))
  expect(marker!.isConnected).toBe(true)
  await new Promise((resolve) => setTimeout(resolve, 700))
  expect(countQuestions()).toBe(2)
})

it('a map that follows somebody on a train shows what is there, even on a slow network', async () => {
  const backend = startBackend()
  const release = backend.control.hold(MAP_QUERY)
  const { getMarkers, countQuestions, moveTo } = await openMap({}, backend)
  moveTo({ ...START, lng: 0.002 })
  await new Promise((resolve) => setTimeout(resolve, 700))
  expect(countQuestions()).toBe(1)
  release()
  await waitFor(() => expect(countQuestions()).toBe(2))
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
})

it('when the map is zoomed out, the markers stay until there are dots in their place', async () => {
  const maps = simulateMapScript()
  const settings = { mapMinZoomLvlNonClusterableMapObjects: 13 } as Record<string, number>
  const getMapPageSetting = (key: string) => settings[key] as never
  renderWithBackend(
    <ClientSettingsContext value={{ getSetting: () => undefined, getMapPageSetting }}>
      <MapOfChannel path={`/map?lat=${START.lat}&lng=${START.lng}&z=15`} />
    </ClientSettingsContext>,
  )
  const [marker] = await screen.findAllByRole('button', { name: /, Gym$/ })
  maps[0]!.setZoom(12)
  await waitFor(() => expect(router.location.search).toContain('z=12'))
  // Without WebGL, the dots never appear here.
  expect(marker!.isConnected).toBe(true)
})

it('after a failure the previous objects stay, and the next move or a tap retries', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  backend.control.answer(MAP_QUERY, { status: 503 })
  const { user, getMarkers, countQuestions, moveTo } = await openMap({}, backend)
  const findNotice = () => screen.findByText("We couldn't load what's around here")
  await findNotice()
  moveTo({ ...START, lng: 0.0012 })
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  // One retry for the previous area, and one request for the new one.
  await waitFor(() => expect(countQuestions()).toBe(3))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull())

  backend.control.answer(MAP_QUERY, { status: 503 })
  moveTo({ ...START, lng: 0.0014 })
  await findNotice()
  expect(getMarkers().length).toBeGreaterThan(0)
  await user.click(screen.getByRole('button', { name: 'Retry' }))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull())
})

it.each([
  ['whom the person has blocked', { isUserBlocked: () => true }],
  ['who have blocked the person', { hasUserBlockedMe: () => true }],
])('shows no posts of people %s', async (_, blocks) => {
  simulateMapScript()
  const draw = (isBlocked: boolean) => (
    <BlockedUserContext
      value={{ isUserBlocked: () => false, hasUserBlockedMe: () => false, ...(isBlocked && blocks) }}
    >
      <MapOfChannel path={`/map?lat=${START.lat}&lng=${START.lng}&z=15`} channelId="walkers" />
    </BlockedUserContext>
  )
  const { rerender } = renderWithBackend(draw(true))
  await screen.findAllByRole('button', { name: /, Group$/ })
  expect(screen.queryByRole('button', { name: /, Photo$/ })).toBeNull()
  rerender(draw(false))
  await screen.findAllByRole('button', { name: /, Photo$/ })
})

it('a map that should open at the device says so when its position is unknown', async () => {
  const { getMap } = await openMap({ path: '/map?z=10' })
  expect(getMap().getZoom()).toBe(10)
  await screen.findByText("We can't find your location")
})

it('the address says what the map shows and what is selected, and adds no steps to the history', async () => {
  const { user, getMarkers, getMap, getAddress, moveTo } = await openMap()
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  moveTo({ lat: 51.478, lng: 0.002 })
  await waitFor(() => expect(Number(getAddress().get('lng'))).toBeCloseTo(0.002, 5))

  await user.click(getMarkers()[0]!)
  const selected = getAddress().get('mapObjId')
  expect(selected).toMatch(/^mrl-gym/)
  expect(await screen.findByRole('region', { name: 'Selected' })).toBeTruthy()

  await act(async () => router.navigate('/map?lat=40.71&lng=-74.01&z=14'))
  expect(getMap().getCenter().toJSON()).toEqual({ lat: expect.closeTo(40.71), lng: expect.closeTo(-74.01) })
  expect(getMap().getZoom()).toBe(14)
  expect(screen.queryByRole('region', { name: 'Selected' })).toBeNull()

  await act(async () => router.navigate(-1))
  expect(getAddress().get('mapObjId')).toBe(selected)
  await act(async () => router.navigate(-1))
  expect(router.location.pathname).toBe('/clubs')
})

it.each([
  ['is found', {}],
  ['can’t be asked for', { status: 503 }],
])(
  'a link selects an object of another game’s channel that %s, and a switch to another channel deselects it',
  async (_, answer) => {
    vi.spyOn(console, 'error').mockReturnValue()
    const selectRealityChannel = vi.fn()
    const props = { path: '/map?lat=51.4769&lng=0.001&z=15', selectRealityChannel }
    const { backend, getAddress, rerender, getMarkers } = await openMap(props)
    await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
    const release = backend.control.hold('getMapObjectById_Query', answer)
    await act(async () => router.navigate(getMapObjectPath('51.48', '0.002', 'park-12799-8516-0', 'GRIMH')))
    expect(selectRealityChannel).toHaveBeenCalledExactlyOnceWith('GRIMH')
    await act(async () => rerender(<MapOfChannel {...props} channelId="grimhollow" />))
    await waitFor(() => expect(getAddress().get('mapObjId')).toBeNull())
    release()
    await waitFor(() => expect(getAddress().get('mapObjId')).toBe('park-12799-8516-0'))

    await act(async () => rerender(<MapOfChannel {...props} channelId="walkers" />))
    await waitFor(() => expect(getAddress().get('mapObjId')).toBeNull())
  },
)

it('a late response for one link changes nothing once another one was opened', async () => {
  const { backend, getAddress } = await openMap()
  const release = backend.control.hold('getMapObjectById_Query')
  for (const id of ['park-13212-8790-0', 'park-13212-8791-0']) {
    await act(async () => router.navigate(getMapObjectPath('51.48', '0.002', id, 'MRL')))
  }
  release()
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)))
  expect(getAddress().get('mapObjId')).toBe('park-13212-8791-0')
})
