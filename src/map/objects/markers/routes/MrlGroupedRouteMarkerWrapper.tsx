import { graphql } from 'react-relay'
import type { MrlGroupedRouteMarkerWrapper_mapObjects$key } from '@/__generated__/MrlGroupedRouteMarkerWrapper_mapObjects.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { MrlRouteMarker } from './MrlRouteMarker'

interface Props {
  /** Routes that begin at the same stop. */
  mapObjects: MrlGroupedRouteMarkerWrapper_mapObjects$key
  selectedMapObjectId: string | null | undefined
  isVisible?: boolean
  /** A tap, with the id of the map object whose route the marker shows. */
  onSelect: (mapObjectId: string) => void
}

/** One marker for several routes: it shows the selected one, or the first. */
export function MrlGroupedRouteMarkerWrapper({ selectedMapObjectId, isVisible, onSelect, ...props }: Props) {
  const mapObjects = useFragmentData(
    graphql`
      fragment MrlGroupedRouteMarkerWrapper_mapObjects on MapObject @relay(plural: true) {
        id
        mrlRoute {
          ...MrlRouteMarker_mrlRoute
        }
      }
    `,
    props.mapObjects,
  )
  const selected = mapObjects.find(({ id }) => id === selectedMapObjectId)
  const shown = selected ?? mapObjects[0]
  if (!shown?.mrlRoute) return null
  return (
    <MrlRouteMarker
      key={shown.id}
      mrlRoute={shown.mrlRoute}
      selected={Boolean(selected)}
      isVisible={isVisible}
      groupedCount={mapObjects.length}
      onClick={() => onSelect(shown.id)}
    />
  )
}
