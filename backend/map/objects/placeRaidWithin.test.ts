// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getBoundsAroundPoint } from '../../../src/core/geo/bounds'
import { getDistanceKm } from '../../../src/core/geo/distance'
import { canHostRaid } from '../../../src/raids/rules/canHostRaid'
import { needsRemotePass, RAID_SEARCH_RADIUS_METERS } from '../../../src/raids/rules/raidDistances'
import { createBackend } from '../../createBackend'
import { sendOperation } from '../../graphql/sendOperation'

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

const SEARCH = `query ($input: MapObjectsInLatLngBoundsInput!) { mapObjectsInLatLngBounds(input: $input) {
  id mrlGym { isEventGym location { latitude longitude } raid { bossName rating endTime } }
} }`

it('people who look for a raid find one beside them that they can host, wherever and whenever that is', async () => {
  const backend = createBackend()
  const search = async (lat: number, lng: number) => {
    const bounds = getBoundsAroundPoint(RAID_SEARCH_RADIUS_METERS, { lat, lng })
    const input = { bounds, sources: [], mapObjectTypes: ['MRL_GYM'] }
    const { data } = await sendOperation(backend, SEARCH, { input })
    const here = { latitude: lat, longitude: lng }
    const isMine = ({ mrlGym }: { mrlGym: Parameters<typeof canHostRaid>[0] }) =>
      canHostRaid(mrlGym, here) && !needsRemotePass(getDistanceKm(mrlGym.location ?? {}, here))
    return data.mapObjectsInLatLngBounds.some(isMine)
  }
  for (const [lat, lng] of [
    [51.4769, 0.001],
    [-33.87, 151.21],
    [64.15, -21.94],
  ] as const) {
    for (let minutes = 0; minutes < 120; minutes += 7) {
      expect(await search(lat, lng)).toBe(true)
      vi.setSystemTime(Date.now() + 7 * 60_000)
    }
    // A few steps away, it is the same one.
    await search(lat + 0.0002, lng)
  }
  expect(backend.data.mapObjects.placed.size).toBe(3)
})
