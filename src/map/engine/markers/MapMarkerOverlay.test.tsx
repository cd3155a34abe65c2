import { fireEvent, screen } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { MapContainer } from '../MapContainer'
import { MapMarkerOverlay } from './MapMarkerOverlay'
import { MapMarkerZIndex } from './MapMarkerZIndex'

const CENTER = { lat: 52, lng: 4 }
const onMapClick = vi.fn()
const onClick = vi.fn()
beforeEach(simulateMapScript)
beforeEach(() => void onClick.mockClear())

type Marker = Partial<ComponentProps<typeof MapMarkerOverlay>>
const Page = ({ markers }: { markers: Record<string, Marker> }) => (
  <MapContainer options={{ center: CENTER, zoom: 12 }} onClick={onMapClick}>
    {Object.entries(markers).map(([name, marker]) => (
      <MapMarkerOverlay key={name} position={CENTER} zIndex={MapMarkerZIndex.POST} {...marker}>
        <button type="button" onClick={onClick}>
          {name}
        </button>
      </MapMarkerOverlay>
    ))}
  </MapContainer>
)

/** The element that the map positions. */
const getPin = (name: string) =>
  screen.getByRole('button', { name }).closest<HTMLElement>('[style*=z-index]')!

it('the marker under the mouse is above the selected one, and that one is above all others', async () => {
  const markers = {
    selected: { selected: true },
    hovering: { selected: true, hovering: true },
    post: {},
    meetup: { zIndex: MapMarkerZIndex.QUILLMAR_LIVE_EVENT },
    gym: { zIndex: MapMarkerZIndex.MRL_BASE_GYM },
  }
  renderWithBackend(<Page markers={markers} />)
  await screen.findByRole('button', { name: 'gym' })
  const levels = Object.keys(markers).sort(
    (a, b) => Number(getPin(a).style.zIndex) - Number(getPin(b).style.zIndex),
  )
  expect(levels).toEqual(['gym', 'post', 'meetup', 'selected', 'hovering'])
})

it('a marker is at its place, receives the taps on it, and goes away when it is not visible', async () => {
  const getShift = () =>
    getPin('post')
      .style.transform.match(/[\d.-]+/g)
      ?.map((pixels) => Math.round(Number(pixels)))
  const { user, rerender } = renderWithBackend(<Page markers={{ post: {} }} />)
  await user.click(await screen.findByRole('button'))
  expect([onClick.mock.calls.length, onMapClick.mock.calls.length]).toEqual([1, 0])
  await expect.poll(getShift).toEqual([0, 0])

  // At this zoom the world is 256 * 2 ** 12 pixels wide.
  rerender(<Page markers={{ post: { position: { ...CENTER, lng: 4 + 360 / 2 ** 12 } } }} />)
  await expect.poll(getShift).toEqual([256, 0])
  rerender(<Page markers={{ post: { isVisible: false } }} />)
  expect(screen.queryByRole('button')).toBeNull()
})

it.each([
  ['mouse', 0],
  ['touch', 1],
])('a click away from where the %s came down counts %i times', async (pointerType, count) => {
  renderWithBackend(<Page markers={{ post: {} }} />)
  const marker = await screen.findByRole('button')
  fireEvent.pointerDown(marker, { pointerType, clientX: 100, clientY: 110 })
  fireEvent.click(marker, { clientX: 100, clientY: 100 })
  expect(onClick).toHaveBeenCalledTimes(count)
})
