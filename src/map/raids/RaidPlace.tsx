import type { LatLng } from '@/core/geo/LatLng'
import { MapContainer } from '../engine/MapContainer'
import { BossPin } from './BossPin'
import styles from './RaidPlace.module.css'

interface Props {
  place: LatLng
  bossImageUrl: string | null | undefined
}

/** A still map with one raid in its middle. The boss shows before the map has loaded. */
export default function RaidPlace({ place, bossImageUrl }: Props) {
  return (
    <>
      <MapContainer
        key={`${place.lat} ${place.lng}`}
        isPicture
        showCurrentDeviceLocation
        options={{ center: place, zoom: 16 }}
      />
      <div className={styles.pin}>
        <BossPin bossImageUrl={bossImageUrl} />
      </div>
    </>
  )
}
