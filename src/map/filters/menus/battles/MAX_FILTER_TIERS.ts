export const MAX_FILTER_TIERS: readonly number[] = [1, 2, 3, 4, 5, 6]
