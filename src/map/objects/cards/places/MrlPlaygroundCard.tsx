import { graphql } from 'react-relay'
import type { MrlPlaygroundCard_mapObject$key } from '@/__generated__/MrlPlaygroundCard_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  mapObject: MrlPlaygroundCard_mapObject$key
}

/** A playground of the creature game. */
export function MrlPlaygroundCard(props: Props) {
  const { mrlNimbraSocial } = useFragmentData(
    graphql`
      fragment MrlPlaygroundCard_mapObject on MapObject {
        mrlNimbraSocial {
          name
        }
      }
    `,
    props.mapObject,
  )
  if (!mrlNimbraSocial) return null
  return (
    <CardSurface>
      <MapObjectListItem title={mrlNimbraSocial.name} />
    </CardSurface>
  )
}
