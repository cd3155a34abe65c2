import { graphql } from 'react-relay'
import type { ParkCardView_mapObject$key } from '@/__generated__/ParkCardView_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  mapObject: ParkCardView_mapObject$key
}

/** A park. */
export function ParkCardView(props: Props) {
  const { park } = useFragmentData(
    graphql`
      fragment ParkCardView_mapObject on MapObject {
        park {
          poiName
        }
      }
    `,
    props.mapObject,
  )
  if (!park) return null
  return (
    <CardSurface>
      <MapObjectListItem title={park.poiName} />
    </CardSurface>
  )
}
