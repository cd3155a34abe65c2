/** Tier 2 is missing: there are no such raids to choose. */
export const RAID_FILTER_TIERS: readonly number[] = [1, 3, 4, 5, 6]
