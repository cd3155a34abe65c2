import { useTranslation } from 'react-i18next'
import styles from './DeviceMarker.module.css'
import { useMapInstance } from './MapInstanceContext'
import { MapMarkerOverlay } from './markers/MapMarkerOverlay'
import { MapMarkerZIndex } from './markers/MapMarkerZIndex'

/** Shows where the device is. A tap on it moves the map there. */
export function DeviceMarker({ latitude, longitude }: { latitude: number; longitude: number }) {
  const { t } = useTranslation()
  const { camera } = useMapInstance()
  const position = { lat: latitude, lng: longitude }
  return (
    <MapMarkerOverlay position={position} zIndex={MapMarkerZIndex.USER_LOCATION}>
      <button
        type="button"
        className={styles.dot}
        aria-label={t('YOUR_LOCATION')}
        onClick={() => camera?.flyTo(position)}
      />
    </MapMarkerOverlay>
  )
}
