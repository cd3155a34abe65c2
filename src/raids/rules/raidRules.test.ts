import { mapValues } from 'es-toolkit'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getBoundsAroundPoint, isLocationInBounds } from '@/core/geo/bounds'
import { deviceClock, hearBackendTime } from '@/core/time/hearBackendTime'
import { canHostRaid } from './canHostRaid'
import { getGymRaidPhase } from './getGymRaidPhase'
import { getEffectiveMaxBattle, getMaxBattleLevel, isThvBattle } from './maxBattles'
import { RAID_SEARCH_RADIUS_METERS } from './raidDistances'
import {
  getRaidTierIconCount,
  isLocalOnlyRaid,
  isMegaEnhancedRaid,
  isMegaRaid,
  isShadowRaid,
} from './raidLevels'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  deviceClock.aheadMs = 0
})

const RAID = {
  startTime: '2030-01-01T10:00:00Z',
  hatchTime: '2030-01-01T10:15:00Z',
  endTime: '2030-01-01T11:00:00Z',
}
/** Another form in which a backend may send the times. */
const IN_MS = mapValues(RAID, (time) => String(Date.parse(time)))

it.each([
  ['10:00:00', 'raid-start'],
  ['10:00:01', 'raid-egg'],
  ['10:15:00', 'raid-egg'],
  ['11:00:00', 'raid-boss'],
  ['11:00:01', 'raid-end'],
])('at %s, a gym shows "%s"', (time, phase) => {
  vi.setSystemTime(`2030-01-01T${time}Z`)
  expect([getGymRaidPhase(RAID), getGymRaidPhase(IN_MS)]).toEqual([phase, phase])
})

it.each([
  [null, 'gym'],
  [{}, 'gym'],
  [{ endTime: 'soon' }, 'gym'],
  [{ endTime: null }, 'raid-end'],
])('without times, a gym with the raid %j shows "%s"', (raid, phase) => {
  expect(getGymRaidPhase(raid)).toBe(phase)
})

it.each([
  [6, 4, [true, false, false]],
  [13, 3, [false, false, true]],
  [16, 6, [true, true, false]],
  [20, 0, [false, false, false]],
  [null, 0, [false, false, false]],
])('a raid of level %s has %i icons, and is mega, enhanced, shadow: %j', (level, icons, kinds) => {
  expect(getRaidTierIconCount(level)).toBe(icons)
  expect([isMegaRaid, isMegaEnhancedRaid, isShadowRaid].map((isKind) => isKind(level))).toEqual(kinds)
})

const HERE = { latitude: 51.5, longitude: 0.001 }
/** A degree of latitude is 111 319 m. */
const north = (meters: number) => ({ ...HERE, latitude: HERE.latitude + meters / 111_319 })
const GYM = { location: HERE, raid: { bossName: 'Umbrix', rating: 5, endTime: RAID.endTime } }

it.each<[string, object, object, boolean]>([
  ['with five minutes left', {}, {}, true],
  ['with less time left', {}, { endTime: '2030-01-01T10:59:59Z' }, false],
  ['whose end is unknown', {}, { endTime: null }, false],
  ['whose boss is still an egg', {}, { bossName: '' }, false],
  ['at a gym of an event', { isEventGym: true }, {}, false],
  ['that is over', { raid: null }, {}, false],
  ['a kilometre away', { location: north(1004) }, {}, true],
  ['farther away', { location: north(1006) }, {}, false],
  ['at an unknown place', { location: { latitude: null, longitude: 0 } }, {}, true],
])('knows whether somebody can host a raid %s', (_, gym, raid, canHost) => {
  vi.setSystemTime('2030-01-01T10:55:00Z')
  expect(canHostRaid({ ...GYM, raid: { ...GYM.raid, ...raid }, ...gym }, HERE)).toBe(canHost)
})

it.each(['07:20', '13:20'])('at 10:20, a phone that shows %s knows that a raid is on', (shown) => {
  vi.setSystemTime(`2030-01-01T${shown}:00Z`)
  hearBackendTime('Tue, 01 Jan 2030 10:20:00 GMT')
  expect(getGymRaidPhase(RAID)).toBe('raid-boss')
  expect(canHostRaid(GYM, HERE)).toBe(true)
})

it('lets people host raids that are hard enough, and open to people elsewhere', () => {
  vi.setSystemTime(RAID.hatchTime)
  const levels = Array.from({ length: 21 }, (_, rating) => rating)
  const canHost = (rating: number) => canHostRaid({ ...GYM, raid: { ...GYM.raid, rating } }, HERE)
  expect(levels.filter(canHost)).toEqual([3, 5, 6, 7, 8, 10, 16, 17])
  expect(levels.filter((level) => !isLocalOnlyRaid(level))).toEqual([1, 2, 3, 5, 6, 7, 8, 10, 16, 17])
})

it('looks for raids wherever one can be hosted', () => {
  const { latitude: lat, longitude: lng } = north(1004)
  const box = getBoundsAroundPoint(RAID_SEARCH_RADIUS_METERS, { lat: HERE.latitude, lng: HERE.longitude })
  expect(isLocationInBounds({ lat, lng }, box)).toBe(true)
})

it('knows the levels of big battles', () => {
  expect(['PLINTH_BATTLE_LEVEL_6', 'PLINTH_DOUGH_BATTLE_LEVEL_1', ''].map(getMaxBattleLevel)).toEqual([
    6, 6, 0,
  ])
  expect([isThvBattle('PLINTH_BATTLE_LEVEL_6'), isThvBattle('PLINTH_DOUGH_BATTLE_LEVEL_1')]).toEqual([
    false,
    true,
  ])
})

it.each([
  ['before its hours', 1, 21, 59, 'usual'],
  ['at its hours', 1, 23, 30, 'special'],
  ['after midnight', 2, 1, 30, 'special'],
  ['on the next day', 2, 23, 30, 'usual'],
])('a special battle takes the place of the usual one %s: %#', (_, day, hour, minute, boss) => {
  vi.setSystemTime(new Date(2030, 0, day, hour, minute))
  const powerspot = {
    maxBattle: { boss: 'usual' },
    overrideMaxBattle: { boss: 'special', openTime: new Date(2030, 0, 1, 12).toISOString() },
    overrideBattleStartMinutes: 22 * 60,
    overrideBattleEndMinutes: 2 * 60,
  }
  expect(getEffectiveMaxBattle(powerspot)?.boss).toBe(boss)
})
