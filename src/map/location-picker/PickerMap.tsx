import { useEffect, useEffectEvent, useState } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { LocationStore } from '@/core/storage/LocationStore'
import {
  type DevicePosition,
  useCurrentLocation,
  useCurrentPosition,
} from '@/location/position/CurrentLocationContext'
import { LOCATION_PIN_SVG } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { MapCustomControl } from '../engine/controls/MapCustomControl'
import { MapZoomLocateControl } from '../engine/controls/MapZoomLocateControl'
import { DeviceMarker } from '../engine/DeviceMarker'
import { MapContainer } from '../engine/MapContainer'
import { useMapInstance } from '../engine/MapInstanceContext'
import { MapMarkerOverlay } from '../engine/markers/MapMarkerOverlay'
import { MapMarkerZIndex } from '../engine/markers/MapMarkerZIndex'
import styles from './PickerMap.module.css'

const ZOOM = 13

const readPlace = ({ coords }: DevicePosition): LatLng => ({ lat: coords.latitude, lng: coords.longitude })

interface Props {
  /** Where the pin is. */
  pin: LatLng | null
  onPick: (place: LatLng) => void
}

/** What lies on the map. A place can be tapped anywhere, also where the pin or the device is. */
function Marks({ pin, onPick }: Props) {
  const { addTapListener, setAutoCentering } = useMapInstance()
  const position = useCurrentPosition()
  const pick = (place: LatLng) => {
    // From now on it is about the pin.
    setAutoCentering(false)
    onPick(place)
    return true
  }
  const hearTap = useEffectEvent(pick)
  useEffect(() => addTapListener((place) => hearTap(place)), [addTapListener])
  return (
    <>
      {position && <DeviceMarker {...position.coords} onClick={() => pick(readPlace(position))} />}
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
export function PickerMap({ pin, onPick }: Props) {
  const { getCurrentPosition } = useCurrentLocation()
  const [start] = useState(() => pin ?? readPlace(LocationStore.getLocation()!))
  const [hasToLocate] = useState(!pin)
  useEffect(() => {
    if (hasToLocate) getCurrentPosition()
  }, [hasToLocate, getCurrentPosition])
  return (
    <MapContainer options={{ center: start, zoom: ZOOM }} autoCenteringEnabled={hasToLocate}>
      <MapCustomControl anchorTo="bottom-right" className={styles.locate}>
        <MapZoomLocateControl showZoomControls={false} />
      </MapCustomControl>
      <Marks pin={pin} onPick={onPick} />
    </MapContainer>
  )
}
