import { useEffect, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TimeMs } from '@/core/time/TimeMs'
import { untilVisible } from '@/core/time/untilVisible'
import { isApproximate } from '@/location/position/approximatePosition'
import { type DevicePosition, useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { classNames } from '@/ui/classNames'
import styles from './DeviceMarker.module.css'
import { useMapInstance } from './MapInstanceContext'
import { MapMarkerOverlay } from './markers/MapMarkerOverlay'
import { MapMarkerZIndex } from './markers/MapMarkerZIndex'

/** By then, somebody whose phone no longer finds them may have gone elsewhere. */
const OUTDATED_MS = 5 * TimeMs.MINUTE

/** People often stand right at what they want to see or tap. */
const BELOW_OTHER_MARKERS = -1

interface Props {
  position: DevicePosition
  /** Without it, a tap centres the map on the device. */
  onClick?: () => void
}

/** Where the device is: a dot, or only a haze if the place is approximate or outdated. */
export function DeviceMarker({ position, onClick }: Props) {
  const { t } = useTranslation()
  const { camera } = useMapInstance()
  const { getCurrentPosition } = useCurrentLocation()
  const [outdated, setOutdated] = useState<DevicePosition>()
  useEffect(() => {
    // Perhaps nothing has asked the phone since: not every map follows it.
    const timer = setTimeout(async () => {
      await untilVisible()
      if (!(await getCurrentPosition(undefined, { syncToBackend: false }))) setOutdated(position)
    }, OUTDATED_MS)
    return () => clearTimeout(timer)
  }, [position, getCurrentPosition])
  const isVague = position === outdated || isApproximate(position)
  const place = { lat: position.coords.latitude, lng: position.coords.longitude }
  return (
    <>
      <MapMarkerOverlay position={place} zIndex={BELOW_OTHER_MARKERS}>
        <button
          type="button"
          className={styles.button}
          aria-label={t(isVague ? 'LOCATION_IS_APPROXIMATE' : 'YOUR_LOCATION')}
          onClick={onClick ?? (() => camera?.flyTo(place))}
        />
      </MapMarkerOverlay>
      <MapMarkerOverlay
        position={place}
        zIndex={isVague ? BELOW_OTHER_MARKERS : MapMarkerZIndex.USER_LOCATION}
        isClickable={false}
      >
        <span className={classNames(styles.dot, isVague && styles.isVague)} />
      </MapMarkerOverlay>
    </>
  )
}
