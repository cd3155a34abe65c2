import { graphql } from 'react-relay'
import type { RouteEndMarker_mrlRoute$key } from '@/__generated__/RouteEndMarker_mrlRoute.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { MrlRouteMarker } from './MrlRouteMarker'

/** Where the selected route ends, unless it leads back to its start. */
export function RouteEndMarker(props: { mrlRoute: RouteEndMarker_mrlRoute$key }) {
  const mrlRoute = useFragmentData(
    graphql`
      fragment RouteEndMarker_mrlRoute on MRLRoute {
        startPoi {
          fortId
        }
        endPoi {
          fortId
        }
        ...MrlRouteMarker_mrlRoute
      }
    `,
    props.mrlRoute,
  )
  const isLoop = mrlRoute.startPoi.fortId === mrlRoute.endPoi.fortId
  return isLoop ? null : <MrlRouteMarker mrlRoute={mrlRoute} selected isEndpoint />
}
