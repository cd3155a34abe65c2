import { graphql } from 'react-relay'
import type { ARDropPreviewCard_mapObject$key } from '@/__generated__/ARDropPreviewCard_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { CardSurface } from '../parts/CardSurface'
import { MapObjectListItem } from '../parts/MapObjectListItem'

interface Props {
  mapObject: ARDropPreviewCard_mapObject$key
}

/** A scene that can be seen through the camera by whoever stands near it. */
export function ARDropPreviewCard(props: Props) {
  const { webAR } = useFragmentData(
    graphql`
      fragment ARDropPreviewCard_mapObject on MapObject {
        webAR {
          name
        }
      }
    `,
    props.mapObject,
  )
  if (!webAR) return null
  return (
    <CardSurface>
      <MapObjectListItem title={webAR.name} />
    </CardSurface>
  )
}
