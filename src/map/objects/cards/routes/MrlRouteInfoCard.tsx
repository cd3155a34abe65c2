import { graphql } from 'react-relay'
import type { MrlRouteInfoCard_mapObject$key } from '@/__generated__/MrlRouteInfoCard_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  mapObject: MrlRouteInfoCard_mapObject$key
  /** A tap on the card, where the card stands in a list. */
  onCardClick?: () => void
}

/** A route of the creature game: how long it is, and where it begins. */
export function MrlRouteInfoCard(props: Props) {
  const { mrlRoute } = useFragmentData(
    graphql`
      fragment MrlRouteInfoCard_mapObject on MapObject {
        mrlRoute {
          name
        }
      }
    `,
    props.mapObject,
  )
  if (!mrlRoute) return null
  return (
    <CardSurface>
      <MapObjectListItem title={mrlRoute.name} />
    </CardSurface>
  )
}
