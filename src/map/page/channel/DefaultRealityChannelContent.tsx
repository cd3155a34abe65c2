import { uniqBy } from 'es-toolkit'
import { useState } from 'react'
import type { DefaultRealityChannelQR_Query$data } from '@/__generated__/DefaultRealityChannelQR_Query.graphql'
import type { MapObjectMarkerRenderer_me$key } from '@/__generated__/MapObjectMarkerRenderer_me.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import type { MapBorder } from '@/map/engine/overlay/createBorderLayer'
import { MapObjectDeckOverlay } from '@/map/engine/overlay/MapObjectDeckOverlay'
import { useMapFilters } from '../filters/MapFilterContext'
import { useMapEvent, useMapPage } from '../root/MapPageContext'
import { Markers } from './Markers'
import { SelectedMarker } from './SelectedMarker'
import { useRecentMapObjects } from './useRecentMapObjects'

type MapObject = NonNullable<
  DefaultRealityChannelQR_Query$data['realityChannelMapObjectsInLatLngBounds']
>[number]

const getId = ({ id }: MapObject) => id

/** More markers would hide the map, and each other, and make it slow. From then on they are dots. */
const MOST_MARKERS = 150

interface Props {
  mapObjects: readonly MapObject[]
  me: MapObjectMarkerRenderer_me$key
  border: MapBorder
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

/** What the channel has on the map: dots from afar, a marker for each thing from near. */
export function DefaultRealityChannelContent({ me, border, ...props }: Props) {
  const { selectedMapFilters } = useMapFilters()
  const { selectedMapObjectId, selectMapObject } = useMapPage()
  const isZoomedOut = useIsZoomedOut()
  const recent = useRecentMapObjects(props.mapObjects)
  const mapObjects = recent.length ? uniqBy([...props.mapObjects, ...recent], getId) : props.mapObjects
  const shown = selectedMapFilters.length
    ? uniqBy(
        selectedMapFilters.flatMap((filter) => filter.filterMapObjects(mapObjects)),
        getId,
      )
    : mapObjects
  const areDots = isZoomedOut || shown.length > MOST_MARKERS
  return (
    <>
      <MapObjectDeckOverlay
        mapObjects={shown}
        clustersVisible={areDots}
        selectedMapObjectId={selectedMapObjectId ?? undefined}
        border={border}
        onClick={selectMapObject}
      />
      {!areDots && <Markers mapObjects={shown} me={me} />}
      {selectedMapObjectId && !mapObjects.some(({ id }) => id === selectedMapObjectId) && (
        <SelectedMarker key={selectedMapObjectId} mapObjectId={selectedMapObjectId} />
      )}
    </>
  )
}
