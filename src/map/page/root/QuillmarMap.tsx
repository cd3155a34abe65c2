import { type PropsWithChildren, useEffect, useMemo, useRef, useState } from 'react'
import { EventEmitter } from '@/core/events/EventEmitter'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { MAP_DEFAULT_ZOOM, MAP_MAX_ZOOM, MAP_MIN_ZOOM } from '@/core/geo/mapDefaults'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'
import { MapContainer, type MapViewport } from '../../engine/MapContainer'
import type { MapProvider } from '../../engine/providers/MapAdapter'
import { type MapPage, MapPageContext } from '../../MapPageContext'
import { readLastPlace } from '../../readLastPlace'
import { FollowAddress } from './FollowAddress'
import { LazySelectedCard } from './LazySelectedCard'
import { readMapPosition } from './readMapPosition'
import { useMapAddress } from './useMapAddress'

const KEYS = QueryKeys.map

interface Props extends PropsWithChildren {
  provider: MapProvider
  /** The id of the map style that the channel has chosen. */
  mapId: string | undefined
  /** When it changes, the selection ends. */
  realityChannelId: string
}

/** The map of the first tab. The page's address says what it shows, and which of its objects is selected. */
export function QuillmarMap({ provider, mapId, realityChannelId, children }: Props) {
  const { search } = useRouter().location
  const { isInteractive } = useQuillmarPage()
  const { getMapPageSetting } = useClientSettings()
  const writeAddress = useMapAddress()
  const [mapEvents] = useState(() => new EventEmitter())
  const [start] = useState(() => readMapPosition(search))
  const [groupedMapObjectIds, setGroupedMapObjectIds] = useState<readonly string[]>([])
  const viewport = useRef<MapViewport>(undefined)
  const cardRef = useRef<HTMLDivElement>(null)
  const selectedMapObjectId = new URLSearchParams(search).get(KEYS.mapObjId) || null

  const actions = useMemo(() => {
    const select = (id: string | null, groupedIds: readonly string[] = []) => {
      setGroupedMapObjectIds(groupedIds)
      writeAddress({ [KEYS.mapObjId]: id })
    }
    return {
      mapEvents,
      cardRef,
      getViewport: () => viewport.current,
      selectMapObject: select,
      resetMapSelection: () => select(null),
    }
  }, [mapEvents, writeAddress])
  const page = useMemo(
    (): MapPage => ({ ...actions, opensAtDevice: !start.center, selectedMapObjectId, groupedMapObjectIds }),
    [actions, start, selectedMapObjectId, groupedMapObjectIds],
  )

  // If a link has selected an object, loads the code of its card at once instead of after the map's objects.
  const isSelected = selectedMapObjectId !== null
  useEffect(() => {
    if (isSelected) LazySelectedCard.preload().catch(() => {})
  }, [isSelected])

  const shownChannelId = useRef(realityChannelId)
  useEffect(() => {
    if (shownChannelId.current !== realityChannelId) actions.resetMapSelection()
    shownChannelId.current = realityChannelId
  }, [realityChannelId, actions])

  const rest = (latest: MapViewport) => {
    viewport.current = latest
    const { center, zoomLevel } = latest
    writeAddress({ [KEYS.lat]: center.lat, [KEYS.lng]: center.lng, [KEYS.zoomLevel]: zoomLevel })
    mapEvents.dispatch('idle')
  }

  return (
    <MapPageContext value={page}>
      <MapContainer
        provider={provider}
        options={{
          mapId,
          center: start.center ?? readLastPlace(),
          zoom: start.zoom ?? (getMapPageSetting('mapDefaultZoomLvl') || MAP_DEFAULT_ZOOM),
          minZoom: getMapPageSetting('mapMinZoomLvl') ?? MAP_MIN_ZOOM,
          maxZoom: getMapPageSetting('mapMaxZoomLvl') ?? MAP_MAX_ZOOM,
        }}
        autoCenteringEnabled={!start.center}
        showCurrentDeviceLocation
        watchDeviceLocation={isInteractive}
        onPredicted={(predicted) => {
          viewport.current = predicted
        }}
        onIdle={rest}
        onDragStart={() => mapEvents.dispatch('drag')}
        onZoomChanged={(zoom) => mapEvents.dispatch('zoom', zoom)}
        onClick={() => (selectedMapObjectId ? page.resetMapSelection() : mapEvents.dispatch('click'))}
      >
        <FollowAddress />
        {children}
      </MapContainer>
    </MapPageContext>
  )
}
