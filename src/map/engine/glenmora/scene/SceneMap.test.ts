import { Vector3 } from 'three'
import { afterEach, expect, it, vi } from 'vitest'
import type { TileGeometryLayer } from '@/glenmora-maps/tile-worker/TileGeometry'
import { TILE_LAYERS } from '@/glenmora-maps/tile-worker/TileGeometry'
import { tileXYToLatLng, toScene } from '../tiles/tileMath'
import { SceneMap } from './SceneMap'

const LAYER: TileGeometryLayer = {
  count: 3,
  stride: 6,
  positionOffset: 0,
  positionItemSize: 3,
  uvOffset: 0,
  uvItemSize: 2,
  normalOffset: 3,
  normalItemSize: 3,
  buffer: new Float32Array(18),
  index: new Uint32Array(3),
}
/** The tiles that have come. */
const arrived = vi.hoisted(() => ({ ids: /./ }))
vi.mock('../tiles/holdTiles', () => ({
  holdTiles: () => ({
    maybeTile: (id: string) =>
      arrived.ids.test(id) && {
        geometry: {
          layers: Object.fromEntries(TILE_LAYERS.map((name) => [name, LAYER])),
          placeLabels: [],
          roadLabels: [],
        },
      },
    release() {},
  }),
}))

afterEach(() => {
  arrived.ids = /./
})

function open(lat = 0, lng = 0, radius = 500) {
  const map = new SceneMap()
  map.view(lat, lng)
  map.viewRadius(radius)
  map.tick()
  const [ground] = map.map().children
  return { map, ground: ground! }
}

it.each([0, 51.5, -70])('tiles lie where their places are, at latitude %i', (lat) => {
  const { map, ground } = open(lat, 179.999)
  map.map().updateMatrixWorld()
  for (const tile of ground.children) {
    const [column, row, zoom] = tile.name.split('-').map(Number) as [number, number, number]
    const corner = toScene(tileXYToLatLng({ x: column, y: row + 1 }, zoom), map.currentView())
    const { x, y, z } = tile.localToWorld(new Vector3())
    expect(x).toBeCloseTo(corner.x, 6)
    expect(y).toBeCloseTo(0, 6)
    expect(z).toBeCloseTo(corner.y, 6)
  }
})

it('keeps the former tiles until all new ones have come', () => {
  const { map, ground } = open()
  const former = ground.children.length
  arrived.ids = /^$/
  map.viewRadius(2000)
  map.tick()
  expect(ground.children).toHaveLength(former)
  arrived.ids = /./
  map.viewRadius(2001)
  map.tick()
  expect(new Set(ground.children.map(({ name }) => name.split('-')[2]))).toEqual(new Set(['16']))
})

it('keeps former tiles only where a new one is missing, and below the others', () => {
  const { map, ground } = open()
  arrived.ids = /^(?!32768-32768-)/
  map.viewRadius(2000)
  map.tick()
  const former = ground.children.filter(({ name }) => name.endsWith('-17'))
  expect(former).toHaveLength(4)
  for (const { name, renderOrder } of former) {
    expect(name).toMatch(/^6553[67]-6553[67]-/)
    expect(renderOrder).toBe(-1)
  }
})

it('hides a layer without a material, and shows all again with the usual ones', () => {
  const { map, ground } = open()
  const getRoads = () => ground.children.map((tile) => tile.getObjectByName('road')!.visible)
  map.setMaterials({ road: null })
  expect(new Set(getRoads())).toEqual(new Set([false]))
  map.setMaterials({})
  expect(new Set(getRoads())).toEqual(new Set([true]))
})

it('keeps things at their places and in their sizes, as far as they are in view', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { map } = open(60, 10, 1000)
  const near = map.mapPointAdd(60.001, 10, 100, 0)
  const far = map.mapPointAdd(60.02, 10, 100, 0)
  const nowhere = map.mapPointAdd(120, 10, 100, 0)
  map.tick()
  expect([near, far, nowhere].map(({ visible }) => visible)).toEqual([true, false, false])
  expect(logged.mock.lastCall![0]).toMatch(/^Invalid lat: 120, lng: 10 for map point/)
  expect(near.position.z).toBeCloseTo(-0.111, 3)
  expect(near.scale.x).toBeCloseTo(0.1, 4)
  map.mapPointUpdate(far, 60, 10, 1, 0)
  map.mapPointRemove(near)
  map.tick()
  expect([near.parent, far.visible]).toEqual([null, true])
})

it.each([
  [(map: SceneMap) => map.view(85.06, 0), /^Invalid lat: 85.06, lng: 0 for view/],
  [(map: SceneMap) => map.viewRadius(0), /^Invalid radius:/],
  [(map: SceneMap) => map.viewRadius(2_000_001), /^Invalid radius:/],
  [(map: SceneMap) => map.viewRadius(Number.NaN), /^Invalid radius:/],
])('says what makes no sense, and stays as it is: %s', (act, message) => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { map } = open(1, 2, 3)
  act(map)
  expect(logged.mock.lastCall![0]).toMatch(message)
  expect(map.currentView()).toEqual({ lat: 1, lng: 2, radius: 3 })
})
