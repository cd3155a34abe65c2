import { graphql } from 'react-relay'
import type { PublicParkCardView_park$key } from '@/__generated__/PublicParkCardView_park.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { ParkCard } from '@/map/objects/cards/places/ParkCard'

export function PublicParkCardView(props: { park: PublicParkCardView_park$key }) {
  const { poiName, location } = useFragmentData(
    graphql`
      fragment PublicParkCardView_park on Park {
        poiName
        location {
          latitude
          longitude
        }
      }
    `,
    props.park,
  )
  return <ParkCard name={poiName} location={location} />
}
