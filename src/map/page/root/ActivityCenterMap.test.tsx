import { act, screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import type { ActivityCenterMapTest_Query } from '@/__generated__/ActivityCenterMapTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { getMapObjectPath } from '@/core/navigation/routes/mapObjectPaths'
import { ActivityCenterRoutes } from '@/core/navigation/routes/routePatterns'
import { UrlActionProvider } from '@/core/navigation/url-actions/UrlActionProvider'
import { type Router, useRouter } from '@/core/navigation/useRouter'
import { playMapScript } from '../../../../testing/playMapScript'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import ActivityCenterMap from './ActivityCenterMap'

const QUERY = 'DefaultRealityChannelQR_Query'
const START = { lat: 51.4769, lng: 0.001 }

let router: Router
const Outside = () => {
  router = useRouter()
  return null
}

interface Props {
  path: string
  channelId?: string
  selectRealityChannel?: (game: string) => void
}

const App = ({ path, channelId = 'morletta', selectRealityChannel = () => {} }: Props) => (
  <MemoryRouter initialEntries={['/clubs', path]}>
    <Outside />
    <UrlActionProvider>
      <RouteMatchedPage paths={Object.values(ActivityCenterRoutes)}>
        <QueryView<ActivityCenterMapTest_Query>
          query={graphql`
            query ActivityCenterMapTest_Query($id: ID!) {
              realityChannelById(id: $id) {
                ...ActivityCenterMap_realityChannel
              }
            }
          `}
          variables={{ id: channelId }}
          keepsData
        >
          {({ realityChannelById: channel }) => (
            <ActivityCenterMap
              selectedRealityChannel={channel!}
              selectRealityChannel={selectRealityChannel}
            />
          )}
        </QueryView>
      </RouteMatchedPage>
    </UrlActionProvider>
  </MemoryRouter>
)

async function open(props: Partial<Props> = {}, backend = startBackend()) {
  const maps = playMapScript()
  const path = `/map?lat=${START.lat}&lng=${START.lng}&z=15`
  const page = renderWithBackend(<App path={path} {...props} />, backend)
  await screen.findAllByRole('button', { name: /.+/ })
  return {
    ...page,
    getMarkers: () => screen.queryAllByRole('button', { name: 'Gym' }),
    countQuestions: () => backend.control.getReceived(QUERY).length,
    getMap: () => maps.at(-1)!,
    getAddress: () => new URLSearchParams(router.location.search),
    moveTo: (place: { lat: number; lng: number }) => act(() => maps.at(-1)!.setCenter(place)),
  }
}

it('a row of moves asks once what is there, and what was there stays until the answer', async () => {
  const { getMarkers, countQuestions, moveTo } = await open()
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  expect(countQuestions()).toBe(1)
  const [marker] = getMarkers()
  for (let step = 1; step <= 10; step++) moveTo({ ...START, lng: START.lng + step / 10_000 })
  await waitFor(() => expect(countQuestions()).toBe(2))
  expect(marker!.isConnected).toBe(true)
  await new Promise((resolve) => setTimeout(resolve, 700))
  expect(countQuestions()).toBe(2)
})

it('after a failure what was there stays, and the next rest or a tap asks again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const backend = startBackend()
  backend.control.answer(QUERY, { status: 503 })
  const { user, getMarkers, moveTo } = await open({}, backend)
  const findNotice = () => screen.findByText('What is here has not loaded')
  await findNotice()
  moveTo({ ...START, lng: 0.0012 })
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull())

  backend.control.answer(QUERY, { status: 503 })
  moveTo({ ...START, lng: 0.0014 })
  await findNotice()
  expect(getMarkers().length).toBeGreaterThan(0)
  await user.click(screen.getByRole('button', { name: 'Retry' }))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull())
})

it('a map that should begin at the device says when nobody knows where that is', async () => {
  await open({ path: '/map' })
  await screen.findByText('Your device does not say where you are')
})

it('the address says what the map shows and what is selected, and leaves no steps behind', async () => {
  const { user, getMarkers, getMap, getAddress, moveTo } = await open()
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  moveTo({ lat: 51.478, lng: 0.002 })
  await waitFor(() => expect(Number(getAddress().get('lng'))).toBeCloseTo(0.002, 5))

  await user.click(getMarkers()[0]!)
  const selected = getAddress().get('mapObjId')
  expect(selected).toMatch(/^mrl-gym/)
  expect(await screen.findByRole('region', { name: 'Selected' })).toBeTruthy()

  act(() => router.navigate('/map?lat=40.71&lng=-74.01&z=14'))
  expect(getMap().getCenter().toJSON()).toEqual({ lat: expect.closeTo(40.71), lng: expect.closeTo(-74.01) })
  expect(getMap().getZoom()).toBe(14)
  expect(screen.queryByRole('region', { name: 'Selected' })).toBeNull()

  act(() => router.navigate(-1))
  expect(getAddress().get('mapObjId')).toBe(selected)
  act(() => router.navigate(-1))
  expect(router.location.pathname).toBe('/clubs')
})

it('a link selects an object of another game’s channel, and another channel forgets it', async () => {
  const selectRealityChannel = vi.fn()
  const props = { path: '/map?lat=51.4769&lng=0.001&z=15', selectRealityChannel }
  const { backend, getAddress, rerender, getMarkers } = await open(props)
  await waitFor(() => expect(getMarkers().length).toBeGreaterThan(0))
  act(() => router.navigate(getMapObjectPath('51.48', '0.002', 'park-13212-8790-0', 'GRIMH')))
  expect(selectRealityChannel).toHaveBeenCalledExactlyOnceWith('GRIMH')
  rerender(<App {...props} channelId="grimhollow" />)
  await waitFor(() => expect(backend.control.getReceived('getMapObjectById_Query')).toHaveLength(1))
  await waitFor(() => expect(getAddress().get('mapObjId')).toBe('park-13212-8790-0'))

  rerender(<App {...props} channelId="walkers" />)
  await waitFor(() => expect(getAddress().get('mapObjId')).toBeNull())
})
