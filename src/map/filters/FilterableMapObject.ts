import { graphql } from 'react-relay'
import type { FilterableMapObject_mapObject$data } from '@/__generated__/FilterableMapObject_mapObject.graphql'

// Queries spread this fragment with `@relay(mask: false)`, so that they can pass their objects to the filters.
void graphql`
  fragment FilterableMapObject_mapObject on MapObject {
    mapObjectType
    mrlGym {
      beacons {
        id
      }
      raid {
        rating
        bossName
        bossImageUrl
      }
    }
    mrlPowerspot {
      maxBattle {
        rating
        bossName
        bossImageUrl
      }
      overrideMaxBattle {
        openTime
        rating
        bossName
        bossImageUrl
      }
      overrideBattleStartMinutes
      overrideBattleEndMinutes
    }
    mrlRoute {
      distanceMeters
      reversible
      tagList
    }
  }
`

/** What the filters read from a map object. */
export type FilterableMapObject = Omit<FilterableMapObject_mapObject$data, ' $fragmentType'>
