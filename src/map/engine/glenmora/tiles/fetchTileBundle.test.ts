import { afterEach, expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
import { bundleIdForTile, fetchTileBundle, findMapAreaForBundle } from './fetchTileBundle'
import { setInternalConfig } from './mapLibraryConfig'
import type { MapArea } from './mapSettings'

const area = (epoch: number, west: number, east: number): MapArea => ({
  epoch,
  map_provider: 'land',
  bounding_rect: [{ north: 90, south: -90, west, east }],
  tile_encryption_key: `key ${epoch}`,
})
const land = {
  name: 'land',
  base_url: 'https://tiles.example/',
  query_format: 'v%04d/%s',
  max_tile_level: 15,
}
const settings = { map_area: [area(7, 0, 180), area(8, -180, 180)], map_provider: [land] }

afterEach(() => {
  vi.unstubAllGlobals()
  vi.unstubAllEnvs()
  vi.useRealTimers()
})

it.each([
  ['13-9-4', '3-2-2'],
  ['22-37-6', '5-9-4'],
  ['1-1-1', '0-0-0'],
  ['0-0-0', '0-0-0'],
])('tile %s is in bundle %s', (tile, bundle) => {
  expect(bundleIdForTile(tile)).toBe(bundle)
})

it.each([
  ['the first of two areas counts', '3-1-2', 7],
  ['the last column ends at the 180th meridian, and the last row has a southern edge', '3-3-2', 7],
  ['an area covers its own side of the world', '0-1-2', 8],
  ['the provider has no such level', '0-0-16', undefined],
])('%s', (_, bundle, epoch) => {
  expect(findMapAreaForBundle(bundle, settings)?.area.epoch).toBe(epoch)
})

it('signs its requests, and can tell a bundle that does not exist from one that could not be loaded', async () => {
  vi.stubEnv('QUILLMAR_APP_MAPTILE_SIGNING_KEY', 'secret')
  setInternalConfig({ serverOptions: { url: '/settings', payload: '{}', getAuth: async () => 'door' } })
  const answers = [Response.json({}), Response.json({ map_composition_root: settings })]
  const fetch = vi.fn(async (..._: [string, RequestInit?]) => answers.shift()!)
  vi.stubGlobal('fetch', fetch)
  await expect(fetchTileBundle('3-1-2')).rejects.toThrow('Invalid Map Setting format')

  answers.push(new Response('bytes'), new Response('', { status: 404 }), new Response('', { status: 503 }))
  expect(await fetchTileBundle('3-1-2')).toMatchObject({ key: 'key 7' })
  expect(fetch.mock.calls[1]![1]!.headers).toMatchObject({ Authorization: 'door' })
  // Computed with openssl from "secret/7/2/3/1/4".
  expect(fetch.mock.calls[2]![0]).toBe('https://tiles.example/v0007/j1U68lBh3dc6ARJm0crHL1mLjVQ%3D')
  expect(await fetchTileBundle('3-1-2')).toBeNull()
  await expect(fetchTileBundle('3-1-2')).rejects.toThrow('503')
})

it('finds out after hours that the service has newer ground', async () => {
  vi.useFakeTimers({ now: Date.now() + 5 * TimeMs.HOUR, toFake: ['Date'] })
  const newer = { ...settings, map_area: [area(9, -180, 180)] }
  const fetch = vi.fn(async (address: string) => {
    if (address === '/settings') return Response.json({ map_composition_root: newer })
    return address.includes('/v0009/') ? new Response('bytes') : new Response('', { status: 404 })
  })
  vi.stubGlobal('fetch', fetch)
  const bundles = await Promise.all([fetchTileBundle('3-1-2'), fetchTileBundle('2-1-2')])
  expect(bundles).toMatchObject([{ key: 'key 9' }, { key: 'key 9' }])
  expect(fetch.mock.calls.filter(([address]) => address === '/settings')).toHaveLength(1)
})
