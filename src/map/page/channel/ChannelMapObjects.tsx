import { useState } from 'react'
import { graphql } from 'react-relay'
import type { ChannelMapObjects_mapObject$data } from '@/__generated__/ChannelMapObjects_mapObject.graphql'
import type { MapObjectMarkerRenderer_me$key } from '@/__generated__/MapObjectMarkerRenderer_me.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import type { MapBorder } from '@/map/engine/overlay/createBorderLayer'
import { MapObjectDeckOverlay } from '@/map/engine/overlay/MapObjectDeckOverlay'
import { useMapEvent, useMapPage } from '../root/MapPageContext'
import { type MarkerLook, Markers } from './Markers'
import { SelectedMarker } from './SelectedMarker'

/** More markers would hide the map, and each other, and make it slow. From then on they are dots. */
const MOST_MARKERS = 150

// The queries of channels spread it unmasked: what is drawn is filtered first.
void graphql`
  fragment ChannelMapObjects_mapObject on MapObject {
    id
    mrlRoute {
      startPoi {
        fortId
      }
    }
    ...FilterableMapObject_mapObject @relay(mask: false)
    ...MapObjectOverlayBase_mapObjects
    ...MapObjectMarkerRenderer_mapObject
    ...MrlGroupedRouteMarkerWrapper_mapObjects
  }
`

/** Something that a channel has on the map. */
export type ChannelMapObject = Omit<ChannelMapObjects_mapObject$data, ' $fragmentType'>

interface Props {
  mapObjects: readonly ChannelMapObject[]
  me: MapObjectMarkerRenderer_me$key
  border: MapBorder
  /** How the marker of an object differs from the usual one; null leaves it out. */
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

/** Draws what a channel has on the map: dots from afar, a marker for each thing from near. */
export function ChannelMapObjects({ mapObjects, me, border, getMarkerLook }: Props) {
  const { selectedMapObjectId, selectMapObject } = useMapPage()
  const areDots = useIsZoomedOut() || mapObjects.length > MOST_MARKERS
  return (
    <>
      <MapObjectDeckOverlay
        mapObjects={mapObjects}
        clustersVisible={areDots}
        selectedMapObjectId={selectedMapObjectId ?? undefined}
        border={border}
        onClick={selectMapObject}
      />
      {!areDots && <Markers mapObjects={mapObjects} me={me} getLook={getMarkerLook} />}
      {selectedMapObjectId && !mapObjects.some(({ id }) => id === selectedMapObjectId) && (
        <SelectedMarker key={selectedMapObjectId} mapObjectId={selectedMapObjectId} />
      )}
    </>
  )
}
