// @vitest-environment node
import { expect, it } from 'vitest'
import { buildGeometry } from '../../../src/glenmora-maps/tile-worker/buildGeometry'
import { openBundle } from '../../../src/glenmora-maps/tile-worker/openBundle'
import { readGround } from '../../../src/glenmora-maps/tile-worker/readGround'
import { getArea, getKey } from './areas'
import { sealBundle } from './sealBundle'

const [key, otherKey] = [1, 2].map((epoch) => getKey(getArea(epoch)!)) as [Buffer, Buffer]
/** In the middle of the largest town. */
const bundle = new Uint8Array(sealBundle({ zoom: 13, column: 4096, row: 2723 }, key))

it('a bundle opens only with the key of its area', async () => {
  const tiles = await openBundle(bundle, key.toString('base64'))
  expect(Object.keys(tiles)).toHaveLength(16)
  await expect(openBundle(bundle, otherKey.toString('base64'))).rejects.toThrow()
})

it('its tiles are as wide as they are on the ground, and their houses have floors and triangles', async () => {
  const { '16384-10892-15': tile } = await openBundle(bundle, key.toString('base64'))
  const { widthMeters, things } = readGround(tile!)
  expect(widthMeters).toBeCloseTo(761, -1)
  const floors = things.flatMap((thing) => (thing.kind === 'house' ? thing.floors : []))
  expect(floors.length).toBeGreaterThan(100)
  expect(Math.min(...floors)).toBeGreaterThan(0)

  const { building: tall } = buildGeometry(tile!, {}).layers
  const { building: flat } = buildGeometry(tile!, { buildingMeters: 0 }).layers
  expect(tall.buffer.length).toBe(tall.count * tall.stride)
  expect(Math.max(...tall.index)).toBe(tall.count - 1)
  expect(flat.count).toBeLessThan(tall.count)
})

it('the bundle of the whole world has the tiles of the first three zooms', async () => {
  const world = new Uint8Array(sealBundle({ zoom: 0, column: 0, row: 0 }, key))
  const tiles = await openBundle(world, key.toString('base64'))
  expect(Object.keys(tiles)).toEqual(expect.arrayContaining(['0-0-0', '1-1-1', '3-3-2']))
  expect(Object.keys(tiles)).toHaveLength(21)
})
