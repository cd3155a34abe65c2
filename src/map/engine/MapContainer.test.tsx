import { act, screen } from '@testing-library/react'
import { type ComponentProps, useState } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { LatLng } from '@/core/geo/LatLng'
import { type CurrentLocation, useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { CurrentLocationProvider } from '@/location/position/CurrentLocationProvider'
import type { VendorMap } from '../../../backend/map/vendor/VendorMap'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../testing/simulateMapScript'
import { MapContainer } from './MapContainer'
import { type MapInstance, useMapInstance } from './MapInstanceContext'

const AMSTERDAM = { lat: 52.37, lng: 4.9 }
const HAARLEM = { lat: 52.38, lng: 4.64 }
const OPTIONS = { center: AMSTERDAM, zoom: 14 }

const locate = vi.fn<Geolocation['getCurrentPosition']>()
beforeEach(() => {
  simulateMapScript()
  Object.defineProperty(navigator, 'geolocation', {
    value: { getCurrentPosition: locate },
    configurable: true,
  })
})

let instance: MapInstance
let location: CurrentLocation
function Child() {
  instance = useMapInstance()
  location = useCurrentLocation()
  const [clicks, setClicks] = useState(0)
  return (
    <button type="button" onClick={() => setClicks(clicks + 1)}>
      {clicks}
    </button>
  )
}

const Page = (props: Partial<ComponentProps<typeof MapContainer>>) => (
  <CurrentLocationProvider>
    <MapContainer options={OPTIONS} {...props}>
      <Child />
    </MapContainer>
  </CurrentLocationProvider>
)

async function open(props: Partial<ComponentProps<typeof MapContainer>> = {}) {
  const page = renderWithBackend(<Page {...props} />)
  await screen.findByRole('button')
  return page
}

const getView = () =>
  (instance.map!.getInstance() as VendorMap).view as unknown as VendorMap['view'] & VendorMap
const near = ({ lat, lng }: LatLng) => ({ lat: expect.closeTo(lat, 4), lng: expect.closeTo(lng, 4) })

const moveDevice = ({ lat, lng }: LatLng) =>
  act(async () => {
    const coords = { latitude: lat, longitude: lng }
    locate.mockImplementation((found) => found({ timestamp: 1, coords } as GeolocationPosition))
    await location.getCurrentPosition()
  })

it('a map opens where it is told to, and says what it shows', async () => {
  const onIdle = vi.fn()
  await open({ onIdle })
  expect(onIdle).toHaveBeenNthCalledWith(1, {
    center: near(AMSTERDAM),
    zoomLevel: 14,
    bounds: { sw: near({ lat: 52.3543, lng: 4.8828 }), ne: near({ lat: 52.3857, lng: 4.9172 }) },
  })
})

it('a map says what it shows after an animation, even if it comes to rest before that has ended', async () => {
  const onIdle = vi.fn()
  await open({ onIdle })
  vi.stubGlobal('matchMedia', () => ({ matches: false }))
  // This map only has whole zoom levels, and reaches the last one early.
  instance.camera!.animateToZoomLevel(16)
  await expect.poll(() => onIdle.mock.lastCall![0].zoomLevel).toBe(16)
})

it('a map follows the device, even during animations, until somebody moves it', async () => {
  await open({ autoCenteringEnabled: true })
  const getCenter = () => instance.map!.getCenter()
  await moveDevice(HAARLEM)
  expect(getCenter()).toEqual(near(HAARLEM))
  // A move of 7 m is too short for the map to follow.
  await moveDevice({ ...HAARLEM, lat: HAARLEM.lat + 0.00006 })
  expect(getCenter().lat).toBe(HAARLEM.lat)

  instance.camera!.animateToZoomLevel(16)
  await expect.poll(() => instance.map!.getZoom()).toBe(16)
  await moveDevice(AMSTERDAM)
  expect(getCenter()).toEqual(near(AMSTERDAM))

  const moveByHand = { drag: () => getView().emit('dragstart'), zoom: () => getView().jumpTo({ zoom: 10 }) }
  for (const move of Object.values(moveByHand)) {
    move()
    await moveDevice(HAARLEM)
    expect(getCenter()).toEqual(near(AMSTERDAM))
    instance.setAutoCentering(true)
    await moveDevice(AMSTERDAM)
  }
  await moveDevice(HAARLEM)
  expect(getCenter()).toEqual(near(HAARLEM))
})

it('a position that comes late does not pull the map back from where somebody has moved it', async () => {
  await open()
  const findDevice = async (act: () => void) => {
    let answer = () => {}
    locate.mockImplementation((found) => {
      const coords = { latitude: HAARLEM.lat, longitude: HAARLEM.lng }
      answer = () => found({ timestamp: 1, coords } as GeolocationPosition)
    })
    instance.setAutoCentering(true)
    const isFound = instance.recenterMap()
    await vi.waitFor(() => expect(locate).toHaveBeenCalled())
    act()
    answer()
    await isFound
    return instance.map!.getCenter()
  }
  expect(await act(() => findDevice(() => instance.setAutoCentering(false)))).toEqual(near(AMSTERDAM))
  expect(await act(() => findDevice(() => {}))).toEqual(near(HAARLEM))
})

it('a map with another style opens where the previous one was just sent, with the same content', async () => {
  const { user, rerender } = await open()
  await user.click(screen.getByRole('button'))
  const { map } = instance
  map!.moveCamera({ center: HAARLEM, zoom: 9 })

  rerender(<Page options={{ ...OPTIONS, mapId: 'night' }} />)
  await expect.poll(() => instance.map !== map && instance.map?.getZoom()).toBe(9)
  expect(instance.map!.getCenter()).toEqual(near(HAARLEM))
  expect(map!.getDiv().isConnected).toBe(false)
  expect(screen.getByRole('button').textContent).toBe('1')
})

it('a tap goes to the first listener that handles it, or else to the map', async () => {
  const onClick = vi.fn()
  await open({ onClick })
  const [first, second, third] = [vi.fn(() => false), vi.fn(() => true), vi.fn(() => true)]
  const [, removeSecond, removeThird] = [first, second, third].map(instance.addTapListener)
  const tap = () =>
    getView()
      .getCanvasContainer()
      .dispatchEvent(new MouseEvent('click', { clientX: 200, clientY: 300 }))
  tap()
  expect(first).toHaveBeenCalledExactlyOnceWith(near(AMSTERDAM))
  expect([second, third, onClick].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 0])
  removeSecond!()
  removeThird!()
  tap()
  expect([second, third, onClick].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 1])
})

it('a map that somebody has dragged beyond the 180th meridian reports an ordinary longitude', async () => {
  const onIdle = vi.fn()
  await open({ onIdle })
  getView().jumpTo({ center: { lat: 0, lng: 185 } })
  await expect.poll(() => onIdle.mock.lastCall![0].center).toEqual(near({ lat: 0, lng: -175 }))
})
