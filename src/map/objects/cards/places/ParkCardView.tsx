import { graphql } from 'react-relay'
import type { ParkCardView_mapObject$key } from '@/__generated__/ParkCardView_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { ParkCard } from './ParkCard'

export function ParkCardView({ mapObject }: { mapObject: ParkCardView_mapObject$key }) {
  const { park } = useFragmentData(
    graphql`
      fragment ParkCardView_mapObject on MapObject {
        park {
          poiName
          location {
            latitude
            longitude
          }
        }
      }
    `,
    mapObject,
  )
  return park && <ParkCard name={park.poiName} location={park.location} />
}
