import { graphql } from 'react-relay'
import type { GenericPreviewCard_mapObject$key } from '@/__generated__/GenericPreviewCard_mapObject.graphql'
import type { GenericPreviewCard_me$key } from '@/__generated__/GenericPreviewCard_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  mapObject: GenericPreviewCard_mapObject$key
  me: GenericPreviewCard_me$key
}

/** A place that a game or a live event has put on the map. */
export function GenericPreviewCard(props: Props) {
  const { generic } = useFragmentData(
    graphql`
      fragment GenericPreviewCard_mapObject on MapObject {
        generic {
          name
        }
      }
    `,
    props.mapObject,
  )
  useFragmentData(
    graphql`
      fragment GenericPreviewCard_me on User {
        id
      }
    `,
    props.me,
  )
  if (!generic) return null
  return (
    <CardSurface>
      <MapObjectListItem title={generic.name} />
    </CardSurface>
  )
}
