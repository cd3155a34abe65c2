import { graphql } from 'react-relay'
import type { OpenMrlButton_mapObject$key } from '@/__generated__/OpenMrlButton_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  mapObject: OpenMrlButton_mapObject$key
  /** Lets taps through to the card under it. */
  disableClick?: boolean
}

/** Opens a place in the creature game. */
export function OpenMrlButton(props: Props) {
  const mapObject = useFragmentData(
    graphql`
      fragment OpenMrlButton_mapObject on MapObject {
        id
      }
    `,
    props.mapObject,
  )
  return mapObject && null
}
