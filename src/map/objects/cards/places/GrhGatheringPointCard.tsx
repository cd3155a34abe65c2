import { graphql } from 'react-relay'
import type { GrhGatheringPointCard_mapObject$key } from '@/__generated__/GrhGatheringPointCard_mapObject.graphql'
import type { GrhGatheringPointCard_me$key } from '@/__generated__/GrhGatheringPointCard_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  mapObject: GrhGatheringPointCard_mapObject$key
  me: GrhGatheringPointCard_me$key
}

/** A place of the monster game where hunters meet. */
export function GrhGatheringPointCard(props: Props) {
  const { grhGatheringPoint } = useFragmentData(
    graphql`
      fragment GrhGatheringPointCard_mapObject on MapObject {
        grhGatheringPoint {
          name
        }
      }
    `,
    props.mapObject,
  )
  useFragmentData(
    graphql`
      fragment GrhGatheringPointCard_me on User {
        id
      }
    `,
    props.me,
  )
  if (!grhGatheringPoint) return null
  return (
    <CardSurface>
      <MapObjectListItem title={grhGatheringPoint.name} />
    </CardSurface>
  )
}
