import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { expect, it, onTestFinished, vi } from 'vitest'
import type { MapObjectDeckOverlayTest_Query } from '@/__generated__/MapObjectDeckOverlayTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ExperimentStore } from '@/core/storage/ExperimentStore'
import type { VendorMap } from '../../../../backend/map/vendor/VendorMap'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { startBackend } from '../../../../testing/startBackend'
import { MapContainer } from '../MapContainer'
import { type MapInstance, useMapInstance } from '../MapInstanceContext'
import { MapObjectDeckOverlay } from './MapObjectDeckOverlay'

const CENTER = { lat: 52, lng: 4 }
/** The width of a pixel at zoom 12, in degrees. */
const PIXEL = 360 / 256 / 2 ** 12

let instance: MapInstance
function Reader() {
  instance = useMapInstance()
  return <h1>Open</h1>
}

const createdAt = new Date().toISOString()

const place = (pixels: number) => ({ latitude: CENTER.lat, longitude: CENTER.lng + pixels * PIXEL })

/** Shows map objects, given by id, on a map. `tap` takes the distance from the map's centre in pixels. */
async function open(mapObjects: Record<string, object>, clustersVisible: boolean) {
  simulateMapScript()
  const backend = startBackend()
  for (const [id, mapObject] of Object.entries(mapObjects)) {
    backend.data.mapObjects.known.set(id, { id, place: CENTER, ...mapObject } as never)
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
      variables={{ ids: Object.keys(mapObjects) }}
      loading="Loading"
    >
      {({ mapObjectsById }) => (
        <MapContainer options={{ center: CENTER, zoom: 12 }} onClick={onMapClick}>
          <Reader />
          <MapObjectDeckOverlay
            mapObjects={mapObjectsById}
            clustersVisible={clustersVisible}
            onClick={select}
          />
        </MapContainer>
      )}
    </QueryView>,
    backend,
  )
  await screen.findByText('Open')
  const { view } = instance.map!.getInstance() as VendorMap
  const tap = (right: number, down = 0) =>
    view
      .getCanvasContainer()
      .dispatchEvent(new MouseEvent('click', { clientX: 200 + right, clientY: 300 + down }))
  await waitFor(() => {
    tap(2)
    expect(select).toHaveBeenCalled()
  })
  select.mockClear()
  onMapClick.mockClear()
  return { tap, select, onMapClick }
}

it('a tap selects the nearest dot within a finger’s width', async () => {
  const post = (id: string, pixels: number) => ({
    mapObjectType: 'POST',
    post: { id, createdAt, photoIds: [], location: place(pixels) },
  })
  const posts = { here: post('1', 0), beside: post('2', 10), away: post('3', 100) }
  const { tap, select, onMapClick } = await open(posts, true)
  for (const pixels of [2, 8, 29, 31, 81, 110]) tap(pixels)
  expect(select.mock.calls.map(([id]) => id)).toEqual(['here', 'beside', 'beside', 'away', 'away'])
  expect(onMapClick).toHaveBeenCalledOnce()
})

it('a tap among many dots at one place selects the one on top', async () => {
  const post = (id: string) => ({
    mapObjectType: 'POST',
    post: { id, createdAt, photoIds: [], location: place(2) },
  })
  // Something is going on there, so its dot is drawn above those of photos.
  const gym = { mapObjectType: 'MRL_GYM', mrlGym: { location: place(0), beacons: [{ id: 'flare' }] } }
  const { tap, select } = await open({ first: post('1'), gym, last: post('2') }, true)
  tap(4)
  expect(select.mock.calls).toEqual([['gym', undefined]])
})

it('a tap on the icon of several routes selects them all, and one on a photo its post', async () => {
  ExperimentStore.setExperimentEnabled('webglMap', true)
  onTestFinished(() => void ExperimentStore.remove('webglMap'))
  const route = (id: string) => ({
    mapObjectType: 'MRL_ROUTE',
    mrlRoute: {
      id,
      startPoi: { fortId: 'stop', location: place(0) },
      endPoi: { fortId: id, location: place(200) },
      locationList: [],
    },
  })
  const post = { id: '4', createdAt, photoIds: ['photo'], location: place(60) }
  const { tap, select } = await open(
    { first: route('1'), second: route('2'), third: route('3'), post: { mapObjectType: 'POST', post } },
    false,
  )
  tap(0)
  tap(60, -30)
  tap(60, 15)
  expect(select.mock.calls).toEqual([
    ['first', ['first', 'second', 'third']],
    ['post', undefined],
  ])
})
