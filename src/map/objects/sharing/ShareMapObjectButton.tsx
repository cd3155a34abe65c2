import { graphql } from 'react-relay'
import type { ShareMapObjectButton_mapObject$key } from '@/__generated__/ShareMapObjectButton_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  mapObject: ShareMapObjectButton_mapObject$key
}

/** Shares something of the map into a conversation, or its link out of the app. */
export function ShareMapObjectButton(props: Props) {
  const mapObject = useFragmentData(
    graphql`
      fragment ShareMapObjectButton_mapObject on MapObject {
        id
      }
    `,
    props.mapObject,
  )
  return mapObject && null
}
