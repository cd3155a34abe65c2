interface RaidLevel {
  /** How many icons show the difficulty. */
  icons: number
  isMega?: boolean
  isMegaEnhanced?: boolean
  isShadow?: boolean
  /** Only people at the gym can take part. */
  isLocalOnly?: boolean
}

const UNKNOWN: RaidLevel = { icons: 0, isLocalOnly: true }

/** By the `rating` of a raid. */
const RAID_LEVELS: Record<number, RaidLevel> = {
  1: { icons: 1 },
  2: { icons: 2 },
  3: { icons: 3 },
  4: { icons: 4, isLocalOnly: true },
  5: { icons: 5 },
  6: { icons: 4, isMega: true },
  7: { icons: 6, isMega: true },
  8: { icons: 5 },
  9: { icons: 5, isLocalOnly: true },
  10: { icons: 5 },
  11: { icons: 1, isShadow: true, isLocalOnly: true },
  12: { icons: 2, isShadow: true, isLocalOnly: true },
  13: { icons: 3, isShadow: true, isLocalOnly: true },
  14: { icons: 4, isShadow: true, isLocalOnly: true },
  15: { icons: 5, isShadow: true, isLocalOnly: true },
  16: { icons: 6, isMega: true, isMegaEnhanced: true },
  17: { icons: 6, isMega: true, isMegaEnhanced: true },
  18: { icons: 6, isLocalOnly: true },
  19: { icons: 6, isLocalOnly: true },
}

type Rating = number | null | undefined

const getLevel = (rating: Rating): RaidLevel => RAID_LEVELS[rating ?? 0] ?? UNKNOWN

export const getRaidTierIconCount = (rating: Rating): number => getLevel(rating).icons
export const isMegaRaid = (rating: Rating): boolean => Boolean(getLevel(rating).isMega)
export const isShadowRaid = (rating: Rating): boolean => Boolean(getLevel(rating).isShadow)
export const isMegaEnhancedRaid = (rating: Rating): boolean => Boolean(getLevel(rating).isMegaEnhanced)
export const isLocalOnlyRaid = (rating: Rating): boolean => Boolean(getLevel(rating).isLocalOnly)
