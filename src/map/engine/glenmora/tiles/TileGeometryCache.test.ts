import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { TileBundles } from './TileBundles'
import { TileGeometryCache } from './TileGeometryCache'
import type { TileWorkerPool } from './TileWorkerPool'

const WORLD = { north: 90, south: -90, west: -180, east: 180 }
const SETTINGS = {
  map_area: [{ epoch: 1, map_provider: 'land', bounding_rect: [WORLD], tile_encryption_key: '' }],
  map_provider: [
    { name: 'land', base_url: 'https://tiles.example/', query_format: '%s', max_tile_level: 15 },
  ],
}
const BYTES = new Uint8Array(4)
const fetchBundle = vi.fn(async (_?: RequestCache) => new Response(BYTES))
const workers = {
  async ask(kind: string, { data }: { data: Uint8Array<ArrayBuffer> }) {
    // The page no longer has what it has handed to a worker.
    structuredClone(data, { transfer: [data.buffer] })
    return kind === 'decode-bundle' ? { '0-0-2': BYTES.slice(), '1-0-2': BYTES.slice() } : { layers: {} }
  },
}
const onChange = vi.fn()
const pool = workers as unknown as TileWorkerPool
const openCache = (bundles = new TileBundles(pool)) => new TileGeometryCache(bundles, pool, {}, onChange)

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.stubGlobal('fetch', async (url: string, { cache }: RequestInit) =>
    url ? fetchBundle(cache) : Response.json({ map_composition_root: SETTINGS }),
  )
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

it('loads a bundle once for all of its tiles and styles, and leaves missing tiles empty', async () => {
  const bundles = new TileBundles(pool)
  const cache = openCache(bundles)
  for (const id of ['0-0-2', '1-0-2', '2-0-2', '0-0-2']) expect(cache.maybeTile(id)).toBeUndefined()
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledTimes(3))
  const otherStyle = openCache(bundles)
  otherStyle.maybeTile('0-0-2')
  await vi.waitFor(() => expect(otherStyle.maybeTile('0-0-2')?.geometry).toBeTruthy())
  expect(fetchBundle).toHaveBeenCalledOnce()
  expect(cache.maybeTile('0-0-2')?.geometry).toBeTruthy()
  expect(cache.maybeTile('2-0-2')?.geometry).toBeNull()
})

it('asks again after a while for a tile that could not be loaded', async () => {
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {})
  fetchBundle.mockRejectedValueOnce(new Error('no network'))
  const cache = openCache()
  for (const id of ['0-0-2', '1-0-2']) cache.maybeTile(id)
  await vi.waitFor(() => expect(warned).toHaveBeenCalledOnce(), { interval: 1 })
  await vi.advanceTimersByTimeAsync(4000)
  cache.maybeTile('0-0-2')
  expect(fetchBundle).toHaveBeenCalledOnce()
  await vi.advanceTimersByTimeAsync(1000)
  expect(onChange).toHaveBeenCalledTimes(2)
  cache.maybeTile('0-0-2')
  await vi.waitFor(() => expect(cache.maybeTile('0-0-2')?.geometry).toBeTruthy())
})

it('asks less and less often while the service fails, and at once when the network returns', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  fetchBundle.mockImplementation(async () => new Response('', { status: 503 }))
  const cache = openCache()
  for (let seconds = 0; seconds < 600; seconds++) {
    cache.maybeTile('0-0-2')
    await vi.advanceTimersByTimeAsync(1000)
  }
  expect(fetchBundle.mock.calls.length).toBeLessThan(25)

  fetchBundle.mockImplementation(async () => new Response(BYTES))
  announceNetworkRecovery()
  await vi.waitFor(() => expect(cache.maybeTile('0-0-2')?.geometry).toBeTruthy(), { interval: 1 })
})

it('does not take a damaged bundle from the browser’s cache again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  vi.spyOn(workers, 'ask').mockRejectedValueOnce(new Error('damaged'))
  const cache = openCache()
  cache.maybeTile('0-0-2')
  await vi.waitFor(() => expect(workers.ask).toHaveBeenCalledOnce(), { interval: 1 })
  await vi.advanceTimersByTimeAsync(5000)
  cache.maybeTile('0-0-2')
  await vi.waitFor(() => expect(fetchBundle.mock.calls).toEqual([['default'], ['reload']]))
})
