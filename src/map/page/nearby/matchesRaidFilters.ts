import { getRaidTierIconCount } from '@/raids/rules/raidLevels'
import type { FilterableMapObject } from '../../filters/FilterableMapObject'
import type { RaidFilterType } from '../../filters/MapFilterChoices'

/** The filters for gyms. An empty list has no effect. */
export interface RaidFilters {
  type: RaidFilterType | null
  tiers: readonly number[]
  /** The addresses of their pictures. Bosses with the same picture count as one. */
  bosses: readonly string[]
}

/** Whether something on the map matches the filters. An egg has no boss yet. */
export function matchesRaidFilters(
  { mrlGym }: Pick<FilterableMapObject, 'mrlGym'>,
  { type, tiers, bosses }: RaidFilters,
): boolean {
  const { rating, bossImageUrl } = mrlGym?.raid ?? {}
  if (type === 'ACTIVE_RAID' && !bossImageUrl) return false
  if (type === 'EGG' && (bossImageUrl || !rating)) return false
  if (tiers.length && rating && !tiers.includes(getRaidTierIconCount(rating))) return false
  if (bosses.length && bossImageUrl && !bosses.includes(bossImageUrl)) return false
  if (type) return true
  return Boolean((rating || !tiers.length) && ((rating && bossImageUrl) || !bosses.length))
}
