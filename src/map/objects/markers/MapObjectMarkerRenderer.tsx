import { graphql } from 'react-relay'
import type { MapObjectMarkerRenderer_mapObject$key } from '@/__generated__/MapObjectMarkerRenderer_mapObject.graphql'
import type { MapObjectMarkerRenderer_me$key } from '@/__generated__/MapObjectMarkerRenderer_me.graphql'
import { toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { MapMarkerOverlay } from '@/map/engine/markers/MapMarkerOverlay'
import { MapMarkerZIndex } from '@/map/engine/markers/MapMarkerZIndex'

interface Props {
  mapObject: MapObjectMarkerRenderer_mapObject$key
  me: MapObjectMarkerRenderer_me$key
  selected: boolean
  /** A tap on the marker. */
  onSelect: () => void
}

/** The marker of one map object, as its kind has it. */
export function MapObjectMarkerRenderer({ selected, onSelect, ...props }: Props) {
  const mapObject = useFragmentData(
    graphql`
      fragment MapObjectMarkerRenderer_mapObject on MapObject {
        id
        mapObjectType
        mrlGym {
          location {
            latitude
            longitude
          }
        }
      }
    `,
    props.mapObject,
  )
  useFragmentData(
    graphql`
      fragment MapObjectMarkerRenderer_me on User {
        id
      }
    `,
    props.me,
  )
  const position = toLatLng(mapObject.mrlGym?.location)
  return (
    position && (
      <MapMarkerOverlay position={position} selected={selected} zIndex={MapMarkerZIndex.MRL_BASE_GYM}>
        <button type="button" onClick={onSelect}>
          {mapObject.mapObjectType}
        </button>
      </MapMarkerOverlay>
    )
  )
}
