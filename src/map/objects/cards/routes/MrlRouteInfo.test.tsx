import { screen, waitFor, within } from '@testing-library/react'
import { graphql } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import type { MrlRouteInfoTest_Query } from '@/__generated__/MrlRouteInfoTest_Query.graphql'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { QueryView } from '@/core/graphql/QueryView'
import { ExperimentStore } from '@/core/storage/ExperimentStore'
import { CurrentLocationContext, useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { ReportDialogProvider } from '@/support/report/ReportDialogProvider'
import { renderWithBackend } from '../../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../../testing/simulateMapScript'
import { startBackend } from '../../../../../testing/startBackend'
import { MapContainer } from '../../../engine/MapContainer'
import { SelectedMarker } from '../../../page/channel/SelectedMarker'
import { MrlRouteInfo } from './MrlRouteInfo'
import { MrlRouteInfoCard } from './MrlRouteInfoCard'
import '@/support/report/ReportDialogPane'
import './MrlRouteDialog'

const ID = 'mrl-route-12800-8515-1'
const START = { latitude: 51.48, longitude: 0.001 }
const END = { latitude: 51.49, longitude: 0.002 }
const stop = (fortId: string, location: object | null) => ({ fortId, imageUrl: null, location })

const ROUTE = {
  name: 'Harbour trail',
  description: 'Mind the geese.',
  distanceMeters: 1234,
  durationSeconds: 905,
  reversible: false,
  tagList: ['Art', 'Hilly'],
  startPoi: stop('first', START),
  endPoi: stop('last', END),
  locationList: [{ latitude: 51.485, longitude: 0.003 }],
}

beforeEach(() => void simulateMapScript())

interface Options {
  /** What differs from the usual route. */
  route?: Partial<typeof ROUTE>
  flags?: FeatureFlag[]
  device?: typeof START
  /** The map has not loaded the route itself. */
  isOnlySelected?: boolean
  /** With it, only the card is rendered, as in a list. */
  onCardClick?: () => void
}

function Page({ flags = [], device, isOnlySelected, onCardClick }: Options) {
  const location = useCurrentLocation()
  const position = device && { coords: device, timestamp: 0 }
  return (
    <MemoryRouter>
      <FeatureFlagContext value={{ hasFeatureFlag: (flag) => flags.includes(flag) }}>
        <CurrentLocationContext value={{ ...location, getKnownPosition: () => position as never }}>
          <AnalyticsProvider contextArgs={{}}>
            <ReportDialogProvider>
              <MapContainer options={{ center: { lat: 51.48, lng: 0 }, zoom: 14 }}>
                <QueryView<MrlRouteInfoTest_Query>
                  query={graphql`
                  query MrlRouteInfoTest_Query($ids: [ID!]!) {
                    mapObjectsById(ids: $ids) {
                      ...MrlRouteInfo_mapObject
                      ...MrlRouteInfoCard_mapObject
                    }
                  }
                `}
                  variables={{ ids: [ID] }}
                >
                  {({ mapObjectsById: [mapObject] }) =>
                    onCardClick ? (
                      <MrlRouteInfoCard mapObject={mapObject!} onCardClick={onCardClick} />
                    ) : (
                      <MrlRouteInfo mapObject={mapObject!} />
                    )
                  }
                </QueryView>
                {isOnlySelected && <SelectedMarker mapObjectId={ID} />}
              </MapContainer>
            </ReportDialogProvider>
          </AnalyticsProvider>
        </CurrentLocationContext>
      </FeatureFlagContext>
    </MemoryRouter>
  )
}

async function open(options: Options = {}) {
  const backend = startBackend()
  backend.control.changeMapObject(ID, { mrlRoute: { ...ROUTE, ...options.route } })
  const page = renderWithBackend(<Page {...options} />, backend)
  await screen.findByText('Harbour trail')
  return page
}

/** How many points each line on the map has. */
const countPoints = () =>
  Array.from(document.querySelectorAll('polyline'), (line) => line.getAttribute('points')!.split(' ').length)
const findEnd = () => screen.queryByRole('img', { name: 'End of the route' })

it.each([
  ['goes from stop to stop', {}, [3, 3], true],
  [
    'leaves out unknown points',
    { locationList: [{}, END, { latitude: 0, longitude: 0 }, { latitude: 51 }] },
    [3, 3],
    true,
  ],
  ['leaves out an unknown stop', { endPoi: stop('last', null) }, [2, 2], false],
  ['needs two points', { startPoi: stop('first', null), locationList: [] }, [], true],
  ['of a loop has no end', { endPoi: stop('first', START) }, [3, 3], false],
])('the line on the map %s', async (_, route, points, hasEnd) => {
  await open({ route: route as Partial<typeof ROUTE> })
  await waitFor(() => expect(countPoints()).toEqual(points))
  expect(Boolean(findEnd())).toBe(hasEnd)
})

it('the route’s line stays if WebGL draws its end, and disappears with the card', async () => {
  ExperimentStore.set('webglMap', true)
  const { unmount } = await open()
  await waitFor(() => expect(countPoints()).toHaveLength(2))
  expect(findEnd()).toBeNull()
  unmount()
  expect(countPoints()).toEqual([])
})

it('WebGL doesn’t draw a route that a link leads to, so a marker shows its end', async () => {
  ExperimentStore.set('webglMap', true)
  await open({ isOnlySelected: true })
  await waitFor(() => expect(findEnd()).toBeTruthy())
})

it.each([
  ['from afar', { device: { ...START, latitude: 51.5 } }, '2.23 km away'],
  [
    'from afar, both ways',
    { device: { ...START, latitude: 51.5 }, route: { reversible: true } },
    '2.23 km away • Reversible',
  ],
  ['from its start', { device: START }, undefined],
  ['from an unknown place', { route: { reversible: true } }, 'Reversible'],
])('the card says how long the route is, and more %s', async (_, options, more) => {
  await open(options)
  const length = screen.getByText('1,234 m • 15 mins total')
  expect(length.nextElementSibling?.textContent).toBe(more)
})

it('there are no directions to a start that is not known', async () => {
  const { unmount } = await open()
  expect(screen.getByRole('button', { name: 'Directions' })).toBeTruthy()
  unmount()
  await open({ route: { startPoi: stop('first', { latitude: 0, longitude: 0 }) } })
  expect(screen.queryByRole('button', { name: 'Directions' })).toBeNull()
})

it('a tap on the card is passed on to its list, but not one on its buttons or in its dialogs', async () => {
  const onCardClick = vi.fn()
  const { user } = await open({ onCardClick })
  await user.click(screen.getByRole('button', { name: 'Harbour trail' }))
  expect(onCardClick).toHaveBeenCalledTimes(1)

  await user.click(screen.getByRole('button', { name: 'Route info' }))
  const dialog = await screen.findByRole('dialog', { name: 'Harbour trail' })
  expect(dialog.textContent).toContain('Mind the geese.')
  expect(dialog.textContent).toContain('Art, Hilly')
  await user.click(within(dialog).getByRole('button', { name: 'Close' }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(onCardClick).toHaveBeenCalledTimes(1)
})

it('a route without tags has no heading for them', async () => {
  const { user } = await open({ route: { tagList: [] } })
  await user.click(screen.getByRole('button', { name: 'Route info' }))
  await screen.findByText('Mind the geese.')
  expect(screen.queryByText('Tags')).toBeNull()
})

it('a report carries all codes of its reason and the person’s own words', async () => {
  const { user, backend } = await open({ flags: [FeatureFlag.ENABLE_ROUTE_REPORTING] })
  await user.click(screen.getByRole('button', { name: 'More options' }))
  await user.click(await screen.findByText('Report route'))
  await user.click(await screen.findByText('Something else'))
  await user.type(await screen.findByRole('textbox'), 'Geese')
  await user.click(screen.getByRole('button', { name: 'Submit report' }))
  expect(await screen.findByRole('dialog', { name: 'Thank you for your report' })).toBeTruthy()
  expect(backend.control.getReceived('ReportRouteMutation')[0]!.variables).toEqual({
    input: { routeId: `${ID}-way`, reasons: [302, 200, 317, 314, 313, 312], customReportReason: 'Geese' },
  })
})

it('people who can’t report routes here learn how to do it in the game', async () => {
  const { user, backend } = await open()
  await user.click(screen.getByRole('button', { name: 'More options' }))
  await user.click(await screen.findByText('Report route'))
  expect(await screen.findByRole('dialog', { name: 'Report a route' })).toBeTruthy()
  expect(backend.control.getReceived('ReportRouteMutation')).toEqual([])
})
