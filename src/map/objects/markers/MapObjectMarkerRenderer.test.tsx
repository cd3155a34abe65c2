import { act, fireEvent, screen } from '@testing-library/react'
import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type {
  MapObjectMarkerRendererTest_Query,
  MapObjectMarkerRendererTest_Query$data,
} from '@/__generated__/MapObjectMarkerRendererTest_Query.graphql'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { QueryView } from '@/core/graphql/QueryView'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { IsLoggedInContext } from '@/core/session/IsLoggedInContext'
import { TimeMs } from '@/core/time/TimeMs'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { createMeetup, type Meetup } from '../../../../backend/meetups/Meetup'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { MapInstanceContext, useMapInstance } from '../../engine/MapInstanceContext'
import type { MapAdapter } from '../../engine/providers/MapAdapter'
import { NO_MAP_FILTER_CHOICES } from '../../filters/MapFilterChoices'
import { type MapFilter, MapFilterContext } from '../../filters/MapFilterContext'
import { GymTimers } from './gyms/GymTimers'
import { MapObjectMarkerRenderer } from './MapObjectMarkerRenderer'
import styles from './MarkerButton.module.css'
import { MrlGroupedRouteMarkerWrapper } from './routes/MrlGroupedRouteMarkerWrapper'

const NOW = Date.parse('2030-01-01T12:00:00Z')
const at = (minutes: number) => new Date(NOW + minutes * TimeMs.MINUTE).toISOString()
const location = { latitude: 51.4, longitude: 0.1 }

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true, now: NOW }))
afterEach(() => {
  vi.useRealTimers()
  document.body.replaceChildren()
})

const MAP = {
  addMarker(_place: object, element: HTMLElement) {
    document.body.append(element)
    return element
  },
} as unknown as MapAdapter

type Data = MapObjectMarkerRendererTest_Query$data

const drawEach = ({ mapObjectsById, me }: Data, selectedId?: string, onSelect?: (id: string) => void) =>
  mapObjectsById.map((mapObject) => (
    <MapObjectMarkerRenderer
      key={mapObject.id}
      mapObject={mapObject}
      me={me!}
      selected={mapObject.id === selectedId}
      onSelect={onSelect}
    />
  ))

interface PageProps {
  ids: string[]
  draw?: (data: Data) => ReactNode
}

function Page({ ids, draw = drawEach }: PageProps) {
  const instance = useMapInstance()
  return (
    <IsLoggedInContext value>
      <AnalyticsProvider contextArgs={{}}>
        <MapInstanceContext value={{ ...instance, map: MAP }}>
          <QueryView<MapObjectMarkerRendererTest_Query>
            query={graphql`
              query MapObjectMarkerRendererTest_Query($ids: [ID!]!) {
                me {
                  ...MapObjectMarkerRenderer_me
                  ...GymFlareTimer_me
                }
                mapObjectsById(ids: $ids) {
                  id
                  mapObjectType
                  ...MapObjectMarkerRenderer_mapObject
                  ...MrlGroupedRouteMarkerWrapper_mapObjects
                  ...GymTimers_mapObjects
                }
              }
            `}
            variables={{ ids }}
          >
            {(data) => draw(data)}
          </QueryView>
        </MapInstanceContext>
      </AnalyticsProvider>
    </IsLoggedInContext>
  )
}

/** Opens a page with some map objects, given by their ids. */
function open(
  mapObjects: Record<string, object>,
  draw?: PageProps['draw'],
  wrap = (page: ReactNode) => page,
) {
  const backend = startBackend()
  for (const [id, kind] of Object.entries<{ event?: Meetup }>(mapObjects)) {
    if (kind.event) backend.data.meetups.known.set(kind.event.id, kind.event)
    backend.data.mapObjects.known.set(id, { id, mapObjectType: 'NEW', isHidden: false, ...kind } as never)
  }
  return renderWithBackend(wrap(<Page ids={Object.keys(mapObjects)} draw={draw} />), backend)
}

