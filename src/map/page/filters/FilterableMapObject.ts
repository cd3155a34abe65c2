interface MaxBattle {
  readonly rating: string
  readonly bossName: string
  readonly bossImageUrl: string | null | undefined
}

/** What the filters read of a map object. None of it may be left out of a query: the filter would find nothing. */
export interface FilterableMapObject {
  readonly mapObjectType: string
  readonly mrlGym:
    | {
        readonly beacons: readonly unknown[]
        readonly raid:
          | {
              readonly rating: number
              readonly bossName: string
              readonly bossImageUrl: string | null | undefined
            }
          | null
          | undefined
      }
    | null
    | undefined
  readonly mrlPowerspot:
    | {
        readonly maxBattle: MaxBattle | null | undefined
        readonly overrideMaxBattle:
          | (MaxBattle & { readonly openTime: string | null | undefined })
          | null
          | undefined
        readonly overrideBattleStartMinutes: number | null | undefined
        readonly overrideBattleEndMinutes: number | null | undefined
      }
    | null
    | undefined
  readonly mrlRoute:
    | {
        readonly distanceMeters: number
        readonly reversible: boolean
        readonly tagList: readonly string[]
      }
    | null
    | undefined
}
