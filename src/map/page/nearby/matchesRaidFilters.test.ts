import { expect, it } from 'vitest'
import { matchesRaidFilters, type RaidFilters } from './matchesRaidFilters'

const gym = (rating: number, bossImageUrl: string | null = null) => ({
  mrlGym: { beacons: [], raid: { rating, bossName: '', bossImageUrl } },
})

const MAP = {
  park: { mrlGym: null },
  quietGym: { mrlGym: { beacons: [], raid: null } },
  egg: gym(5),
  owl: gym(5, '/owl.png'),
  fox: gym(1, '/fox.png'),
  unratedFox: gym(0, '/fox.png'),
}

it.each<[Partial<RaidFilters>, string]>([
  [{}, 'park quietGym egg owl fox unratedFox'],
  [{ type: 'ACTIVE_RAID' }, 'owl fox unratedFox'],
  [{ type: 'EGG', bosses: ['/owl.png'] }, 'egg'],
  [{ tiers: [5] }, 'egg owl'],
  [{ type: 'ACTIVE_RAID', tiers: [1] }, 'fox unratedFox'],
  [{ bosses: ['/fox.png'] }, 'fox'],
  [{ tiers: [1], bosses: ['/owl.png'] }, ''],
])('narrowed to %j, there are: %s', (filters, names) => {
  const chosen = { type: null, tiers: [], bosses: [], ...filters }
  const found = Object.entries(MAP).filter(([, object]) => matchesRaidFilters(object, chosen))
  expect(found.map(([name]) => name).join(' ')).toBe(names)
})
