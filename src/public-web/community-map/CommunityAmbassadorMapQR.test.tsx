import { act, screen, waitFor, within } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { getDistanceMeters } from '@/core/geo/distance'
import type { LatLng } from '@/core/geo/LatLng'
import { MAP_DEFAULT_CENTER } from '@/core/geo/mapDefaults'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import type { VendorMap } from '../../../backend/map/vendor/VendorMap'
import { putCommunityMeetup } from '../../../testing/putCommunityMeetup'
import { putPark } from '../../../testing/putPark'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import { startBackend } from '../../../testing/startBackend'
import { PublicProviders } from '../PublicProviders'
import CommunityAmbassadorMapQR from './CommunityAmbassadorMapQR'

const SETTINGS = 'CommunityAmbassadorMapQR_Query'
const OBJECTS = 'CommunityAmbassadorMap_page_Query'
const TRACKED = 'TrackPublicClientActionMutation'

/** Beside the device's own marker. */
const HERE = { ...MAP_DEFAULT_CENTER, lng: 0.002 }

const toLocation = ({ lat, lng }: LatLng) => ({ latitude: lat, longitude: lng })

let backend: ReturnType<typeof startBackend>
let maps: VendorMap[]
beforeEach(() => {
  maps = simulateMapScript()
  backend = startBackend()
  // Leaves only the objects that a test puts on the map.
  backend.control.crowdMap(0)
})

const open = () =>
  renderWithBackend(
    <MemoryRouter>
      <PublicProviders>
        <CommunityAmbassadorMapQR />
      </PublicProviders>
    </MemoryRouter>,
    backend,
  ).user

const getAsked = () => backend.control.getReceived(OBJECTS).map(({ variables }) => variables.input)
const getMarkers = () =>
  screen
    .queryAllByRole('button', { name: /^(Meetup|Park): / })
    .map((marker) => marker.getAttribute('aria-label'))
const findCard = () => screen.findByRole('region', { name: 'Selected' })
const getShown = () => {
  const { south, west, north, east } = maps[0]!.getBounds()!.toJSON()
  const bounds = { sw: { lat: south, lng: west }, ne: { lat: north, lng: east } }
  return { bounds, zoomLevel: maps[0]!.getZoom() }
}
/** Waits until the map is idle and has an answer for exactly what it shows. */
const settle = () =>
  waitFor(() => {
    expect(getAsked().at(-1)).toEqual(getShown())
    expect(screen.getByRole('button', { name: 'Show my location' }).getAttribute('aria-busy')).toBe('false')
  })
const moveMap = (camera: object) => act(() => maps[0]!.moveCamera(camera))

it('asks for what is around the start without waiting for the map', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const fail = (script: unknown) => queueMicrotask((script as { onerror(): void }).onerror)
  vi.mocked(document.head.append).mockImplementation(fail)
  open()
  await screen.findByText("The map didn't load")
  await waitFor(() => expect(getAsked()).toHaveLength(1))
  const { bounds, zoomLevel } = getAsked()[0] as ReturnType<typeof getShown>
  expect(zoomLevel).toBe(15)
  expect(getDistanceMeters(toLocation(MAP_DEFAULT_CENTER), toLocation(bounds.ne))).toBeCloseTo(1500)
})

it('marks everything that has a place, and says so if there is nothing', async () => {
  putCommunityMeetup(backend, 'Picnic', HERE)
  putCommunityMeetup(backend, 'On the meridian', { ...HERE, lng: 0 })
  putPark(backend, 'Juniper Green', HERE)
  open()
  await settle()
  expect(getMarkers()).toEqual(['Meetup: Picnic', 'Park: Juniper Green'])
  moveMap({ center: { lat: 0, lng: 0 } })
  await screen.findByText('There is nothing here yet. Zoom out to see more.')
  expect(getMarkers()).toEqual([])
})

it('no longer shows yesterday’s meetups to people who come back to the page the next day', async () => {
  putCommunityMeetup(backend, 'Picnic', HERE)
  open()
  await settle()
  expect(getMarkers()).toEqual(['Meetup: Picnic'])
  backend.data.mapObjects.placed.delete('Picnic')
  const isHidden = vi.spyOn(document, 'hidden', 'get')
  onTestFinished(() => void vi.useRealTimers())
  for (const hidden of [true, false]) {
    isHidden.mockReturnValue(hidden)
    act(() => void document.dispatchEvent(new Event('visibilitychange')))
    vi.setSystemTime(Date.now() + TimeMs.DAY)
  }
  await waitFor(() => expect(getMarkers()).toEqual([]))
})

