import { Samples } from '@/ui/gallery/Samples'
import { LOCATION_PIN_SVG } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { MapContainer } from '../MapContainer'
import { MapMarkerOverlay } from '../markers/MapMarkerOverlay'
import { MapMarkerZIndex } from '../markers/MapMarkerZIndex'
import styles from './Glenmora.gallery.module.css'

const CENTER = { lat: 51.4769, lng: 0.001 }

/** In degrees north of the middle. The last one is in the fog. */
const PINS = [-0.002, 0, 0.003, 0.006, 0.05]

export default function GlenmoraGallery() {
  return (
    <>
      <Samples name="Leaning back">
        <div className={styles.map}>
          <MapContainer provider="GLENMORA" options={{ center: CENTER, zoom: 16, tilt: 50 }}>
            {PINS.map((north) => (
              <MapMarkerOverlay
                key={north}
                position={{ lat: CENTER.lat + north, lng: CENTER.lng }}
                anchor="bottom"
                zIndex={MapMarkerZIndex.POST}
              >
                <UIImage src={LOCATION_PIN_SVG} width={40} height={40} />
              </MapMarkerOverlay>
            ))}
          </MapContainer>
        </div>
      </Samples>
      <Samples name="As another site has it in its page">
        <iframe title="Another site" src="/other-site" loading="lazy" className={styles.map} />
      </Samples>
    </>
  )
}
