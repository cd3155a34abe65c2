/** No raid that somebody could choose has tier 2. */
export const RAID_FILTER_TIERS: readonly number[] = [1, 3, 4, 5, 6]
