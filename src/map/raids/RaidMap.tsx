import { useEffect, useEffectEvent } from 'react'
import { getBoundsOfPlaces } from '@/core/geo/bounds'
import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { MapContainer } from '../engine/MapContainer'
import { useMapInstance } from '../engine/MapInstanceContext'
import { MapMarkerOverlay } from '../engine/markers/MapMarkerOverlay'
import { MapMarkerZIndex } from '../engine/markers/MapMarkerZIndex'
import { BossPin } from './BossPin'
import styles from './RaidMap.module.css'

interface RaidOnMap {
  /** The gym's id on the map. */
  id: string
  place: LatLng
  bossImageUrl: string | null | undefined
}

interface Props {
  /** At least one. */
  raids: readonly RaidOnMap[]
  selectedId?: string
  /** A tap on a boss. */
  onSelect: (id: string) => void
}

/** Shows all raids and the person at first, then each raid that is selected. */
function ShowRaids({ raids, selectedId }: Omit<Props, 'onSelect'>) {
  const { camera } = useMapInstance()
  const { getKnownPosition } = useCurrentLocation()
  const showAll = useEffectEvent(() => {
    const here = toLatLng(getKnownPosition()?.coords)
    const { sw, ne } = getBoundsOfPlaces([...raids.map(({ place }) => place), ...(here ? [here] : [])])
    // The bosses are drawn above their places.
    const room = (ne.lat - sw.lat) * 0.35
    camera?.fitBounds({ sw, ne: { ...ne, lat: ne.lat + room } })
  })
  const showSelected = useEffectEvent(() => {
    const selected = raids.find(({ id }) => id === selectedId)
    if (selected) camera?.flyTo(selected.place)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once the map is there
  useEffect(() => showAll(), [camera])
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs whenever another raid is selected
  useEffect(() => showSelected(), [camera, selectedId])
  return null
}

/** Raids to choose from, on a map that fills the element around it. */
export default function RaidMap({ raids, selectedId, onSelect }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.box}>
      <MapContainer
        showCurrentDeviceLocation
        options={{ center: raids[0]!.place, zoom: 15, maxZoom: 17, isFixed: true }}
      >
        <ShowRaids raids={raids} selectedId={selectedId} />
        {raids.map(({ id, place, bossImageUrl }) => (
          <MapMarkerOverlay
            key={id}
            position={place}
            anchor="bottom"
            selected={id === selectedId}
            zIndex={MapMarkerZIndex.MRL_GYM_WITH_RAID}
          >
            <button
              type="button"
              className={styles.marker}
              aria-label={t('MAP_MARKER_RAID_BOSS')}
              aria-pressed={id === selectedId}
              onClick={() => onSelect(id)}
            >
              <BossPin bossImageUrl={bossImageUrl} isSelected={id === selectedId} />
            </button>
          </MapMarkerOverlay>
        ))}
      </MapContainer>
    </div>
  )
}