it('opens the cards of everything at a place with one tap, and counts that once', async () => {
  putPark(backend, 'Juniper Green', HERE)
  putCommunityMeetup(backend, 'Picnic', HERE, { address: 'The old bandstand', endsAt: null })
  const user = open()
  await settle()
  const marker = screen.getByRole('button', { name: 'Meetup: Picnic' })
  await user.click(marker)
  await user.click(marker)
  const cards = within(await findCard()).getAllByRole('article')
  expect(cards.map(({ textContent }) => textContent)).toEqual([
    expect.stringMatching(
      /^PicnicThe old bandstandStart: [^:]*:\d\d [AP]MHosted by a Community AmbassadorRSVP$/,
    ),
    expect.stringMatching(/^Juniper Green/),
  ])

  // A filter sends no request, and lets people read on.
  const asked = getAsked()
  await user.click(screen.getByRole('button', { name: 'Popular Parks' }))
  expect(getMarkers()).toEqual(['Park: Juniper Green'])
  expect(screen.getAllByRole('article')).toHaveLength(2)
  await user.click(screen.getByRole('button', { name: 'Community Ambassador/Leader Meetups' }))
  expect(getMarkers()).toEqual(['Meetup: Picnic'])
  expect(getAsked()).toEqual(asked)
  const action = { actionType: 'MapObjectClick', jsonPayload: '{"dropId":"of Picnic"}' }
  expect(backend.control.getReceived(TRACKED).map(({ variables }) => variables.input)).toMatchObject([action])
})

it.each([
  ['settings', SETTINGS],
  ['objects', OBJECTS],
])('lets people try again without the %s', async (_, operation) => {
  vi.spyOn(console, 'error').mockReturnValue()
  putPark(backend, 'Juniper Green', HERE)
  const release = backend.control.hold(SETTINGS, operation === SETTINGS ? { status: 500 } : {})
  if (operation === OBJECTS) backend.control.answer(OBJECTS, { status: 500 })
  const user = open()
  // The map also asks by itself each time it becomes idle.
  await waitFor(() => expect(maps[0]?.getBounds()).toBeTruthy())
  release()
  await user.click(await screen.findByRole('button', { name: 'Reload' }))
  await screen.findByRole('button', { name: 'Park: Juniper Green' })
})

it('keeps what it shows when an answer fails, and forgets answers that come too late', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  putPark(backend, 'Juniper Green', HERE)
  open()
  await settle()
  backend.control.answer(OBJECTS, { status: 500 })
  moveMap({ center: { ...HERE, lng: 0.004 } })
  await settle()
  expect(getMarkers()).toEqual(['Park: Juniper Green'])

  const release = backend.control.hold(OBJECTS, { isDone: true })
  moveMap({ center: { ...HERE, lng: 0.003 } })
  await waitFor(() => expect(getAsked().at(-1)).toEqual(getShown()))
  putPark(backend, 'Willow Green', HERE)
  moveMap({ center: HERE })
  await settle()
  release()
  await act(() => delay(100))
  expect(getMarkers()).toHaveLength(2)
})

/** Taps the map at a place. The simulated map is 400 pixels wide and 600 high. */
function tapMap(place: LatLng) {
  const { x, y } = maps[0]!.view.project(place)
  const canvas = maps[0]!.view.getCanvasContainer()
  act(() => void canvas.dispatchEvent(new MouseEvent('click', { clientX: x, clientY: y })))
}

it('shows dots from afar, and flies to one at a single tap', async () => {
  const far = { lat: 52.5, lng: 1 }
  putCommunityMeetup(backend, 'Far away', far)
  putCommunityMeetup(backend, 'On the meridian', { lat: 52, lng: 0 })
  open()
  await settle()
  moveMap({ zoom: 12 })
  await settle()
  moveMap({ zoom: 6 })
  await settle()
  expect(getMarkers()).toEqual([])
  tapMap({ lat: 52, lng: 0 })
  expect((await findCard()).textContent).toMatch(/^On the meridian/)
  expect(maps[0]!.getZoom()).toBe(6)

  tapMap(far)
  await screen.findByRole('button', { name: 'Meetup: Far away', current: true })
  expect((await findCard()).textContent).toMatch(/^Far away/)
  expect(maps[0]!.getZoom()).toBe(13)
  expect(maps[0]!.getCenter().toJSON()).toEqual({ lat: expect.closeTo(52.5, 4), lng: expect.closeTo(1, 4) })
  tapMap({ lat: 52.49, lng: 1 })
  await waitFor(() => expect(screen.queryByRole('region', { name: 'Selected' })).toBeNull())
  expect(backend.control.getReceived(TRACKED)).toEqual([])
})

it('has markers again after somebody has stopped the flight to a dot', async () => {
  // Without reduced motion, the flight takes a while.
  vi.stubGlobal('matchMedia', () => ({ matches: false }))
  putCommunityMeetup(backend, 'Picnic', HERE)
  open()
  await settle()
  moveMap({ zoom: 10 })
  await settle()
  tapMap(HERE)
  await waitFor(() => expect(maps[0]!.getZoom()).toBeGreaterThan(10))
  act(() => void (maps[0]!.view as unknown as VendorMap).emit('dragstart'))
  expect(maps[0]!.getZoom()).toBeLessThan(13)
  moveMap({ zoom: 14 })
  await screen.findByRole('button', { name: 'Meetup: Picnic' })
})
