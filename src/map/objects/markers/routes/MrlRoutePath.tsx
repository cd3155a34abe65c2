import { useLayoutEffect, useMemo } from 'react'
import { graphql } from 'react-relay'
import type { MrlRoutePath_mrlRoute$key } from '@/__generated__/MrlRoutePath_mrlRoute.graphql'
import { toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isDefined } from '@/core/state/isDefined'
import { useMapInstance } from '../../../engine/MapInstanceContext'

const RIM = { color: '#ffffff', width: 8 }
const LINE = { color: '#4b5e78', width: 5 }

/** The path of a route, as a line on the map. Stops and points without a known position are left out. */
export function MrlRoutePath(props: { mrlRoute: MrlRoutePath_mrlRoute$key }) {
  const { map } = useMapInstance()
  const { startPoi, endPoi, locationList } = useFragmentData(
    graphql`
      fragment MrlRoutePath_mrlRoute on MRLRoute {
        startPoi {
          location {
            latitude
            longitude
          }
        }
        endPoi {
          location {
            latitude
            longitude
          }
        }
        locationList {
          latitude
          longitude
        }
      }
    `,
    props.mrlRoute,
  )
  const path = useMemo(
    () => [startPoi.location, ...locationList, endPoi.location].map(toLatLng).filter(isDefined),
    [startPoi, endPoi, locationList],
  )
  useLayoutEffect(() => {
    if (path.length < 2) return
    const line = map?.addPath(path, [RIM, LINE])
    return () => line?.remove()
  }, [map, path])
  return null
}
