/** A boss to choose from. Its name and picture are empty if the game provides none. */
export interface NearbyBoss {
  readonly name: string
  readonly imageUrl: string
  readonly tier: number
  /** Whether it has its gigantic form. Only bosses of big battles have one. */
  readonly isThv?: boolean
}

export type RaidFilterType = 'ACTIVE_RAID' | 'EGG'

/** NONE stands for a place without a battle. */
export type MaxFilterType = 'NONE' | 'ORM' | 'THV'

interface RouteTag {
  readonly key: string
  /** The text that stands for the tag in a route's `tagList`. */
  readonly translation: string
}

/** What can be chosen within the filters. An empty list has no effect. */
export interface MapFilterChoices {
  readonly RAIDS: {
    readonly raidTypes: readonly RaidFilterType[]
    readonly raidTiers: readonly number[]
    readonly raidMorlet: readonly NearbyBoss[]
  }
  readonly MAX: {
    readonly maxTypes: readonly MaxFilterType[]
    readonly maxTiers: readonly number[]
    readonly maxMorlet: readonly NearbyBoss[]
  }
  readonly THV: { readonly maxMorlet: readonly NearbyBoss[] }
  readonly ORM: { readonly maxTiers: readonly number[]; readonly maxMorlet: readonly NearbyBoss[] }
  readonly ROUTES: {
    readonly minRouteLengthKm: number
    readonly maxRouteLengthKm: number
    readonly reversible: boolean
    readonly showGyms: boolean
    readonly tags: readonly RouteTag[]
  }
}

export const ROUTE_LENGTH_MIN_KM = 0
export const ROUTE_LENGTH_MAX_KM = 20

export const NO_MAP_FILTER_CHOICES: MapFilterChoices = {
  RAIDS: { raidTypes: [], raidTiers: [], raidMorlet: [] },
  MAX: { maxTypes: [], maxTiers: [], maxMorlet: [] },
  THV: { maxMorlet: [] },
  ORM: { maxTiers: [], maxMorlet: [] },
  ROUTES: {
    minRouteLengthKm: ROUTE_LENGTH_MIN_KM,
    maxRouteLengthKm: ROUTE_LENGTH_MAX_KM,
    reversible: false,
    showGyms: false,
    tags: [],
  },
}
