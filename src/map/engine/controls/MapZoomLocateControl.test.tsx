import { act, screen } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { AppPermissionContext, type AppPermissions } from '@/core/device/AppPermissionContext'
import type { AppPermissionState } from '@/core/device/permissionRules'
import type { LatLng } from '@/core/geo/LatLng'
import { MAP_DEFAULT_CENTER } from '@/core/geo/mapDefaults'
import { LocationStore } from '@/core/storage/LocationStore'
import { TimeMs } from '@/core/time/TimeMs'
import { type CurrentLocation, useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { CurrentLocationProvider } from '@/location/position/CurrentLocationProvider'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { MapContainer } from '../MapContainer'
import { type MapInstance, useMapInstance } from '../MapInstanceContext'
import { MapCustomControl } from './MapCustomControl'
import { MapZoomLocateControl } from './MapZoomLocateControl'

const HAARLEM = { lat: 52.38, lng: 4.64 }
const UTRECHT = { lat: 52.09, lng: 5.12 }

const locate = vi.fn<Geolocation['getCurrentPosition']>()
const findAt = ({ lat, lng }: LatLng, accuracy = 10) => {
  const coords = { latitude: lat, longitude: lng, accuracy }
  locate.mockImplementation((found) => found({ timestamp: 1, coords } as GeolocationPosition))
}

let instance: MapInstance
let location: CurrentLocation
function Reader() {
  instance = useMapInstance()
  location = useCurrentLocation()
  return null
}

const expectView = ({ lat, lng }: LatLng, zoom: number) =>
  expect
    .poll(() => ({ ...instance.map!.getCenter(), zoom: instance.map!.getZoom() }))
    .toEqual({ lat: expect.closeTo(lat, 4), lng: expect.closeTo(lng, 4), zoom })

let permission: AppPermissionState = 'granted'
const PERMISSIONS = { getPermissionState: async () => permission } as unknown as AppPermissions

async function open(isLoading = false) {
  const { user } = renderWithBackend(
    <ToastProvider>
      <CurrentLocationProvider>
        <AppPermissionContext value={PERMISSIONS}>
          <MapContainer showCurrentDeviceLocation options={{ center: { lat: 52.37, lng: 4.9 }, zoom: 12 }}>
            <Reader />
            <MapCustomControl anchorTo="top-right">
              <MapZoomLocateControl showLoadingSpinner={isLoading} />
            </MapCustomControl>
          </MapContainer>
        </AppPermissionContext>
      </CurrentLocationProvider>
    </ToastProvider>,
  )
  await screen.findByRole('button', { name: 'Zoom in' })
  return (name: string) => user.click(screen.getByRole('button', { name }))
}

beforeEach(() => {
  locate.mockReset()
  simulateMapScript()
  Object.defineProperty(navigator, 'geolocation', {
    value: { getCurrentPosition: locate },
    configurable: true,
  })
})

it('one tap shows the streets around the device, and the map follows it from then on', async () => {
  vi.stubGlobal('matchMedia', () => ({ matches: false }))
  const tap = await open()
  findAt(HAARLEM)
  await tap('Show my location')
  await expectView(HAARLEM, 16)
  findAt(UTRECHT)
  await act(() => location.getCurrentPosition())
  await expectView(UTRECHT, 16)
})

it.each([
  ['granted', "We can't find your location"],
  ['denied', "To allow it, tap the icon next to this page's address."],
] as const)('without a position, the map shows the last place and says why (%s)', async (state, text) => {
  permission = state
  const tap = await open()
  LocationStore.set('location', { timestamp: 1, coords: { latitude: UTRECHT.lat, longitude: UTRECHT.lng } })
  locate.mockImplementation((_, fail) => fail?.({ code: 2 } as GeolocationPositionError))
  await tap('Show my location')
  await expectView(UTRECHT, 16)
  await screen.findByText(text)
})

it('says so when the device only knows roughly where it is, or has not known for minutes', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const tap = await open()
  const findVagueMarker = () => screen.queryByRole('button', { name: 'We only know roughly where you are' })
  findAt(HAARLEM, 2000)
  await tap('Show my location')
  await screen.findByText('We only know roughly where you are')
  expect(findVagueMarker()).toBeTruthy()

  findAt(HAARLEM)
  await act(() => location.getCurrentPosition())
  await act(() => vi.advanceTimersByTimeAsync(6 * TimeMs.MINUTE))
  expect(findVagueMarker()).toBeNull()
  locate.mockImplementation((_, fail) => fail?.({} as GeolocationPositionError))
  await act(() => vi.advanceTimersByTimeAsync(5 * TimeMs.MINUTE))
  expect(findVagueMarker()).toBeTruthy()
  vi.useRealTimers()
})

it('a device that was never found does not move the map away from where people are looking', async () => {
  permission = 'denied'
  const tap = await open()
  const { lat, lng } = MAP_DEFAULT_CENTER
  LocationStore.set('location', { timestamp: 1, coords: { latitude: lat, longitude: lng } })
  locate.mockImplementation((_, fail) => fail?.({ code: 1 } as GeolocationPositionError))
  await tap('Show my location')
  await screen.findByText("To allow it, tap the icon next to this page's address.")
  await expectView({ lat: 52.37, lng: 4.9 }, 16)
})

it('the map can be zoomed with buttons', async () => {
  const tap = await open(true)
  await tap('Zoom in')
  await tap('Zoom in')
  await tap('Zoom out')
  expect(instance.map!.getZoom()).toBe(13)
  await tap('Show my location')
  expect(locate).not.toHaveBeenCalled()
})
