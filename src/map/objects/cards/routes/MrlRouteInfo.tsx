import { graphql } from 'react-relay'
import type { MrlRouteInfo_mapObject$key } from '@/__generated__/MrlRouteInfo_mapObject.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useIsExperimentEnabled } from '@/core/storage/useIsExperimentEnabled'
import { MrlRouteMarker } from '../../markers/routes/MrlRouteMarker'
import { MrlRoutePath } from '../../markers/routes/MrlRoutePath'
import { MrlRouteInfoCard } from './MrlRouteInfoCard'

/** The selected route: its card, and on the map its way and where it ends. */
export function MrlRouteInfo(props: { mapObject: MrlRouteInfo_mapObject$key }) {
  const mapObject = useFragmentData(
    graphql`
      fragment MrlRouteInfo_mapObject on MapObject {
        mrlRoute {
          startPoi {
            fortId
          }
          endPoi {
            fortId
          }
          ...MrlRoutePath_mrlRoute
          ...MrlRouteMarker_mrlRoute
        }
        ...MrlRouteInfoCard_mapObject
      }
    `,
    props.mapObject,
  )
  const isDrawnInWebGL = useIsExperimentEnabled('webglMap')
  const { mrlRoute } = mapObject
  if (!mrlRoute) return null
  const isLoop = mrlRoute.startPoi.fortId === mrlRoute.endPoi.fortId
  // The WebGL overlay already draws the end of the route.
  const hasEndMarker = !isLoop && !isDrawnInWebGL
  return (
    <>
      <MrlRouteInfoCard mapObject={mapObject} />
      <MrlRoutePath mrlRoute={mrlRoute} />
      {hasEndMarker && <MrlRouteMarker mrlRoute={mrlRoute} selected isEndpoint />}
    </>
  )
}
