import { graphql } from 'react-relay'
import type { MrlRouteInfo_mapObject$key } from '@/__generated__/MrlRouteInfo_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { MrlRouteInfoCard } from './MrlRouteInfoCard'

/** The selected route: its card, and on the map its way and where it ends. */
export function MrlRouteInfo(props: { mapObject: MrlRouteInfo_mapObject$key }) {
  const mapObject = useFragmentData(
    graphql`
      fragment MrlRouteInfo_mapObject on MapObject {
        ...MrlRouteInfoCard_mapObject
      }
    `,
    props.mapObject,
  )
  return <MrlRouteInfoCard mapObject={mapObject} />
}
