import { graphql } from 'react-relay'
import type { MrlRouteInfo_mapObject$key } from '@/__generated__/MrlRouteInfo_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useIsExperimentEnabled } from '@/core/storage/useIsExperimentEnabled'
import { MrlRoutePath } from '../../markers/routes/MrlRoutePath'
import { RouteEndMarker } from '../../markers/routes/RouteEndMarker'
import { MrlRouteInfoCard } from './MrlRouteInfoCard'

/** The selected route: its card, and its path and its end on the map. */
export function MrlRouteInfo(props: { mapObject: MrlRouteInfo_mapObject$key }) {
  const mapObject = useFragmentData(
    graphql`
      fragment MrlRouteInfo_mapObject on MapObject {
        mrlRoute {
          ...MrlRoutePath_mrlRoute
          ...RouteEndMarker_mrlRoute
        }
        ...MrlRouteInfoCard_mapObject
      }
    `,
    props.mapObject,
  )
  const isDrawnInWebGL = useIsExperimentEnabled('webglMap')
  const { mrlRoute } = mapObject
  if (!mrlRoute) return null
  return (
    <>
      <MrlRouteInfoCard mapObject={mapObject} />
      <MrlRoutePath mrlRoute={mrlRoute} />
      {/* The WebGL overlay draws the end itself, or `SelectedMarker` does. */}
      {!isDrawnInWebGL && <RouteEndMarker mrlRoute={mrlRoute} />}
    </>
  )
}
