import { sortBy } from 'es-toolkit'
import { useEffect, useMemo, useRef, useState } from 'react'
import { graphql } from 'react-relay'
import type { ChannelMapObjects_mapObject$data } from '@/__generated__/ChannelMapObjects_mapObject.graphql'
import type { GymFlareTimer_me$key } from '@/__generated__/GymFlareTimer_me.graphql'
import type { MapObjectMarkerRenderer_me$key } from '@/__generated__/MapObjectMarkerRenderer_me.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { toLatLng } from '@/core/geo/LatLng'
import { useRefreshAfterAbsence } from '@/core/graphql/useRefreshAfterAbsence'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'
import { useIsExperimentEnabled } from '@/core/storage/useIsExperimentEnabled'
import type { MapBorder } from '../../engine/overlay/createBorderLayer'
import { filterMapObjectsForMarkers } from '../../engine/overlay/filterMapObjectsForMarkers'
import { getMapObjectPosition } from '../../engine/overlay/getMapObjectPosition'
import { MapObjectDeckOverlay } from '../../engine/overlay/MapObjectDeckOverlay'
import { useMapEvent, useMapPage } from '../../MapPageContext'
import { GymTimers } from '../../objects/markers/gyms/GymTimers'
import { KeepSelectionVisible } from './KeepSelectionVisible'
import { type MarkerLook, Markers } from './Markers'
import { SelectedMarker } from './SelectedMarker'

/** Above this number, all objects are drawn as dots: more markers would be slow and hide the map and each other. */
const MAX_MARKERS = 150

// The queries of channels spread this fragment with `@relay(mask: false)`, since they filter objects before drawing
// them.
void graphql`
  fragment ChannelMapObjects_mapObject on MapObject {
    id
    post {
      author {
        id
      }
    }
    mrlRoute {
      startPoi {
        fortId
      }
    }
    grhGatheringPoint {
      location {
        latitude
        longitude
      }
    }
    ...FilterableMapObject_mapObject @relay(mask: false)
    ...getMapObjectPosition_mapObject @relay(mask: false)
    ...MapObjectOverlayBase_mapObjects
    ...MapObjectMarkerRenderer_mapObject
    ...MrlGroupedRouteMarkerWrapper_mapObjects
    ...GymTimers_mapObjects
  }
`

/** Something that a channel has on the map. */
export type ChannelMapObject = Omit<ChannelMapObjects_mapObject$data, ' $fragmentType'>

interface Props {
  mapObjects: readonly ChannelMapObject[]
  me: MapObjectMarkerRenderer_me$key & GymFlareTimer_me$key
  border: MapBorder
  /** What is different about the marker of an object; null leaves the marker out. */
  getMarkerLook?: (mapObject: ChannelMapObject) => MarkerLook | null
}

/** Whether the map shows too much of the world for a marker for each thing. */
function useIsZoomedOut(): boolean {
  const { getViewport } = useMapPage()
  const { getMapPageSetting } = useClientSettings()
  const fullZoom = getMapPageSetting('mapMinZoomLvlNonClusterableMapObjects') ?? 0
  const [isZoomedOut, setIsZoomedOut] = useState(() => (getViewport()?.zoomLevel ?? 0) < fullZoom)
  useMapEvent('zoom', (zoom) => setIsZoomedOut(zoom < fullZoom))
  return isZoomedOut
}

const NOTHING: readonly never[] = []

/** Draws what a channel has on the map: dots when zoomed out, a marker for each thing when zoomed in. */
export function ChannelMapObjects({ me, border, getMarkerLook, ...props }: Props) {
  const { selectedMapObjectId, selectMapObject } = useMapPage()
  const hasIcons = useIsExperimentEnabled('webglMap')
  const isZoomedOut = useIsZoomedOut()
  // Responses contain the same objects in varying order. Without sorting, they would be drawn again.
  const mapObjects = useMemo(() => sortBy(props.mapObjects, ['id']), [props.mapObjects])
  useRefreshAfterAbsence()
  // Push messages add and remove flares. Those sent while the connection was down are lost, so this loads again.
  useTopicRefresh(useMyTopicId())
  const marked = useMemo(
    () => filterMapObjectsForMarkers(mapObjects, hasIcons, isZoomedOut),
    [mapObjects, hasIcons, isZoomedOut],
  )
  const drawnGyms = useMemo(
    () => (hasIcons ? mapObjects.filter(({ mapObjectType }) => mapObjectType === 'MRL_GYM') : []),
    [mapObjects, hasIcons],
  )
  const areDots = isZoomedOut || marked.length > MAX_MARKERS
  // The code that draws the dots can take seconds to load. Until it has drawn the first ones, the markers stay.
  const [canDrawDots, setCanDrawDots] = useState(false)
  const formerlyMarked = useRef<typeof marked>(NOTHING)
  const withMarker = !areDots ? marked : canDrawDots ? NOTHING : formerlyMarked.current
  useEffect(() => {
    formerlyMarked.current = withMarker
  }, [withMarker])
  const selected = mapObjects.find(({ id }) => id === selectedMapObjectId)
  const place = selected && (getMapObjectPosition(selected) ?? toLatLng(selected.grhGatheringPoint?.location))
  return (
    <>
      <MapObjectDeckOverlay
        mapObjects={mapObjects}
        clustersVisible={areDots}
        selectedMapObjectId={selectedMapObjectId ?? undefined}
        border={border}
        onClick={selectMapObject}
        onDrawn={() => areDots && setCanDrawDots(true)}
      />
      <Markers mapObjects={withMarker} me={me} getLook={getMarkerLook} />
      {!areDots && drawnGyms.length > 0 && <GymTimers mapObjects={drawnGyms} me={me} />}
      {place && <KeepSelectionVisible key={selected.id} place={place} />}
      {selectedMapObjectId && !selected && (
        <SelectedMarker key={selectedMapObjectId} mapObjectId={selectedMapObjectId} />
      )}
    </>
  )
}