const findNames = async () =>
  (await screen.findAllByRole('button')).map((button) => button.getAttribute('aria-label'))

const gym = (state: object) => ({
  mrlGym: { name: 'Old Pump', location, isEventGym: false, beacons: [], chat: null, raid: null, ...state },
})
const raid = (startTime: number, hatchTime: number, endTime: number) => ({
  rating: 5,
  bossName: 'Fennoc',
  startTime: at(startTime),
  hatchTime: at(hatchTime),
  endTime: at(endTime),
  eggImageUrl: '/egg.svg',
  bossImageUrl: '/boss.svg',
})
const route = (id: string, fortId: string, endFortId = `${fortId}-end`) => ({
  mrlRoute: {
    id,
    name: 'River Loop',
    startPoi: { fortId, location, imageUrl: 'https://stops.example/start=s600-c' },
    endPoi: { fortId: endFortId, location, imageUrl: null },
  },
})
const powerspot = (state: object) => ({
  mrlPowerspot: {
    name: 'Old Mill',
    location,
    activeTime: at(-3000),
    inactiveTime: at(3000),
    battleOpenHour: 0,
    battleClosedHour: 0,
    upcomingEventCount: 0,
    ...state,
  },
})

/** A meetup that starts and ends this many minutes from now. */
const meetup = (startsIn: number, endsIn: number) => ({
  event: createMeetup({
    id: 'e',
    name: 'Raid hour',
    place: { lat: 51.4, lng: 0.1 },
    startsAt: NOW + startsIn * TimeMs.MINUTE,
    endsAt: NOW + endsIn * TimeMs.MINUTE,
  }),
})

it('marks each kind of object, and leaves out what it does not know or cannot place', async () => {
  open({
    post: { post: { id: 'p', photoIds: [], location, authorId: 'bruno', createdAt: at(0) } },
    gym: gym({}),
    powerspot: powerspot({}),
    battle: powerspot({
      maxBattle: { rating: 'PLINTH_BATTLE_LEVEL_1', openTime: at(0), bossName: 'Thornox' },
    }),
    playground: { mrlNimbraSocial: { name: 'Elm Swings', location, morletCount: 5 } },
    unknown: { mapObjectType: 'VOLCANO' },
    route: route('r', 'stop'),
    nowhere: { park: { id: 'n', poiName: 'Elm Green', location: { latitude: 0, longitude: 7 } } },
    lost: { generic: { id: 'l', name: 'Lost', location: null } },
    club: { club: { id: 'c', name: 'Raiders', place: { lat: 51.4, lng: 0.1 }, badgeGrants: [] } },
    meetup: meetup(5, 9),
    scene: { webAR: { id: 's', name: 'Dragon', location } },
    stand: { generic: { id: 'g', name: 'Fair Booth', location } },
    park: { park: { id: 'k', poiName: 'Elm Green', location } },
  })
  expect(await findNames()).toEqual([
    'Bruno Okafor, Photo',
    'Old Pump, Gym',
    'Old Mill, Power spot',
    'Old Mill, Power spot with an open battle',
    'Elm Swings, Playground',
    'River Loop, Route',
    'Raiders, Group',
    'Raid hour, Meetup',
    'Dragon, AR scene',
    'Fair Booth, Point of interest',
    'Elm Green, Park',
  ])
})

it('makes every kind of place pale while routes matter more', async () => {
  const places = {
    playground: { mrlNimbraSocial: { name: 'Elm Swings', location, morletCount: 5 } },
    club: { club: { id: 'c', name: 'Raiders', place: { lat: 51.4, lng: 0.1 }, badgeGrants: [] } },
    scene: { webAR: { id: 's', name: 'Dragon', location } },
    stand: { generic: { id: 'g', name: 'Fair Booth', location } },
    park: { park: { id: 'k', poiName: 'Elm Green', location } },
  }
  open(places, ({ mapObjectsById, me }) =>
    mapObjectsById.map((mapObject) => (
      <MapObjectMarkerRenderer
        key={mapObject.id}
        mapObject={mapObject}
        me={me!}
        selected={false}
        isMinimized
      />
    )),
  )
  const markers = await screen.findAllByRole('button')
  const pale = markers.filter((marker) => marker.querySelector(`.${styles.minimized}`))
  expect(pale).toHaveLength(Object.keys(places).length)
})

