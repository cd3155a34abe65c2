import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { expect, it, vi } from 'vitest'
import type { MapObjectDeckOverlayTest_Query } from '@/__generated__/MapObjectDeckOverlayTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import type { VendorMap } from '../../../../backend/map/vendor/VendorMap'
import { playMapScript } from '../../../../testing/playMapScript'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { MapContainer } from '../MapContainer'
import { type MapInstance, useMapInstance } from '../MapInstanceContext'
import { MapObjectDeckOverlay } from './MapObjectDeckOverlay'

const CENTER = { lat: 52, lng: 4 }
/** At zoom 12, in degrees. */
const PIXEL = 360 / 256 / 2 ** 12

let instance: MapInstance
function Reader() {
  instance = useMapInstance()
  return <h1>Open</h1>
}

it('a tap selects the nearest dot within a finger’s width', async () => {
  playMapScript()
  const backend = startBackend()
  const place = { latitude: CENTER.lat, longitude: CENTER.lng }
  const posts = { here: 0, beside: 10, away: 100 }
  for (const [id, pixels] of Object.entries(posts)) {
    const location = { ...place, longitude: CENTER.lng + pixels * PIXEL }
    backend.data.mapObjects.known.set(id, {
      id,
      mapObjectType: 'POST',
      place: CENTER,
      post: { id: `post-${id}`, location },
    } as never)
  }
  const [select, onMapClick] = [vi.fn(), vi.fn()]
  renderWithBackend(
    <QueryView<MapObjectDeckOverlayTest_Query>
      query={graphql`
        query MapObjectDeckOverlayTest_Query($ids: [ID!]!) {
          mapObjectsById(ids: $ids) {
            ...MapObjectOverlayBase_mapObjects
          }
        }
      `}
      variables={{ ids: Object.keys(posts) }}
      loading="Loading"
    >
      {({ mapObjectsById }) => (
        <MapContainer options={{ center: CENTER, zoom: 12 }} onClick={onMapClick}>
          <Reader />
          <MapObjectDeckOverlay mapObjects={mapObjectsById} clustersVisible onClick={select} />
        </MapContainer>
      )}
    </QueryView>,
    backend,
  )
  await screen.findByText('Open')
  const { view } = instance.map!.getInstance() as VendorMap
  const tap = (pixels: number) =>
    view.getCanvasContainer().dispatchEvent(new MouseEvent('click', { clientX: 200 + pixels, clientY: 300 }))
  await waitFor(() => {
    tap(2)
    expect(select).toHaveBeenCalled()
  })
  select.mockClear()
  onMapClick.mockClear()
  for (const pixels of [2, 8, 29, 31, 81, 110]) tap(pixels)
  expect(select.mock.calls.flat()).toEqual(['here', 'beside', 'beside', 'away', 'away'])
  expect(onMapClick).toHaveBeenCalledOnce()
})
