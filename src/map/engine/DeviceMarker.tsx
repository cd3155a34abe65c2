import { useTranslation } from '@/core/i18n/useTranslation'
import styles from './DeviceMarker.module.css'
import { useMapInstance } from './MapInstanceContext'
import { MapMarkerOverlay } from './markers/MapMarkerOverlay'
import { MapMarkerZIndex } from './markers/MapMarkerZIndex'

interface Props {
  latitude: number
  longitude: number
  /** Without it, a tap centres the map on the device. */
  onClick?: () => void
}

export function DeviceMarker({ latitude, longitude, onClick }: Props) {
  const { t } = useTranslation()
  const { camera } = useMapInstance()
  const position = { lat: latitude, lng: longitude }
  return (
    <MapMarkerOverlay position={position} zIndex={MapMarkerZIndex.USER_LOCATION}>
      <button
        type="button"
        className={styles.dot}
        aria-label={t('YOUR_LOCATION')}
        onClick={onClick ?? (() => camera?.flyTo(position))}
      />
    </MapMarkerOverlay>
  )
}