it('reports once that somebody has opened an object', async () => {
  const onSelect = vi.fn()
  const { backend, user } = open(
    {
      photo: {
        mapObjectType: 'POST',
        post: { id: 'p', photoIds: [], location, authorId: 'bruno', createdAt: at(0) },
      },
      park: { mapObjectType: 'PARK', park: { id: 'k', poiName: 'Elm Green', location } },
    },
    (data) => drawEach(data, 'park', onSelect),
  )
  await user.click(await screen.findByRole('button', { name: 'Bruno Okafor, Photo' }))
  await user.click(screen.getByRole('button', { name: 'Elm Green, Park', current: true }))
  expect(onSelect.mock.calls).toEqual([['photo'], ['park']])
  await vi.waitFor(() => expect(backend.data.analytics).toHaveLength(2))
  expect(backend.data.analytics).toMatchObject([
    { actionType: 'MapObjectClick', payload: { dropId: 'photo', dropType: 'POST' } },
    { actionType: 'OpenPost', payload: { postId: 'p', entryPoint: 'map' } },
  ])
})

const ASK = 'getMapObjectById_Query'

it('follows a gym’s raid from its announcement to its end, even while the backend fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend } = open({ gym: gym({ raid: raid(1, 2, 3) }) })
  backend.control.answer(ASK, { status: 500 })
  expect(await findNames()).toEqual(['Old Pump, Gym'])

  for (const [name, requests] of [
    ['Old Pump, Gym with a raid egg', 1],
    ['Old Pump, Gym with a raid boss', 2],
    ['Old Pump, Gym', 2],
  ] as const) {
    await act(() => vi.advanceTimersByTimeAsync(TimeMs.MINUTE + 4 * TimeMs.SECOND))
    expect(await findNames()).toEqual([name])
    expect(backend.control.getReceived(ASK)).toHaveLength(requests)
  }
})

it('shows the pictures that failed without a network once it is back', async () => {
  const battle = {
    rating: 'PLINTH_BATTLE_LEVEL_1',
    openTime: at(0),
    bossName: 'Thornox',
    bossImageUrl: '/thornox.svg',
  }
  open({ gym: gym({ raid: raid(-9, -8, 9) }), battle: powerspot({ maxBattle: battle }) })
  await findNames()
  const findPictures = () => document.querySelectorAll('img')
  expect(findPictures()).toHaveLength(2)
  for (const picture of findPictures()) fireEvent.error(picture)
  expect(findPictures()).toHaveLength(0)
  act(announceNetworkRecovery)
  expect(findPictures()).toHaveLength(2)
})

it('asks once about a gym whose raid has ended, however often it is drawn', async () => {
  const { backend, rerender } = open({ gym: gym({ raid: raid(-9, -8, -1) }) })
  expect(await findNames()).toEqual(['Old Pump, Gym'])
  for (const selectedId of ['gym', undefined, 'gym', undefined]) {
    rerender(<Page ids={['gym']} draw={() => null} />)
    rerender(<Page ids={['gym']} draw={(data) => drawEach(data, selectedId)} />)
    await act(() => vi.advanceTimersByTimeAsync(4 * TimeMs.SECOND))
  }
  expect(backend.control.getReceived(ASK)).toHaveLength(1)
})

