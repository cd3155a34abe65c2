import search from 'ionicons/svg/search.svg?raw'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { MapBounds } from '@/core/geo/bounds'
import type { LatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GameCode } from '@/core/tables/GameCode'
import {
  type DevicePosition,
  useCurrentLocation,
  useCurrentPosition,
} from '@/location/position/CurrentLocationContext'
import { LOCATION_PIN_SVG } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIIcon } from '@/ui/text/UIIcon'
import { MapCustomControl } from '../engine/controls/MapCustomControl'
import { MapZoomLocateControl } from '../engine/controls/MapZoomLocateControl'
import { DeviceMarker } from '../engine/DeviceMarker'
import { MapContainer } from '../engine/MapContainer'
import { useMapInstance } from '../engine/MapInstanceContext'
import { MapMarkerOverlay } from '../engine/markers/MapMarkerOverlay'
import { MapMarkerZIndex } from '../engine/markers/MapMarkerZIndex'
import { readLastPlace } from '../readLastPlace'
import { LocationSelectorMapContents } from './LocationSelectorMapContents'
import { MapLegend } from './MapLegend'
import styles from './PickerMap.module.css'

const ZOOM = 13

const readPlace = ({ coords }: DevicePosition): LatLng => ({ lat: coords.latitude, lng: coords.longitude })

interface Props {
  /** Where the pin is. */
  pin: LatLng | null
  onPick: (place: LatLng) => void
}

interface PickerMapProps extends Props {
  game: string | undefined
  onSearch: () => void
}

/** The markers of the device and of the chosen place. People can choose a place there, too. */
function Marks({ pin, onPick }: Props) {
  const { camera, addTapListener, setAutoCentering } = useMapInstance()
  const position = useCurrentPosition()
  const picked = useRef<LatLng>(undefined)
  const pick = (place: LatLng) => {
    // Stops following the device once a place is chosen.
    setAutoCentering(false)
    picked.current = place
    onPick(place)
    return true
  }
  // A place that was found by the search may be outside the visible area, so the map moves there.
  const follow = useEffectEvent((pin: LatLng | null) => {
    if (!pin || pin === picked.current) return
    setAutoCentering(false)
    camera?.flyTo(pin)
  })
  useEffect(() => follow(pin), [pin])
  const hearTap = useEffectEvent(pick)
  useEffect(() => addTapListener((place) => hearTap(place)), [addTapListener])
  return (
    <>
      {position && <DeviceMarker position={position} onClick={() => pick(readPlace(position))} />}
      {pin && (
        <MapMarkerOverlay
          position={pin}
          anchor="bottom"
          isClickable={false}
          zIndex={MapMarkerZIndex.SELECTED}
        >
          <UIImage src={LOCATION_PIN_SVG} width={40} height={40} />
        </MapMarkerOverlay>
      )}
    </>
  )
}

/** A map that begins at the pin, or else goes to the device. */
export function PickerMap({ pin, game, onPick, onSearch }: PickerMapProps) {
  const { t } = useTranslation()
  const { getCurrentPosition } = useCurrentLocation()
  const [start] = useState(() => pin ?? readLastPlace())
  const [hasToLocate] = useState(!pin)
  useEffect(() => {
    if (hasToLocate) getCurrentPosition()
  }, [hasToLocate, getCurrentPosition])
  const [bounds, setBounds] = useState<MapBounds>()
  const hasObjects = game === GameCode.MRL
  return (
    <MapContainer
      options={{ center: start, zoom: ZOOM }}
      autoCenteringEnabled={hasToLocate}
      onIdle={(viewport) => setBounds(viewport.bounds)}
    >
      <MapCustomControl anchorTo="bottom-right" className={styles.tools}>
        <MapZoomLocateControl showZoomControls={false} />
        <button
          type="button"
          aria-label={t('SEARCH_FOR_LOCATION')}
          className={styles.search}
          onClick={onSearch}
        >
          <UIIcon icon={search} size={26} color="dark" />
        </button>
      </MapCustomControl>
      {hasObjects && (
        <MapCustomControl anchorTo="bottom-left" className={styles.legend}>
          <MapLegend />
        </MapCustomControl>
      )}
      {hasObjects && bounds && <LocationSelectorMapContents bounds={bounds} />}
      <Marks pin={pin} onPick={onPick} />
    </MapContainer>
  )
}
