import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TileBundles } from './TileBundles'
import { TileGeometryCache } from './TileGeometryCache'
import type { TileWorkerPool } from './TileWorkerPool'

const { fetchTileBundle } = vi.hoisted(() => ({ fetchTileBundle: vi.fn() }))
vi.mock('./fetchTileBundle', async (load) => ({
  ...(await load<typeof import('./fetchTileBundle')>()),
  fetchTileBundle,
}))

const BYTES = new Uint8Array(4)
const workers = {
  ask: vi.fn(async (kind: string) =>
    kind === 'decode-bundle' ? { '0-0-2': BYTES, '1-0-2': BYTES } : { layers: {} },
  ),
}
const onChange = vi.fn()
const openCache = () => {
  const pool = workers as unknown as TileWorkerPool
  return new TileGeometryCache(new TileBundles(pool), pool, {}, onChange)
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
})
afterEach(() => void vi.useRealTimers())

it('loads a bundle once for all of its tiles, and leaves a tile empty that it lacks', async () => {
  fetchTileBundle.mockResolvedValue({ data: BYTES, key: '' })
  const cache = openCache()
  for (const id of ['0-0-2', '1-0-2', '2-0-2', '0-0-2']) expect(cache.maybeTile(id)).toBeUndefined()
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledTimes(3))
  expect(fetchTileBundle).toHaveBeenCalledOnce()
  expect(cache.maybeTile('0-0-2')?.geometry).toBeTruthy()
  expect(cache.maybeTile('2-0-2')?.geometry).toBeNull()
})

it('asks again after a while for a tile that has not come', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  fetchTileBundle.mockRejectedValueOnce(new Error('no network')).mockResolvedValue({ data: BYTES, key: '' })
  const cache = openCache()
  for (const id of ['0-0-2', '1-0-2']) cache.maybeTile(id)
  await vi.advanceTimersByTimeAsync(4000)
  cache.maybeTile('0-0-2')
  expect(fetchTileBundle).toHaveBeenCalledOnce()
  await vi.advanceTimersByTimeAsync(1000)
  expect(onChange).toHaveBeenCalledTimes(2)
  expect(warn).toHaveBeenCalledOnce()
  cache.maybeTile('0-0-2')
  await vi.waitFor(() => expect(cache.maybeTile('0-0-2')?.geometry).toBeTruthy())
})

it('does not take a damaged bundle from the browser’s cache again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  fetchTileBundle.mockResolvedValue({ data: BYTES, key: '' })
  workers.ask.mockRejectedValueOnce(new Error('damaged'))
  const cache = openCache()
  cache.maybeTile('0-0-2')
  await vi.advanceTimersByTimeAsync(5000)
  cache.maybeTile('0-0-2')
  expect(fetchTileBundle.mock.calls).toEqual([
    ['0-0-0', 'default'],
    ['0-0-0', 'reload'],
  ])
})