it('keeps gyms without markers up to date, with one request for all whose phases end together', async () => {
  const gyms = {
    egg: gym({ raid: raid(-9, 1, 9) }),
    same: gym({ raid: raid(-9, 1, 9) }),
    later: gym({ raid: raid(-9, 3, 9) }),
    over: gym({ raid: raid(-9, -8, -1) }),
  }
  const { backend } = open(gyms, ({ mapObjectsById, me }) => (
    <>
      <GymTimers mapObjects={mapObjectsById} me={me!} />
      {drawEach({ mapObjectsById: mapObjectsById.slice(0, 1), me })}
    </>
  ))
  await findNames()
  const readAsked = () =>
    backend.control.getReceived(ASK).map(({ variables }) => String(variables?.mapObjectIds ?? variables?.ids))
  for (const asked of [
    ['over', 'egg,same'],
    ['over', 'egg,same'],
    ['over', 'egg,same', 'later'],
  ]) {
    await act(() => vi.advanceTimersByTimeAsync(TimeMs.MINUTE + 4 * TimeMs.SECOND))
    expect(readAsked()).toEqual(asked)
  }
})

const flares = (...people: string[]) =>
  people.map((id, minute) => ({ id: `of-${id}`, dropId: 'gym', expiresAt: at(minute + 1), user: { id } }))

it('counts the flares of those who are not blocked, until they go out', async () => {
  const blocked = {
    isUserBlocked: (id: string) => id === 'farid',
    hasUserBlockedMe: (id: string) => id === 'ivo',
  }
  const beacons = flares('ada', 'bruno', 'farid', 'greta', 'ivo')
  const { backend } = open({ gym: gym({ beacons }) }, drawEach, (page) => (
    <BlockedUserContext value={blocked}>{page}</BlockedUserContext>
  ))
  backend.data.flares.set('ada', beacons[0] as never)
  expect(await findNames()).toEqual(['Old Pump, Gym, 3 flares'])
  await act(() => vi.advanceTimersByTimeAsync(2 * TimeMs.MINUTE))
  expect(await findNames()).toEqual(['Old Pump, Gym, 2 flares'])
  await act(() => vi.advanceTimersByTimeAsync(9 * TimeMs.MINUTE))
  // The person's own flare stays: `BeaconCountdownTimer` removes it.
  expect(await findNames()).toEqual(['Old Pump, Gym, 1 flare'])
})

it('lets a meetup flare from its first moment to its last', async () => {
  open({ meetup: meetup(1, 2) })
  expect(await findNames()).toEqual(['Raid hour, Meetup'])
  await act(() => vi.advanceTimersByTimeAsync(TimeMs.MINUTE))
  expect(await findNames()).toEqual(['Raid hour, Meetup, happening now'])
  await act(() => vi.advanceTimersByTimeAsync(TimeMs.MINUTE))
  expect(await findNames()).toEqual(['Raid hour, Meetup'])
})

it('draws one marker for routes from the same stop, which shows the selected one', async () => {
  const onSelect = vi.fn()
  const draw = (selectedMapObjectId: string) => (data: Data) => (
    <MrlGroupedRouteMarkerWrapper
      mapObjects={data.mapObjectsById}
      selectedMapObjectId={selectedMapObjectId}
      onSelect={onSelect}
    />
  )
  const filters = {
    selectedMapFilters: [{ mapFilterType: 'ROUTES' } as MapFilter],
    setSelectedMapFilterTypes() {},
    mapFilterChoices: NO_MAP_FILTER_CHOICES,
    setMapFilterChoices: () => {},
  }
  const routes = { a: route('a-way', 'stop'), b: route('b-way', 'stop', 'stop') }
  const { user, rerender } = open(routes, draw('elsewhere'))
  await user.click(await screen.findByRole('button', { name: '2 routes', current: false }))
  expect(document.querySelector('img')).toBeNull()

  rerender(
    <MapFilterContext value={filters}>
      <Page ids={['a', 'b']} draw={draw('b')} />
    </MapFilterContext>,
  )
  const marker = await screen.findByRole('button', { name: '2 routes', current: true })
  await user.click(marker)
  expect(onSelect.mock.calls).toEqual([['a'], ['b']])
  expect(marker.textContent).toBe('2')
  expect(marker.querySelector('img')!.src).toBe('https://stops.example/start=s40')
})
