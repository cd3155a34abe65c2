import { Vector3 } from 'three'
import { afterEach, expect, it } from 'vitest'
import { MeshWriter } from '@/glenmora-maps/tile-worker/MeshWriter'
import { TILE_LAYERS, type TileGeometry } from '@/glenmora-maps/tile-worker/TileGeometry'
import { TileLabels } from '../labels/TileLabels'
import { tileXYToLatLng, toScene } from '../tiles/tileMath'
import { GroundTiles } from './GroundTiles'
import { DEFAULT_MAP_MATERIALS } from './materials'

const AROUND = { west: 1, east: 1, north: 1, south: 1 }

const mesh = new MeshWriter()
mesh.addVertex(0, 0, 0)
const geometry = {
  layers: Object.fromEntries(TILE_LAYERS.map((name) => [name, mesh.finish()])),
  placeLabels: [],
  roadLabels: [],
} as unknown as TileGeometry

/** Matches the ids of the tiles that have loaded. */
let arrived = /./
const source = {
  maybeTile: (id: string) => (arrived.test(id) ? { geometry, byteLength: 0 } : undefined),
  release() {},
}
afterEach(() => {
  arrived = /./
})

function open(lat = 0, lng = 0) {
  const ground = new GroundTiles(source, DEFAULT_MAP_MATERIALS, new TileLabels(() => {}))
  const show = (radius: number) => ground.show({ lat, lng, radius }, AROUND)
  show(500)
  return { ground, show }
}

it.each([0, 51.5, -70])('tiles lie where their places are, at latitude %i', (lat) => {
  const { ground } = open(lat, 179.999)
  ground.updateMatrixWorld()
  for (const tile of ground.children) {
    const [column, row, zoom] = tile.name.split('-').map(Number) as [number, number, number]
    const corner = toScene(tileXYToLatLng({ x: column, y: row + 1 }, zoom), {
      lat,
      lng: 179.999,
      radius: 500,
    })
    const { x, y, z } = tile.localToWorld(new Vector3())
    expect(x).toBeCloseTo(corner.x, 6)
    expect(y).toBeCloseTo(0, 6)
    expect(z).toBeCloseTo(corner.y, 6)
  }
})

it('keeps the former tiles until all new ones have loaded', () => {
  const { ground, show } = open()
  const former = ground.children.length
  arrived = /^$/
  show(2000)
  expect(ground.children).toHaveLength(former)
  arrived = /./
  show(2000)
  expect(new Set(ground.children.map(({ name }) => name.split('-')[2]))).toEqual(new Set(['16']))
})

it('keeps former tiles only where a new one is missing, and below the others', () => {
  const { ground, show } = open()
  arrived = /^(?!32768-32768-)/
  show(2000)
  const former = ground.children.filter(({ name }) => name.endsWith('-17'))
  expect(former).toHaveLength(4)
  for (const { name, position } of former) {
    expect(name).toMatch(/^6553[67]-6553[67]-/)
    expect(position.z).toBeLessThan(0)
  }
})

it('shows the ground in another style as soon as it has loaded', () => {
  const { ground, show } = open()
  const former = [...ground.children]
  arrived = /^$/
  ground.setSource({ ...source })
  show(500)
  expect(ground.children).toEqual(former)
  arrived = /./
  show(500)
  expect(ground.children).toHaveLength(former.length)
  expect(ground.children.filter((tile) => former.includes(tile))).toEqual([])
})

it('hides a layer without a material, until it gets one again', () => {
  const { ground } = open()
  const getRoads = () => ground.children.map((tile) => tile.getObjectByName('road')!.visible)
  ground.setMaterials({ ...DEFAULT_MAP_MATERIALS, road: null })
  expect(new Set(getRoads())).toEqual(new Set([false]))
  ground.setMaterials(DEFAULT_MAP_MATERIALS)
  expect(new Set(getRoads())).toEqual(new Set([true]))
})
