import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react'
import { AppConfig } from '@/core/config/AppConfig'
import { EventEmitter } from '@/core/events/EventEmitter'
import { MAP_MAX_ZOOM, MAP_MIN_ZOOM } from '@/core/geo/mapDefaults'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { MapContainer, type MapViewport } from '@/map/engine/MapContainer'
import { type MapPage, MapPageContext } from '@/map/MapPageContext'
import { LocateControl } from '@/map/page/root/LocateControl'
import { MapCorner } from '@/map/page/root/MapCorner'
import { MapFoot } from '@/map/page/root/MapFoot'
import { readLastPlace } from '@/map/readLastPlace'
import { FullScreenButton } from './FullScreenButton'
import { MAP_CARD_ID } from './MapCardPlace'
import styles from './PublicMap.module.css'

export const START_ZOOM = 15

interface Props {
  /** What is on the map. The viewport is undefined until the map has opened. */
  children: (viewport: MapViewport | undefined) => ReactNode
}

/** A map that fills the page. It opens where the device last was, and then moves to where it is. */
export function PublicMap({ children }: Props) {
  const { getCurrentPosition } = useCurrentLocation()
  const [mapEvents] = useState(() => new EventEmitter())
  const [center] = useState(readLastPlace)
  const [viewport, setViewport] = useState<MapViewport>()
  const [selectedMapObjectId, setSelectedMapObjectId] = useState<string | null>(null)
  const latestViewport = useRef<MapViewport>(undefined)
  const cardRef = useRef<HTMLDivElement>(null)
  useEffect(() => void getCurrentPosition(), [getCurrentPosition])

  const [actions] = useState(() => ({
    getViewport: () => latestViewport.current,
    selectMapObject: (id: string) => setSelectedMapObjectId(id),
    resetMapSelection: () => setSelectedMapObjectId(null),
  }))
  const page = useMemo(
    (): MapPage => ({
      ...actions,
      mapEvents,
      cardRef,
      opensAtDevice: true,
      selectedMapObjectId,
      groupedMapObjectIds: [],
    }),
    [actions, mapEvents, selectedMapObjectId],
  )
  return (
    <MapPageContext value={page}>
      <main className={styles.page}>
        <MapContainer
          options={{
            center,
            zoom: START_ZOOM,
            minZoom: MAP_MIN_ZOOM,
            maxZoom: MAP_MAX_ZOOM,
            mapId: AppConfig.get('QUILLMAR_PUBLIC_COMMUNITY_AMBASSADOR_MAP_ID') || undefined,
          }}
          autoCenteringEnabled
          showCurrentDeviceLocation
          onPredicted={(predicted) => {
            latestViewport.current = predicted
          }}
          onIdle={(latest) => {
            latestViewport.current = latest
            setViewport(latest)
            mapEvents.dispatch('idle')
          }}
          onDragStart={() => mapEvents.dispatch('drag')}
          onZoomChanged={(zoom) => mapEvents.dispatch('zoom', zoom)}
          onClick={actions.resetMapSelection}
        >
          <MapCorner at="end">
            <FullScreenButton />
          </MapCorner>
          <MapFoot tools={<LocateControl showZoomControls />}>
            <div id={MAP_CARD_ID} />
          </MapFoot>
          <div className={styles.failure}>{children(viewport)}</div>
        </MapContainer>
      </main>
    </MapPageContext>
  )
}
