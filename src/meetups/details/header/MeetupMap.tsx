import { type ReactNode, useEffect } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { getLatLngWithPixelOffset } from '@/core/geo/mercator'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useHasPainted } from '@/core/loading/useHasPainted'
import { useMapInstance } from '@/map/engine/MapInstanceContext'
import type { MapProvider } from '@/map/engine/providers/MapAdapter'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { DirectionsLink } from '@/ui/links/DirectionsLink'
import styles from './MeetupMap.module.css'

const MapContainer = lazyPart(() =>
  import('@/map/engine/MapContainer').then(({ MapContainer }) => ({ default: MapContainer })),
)

const ZOOM = 15

/** The map shows the place below its middle, to leave room for the marker. The stylesheet has the same number. */
const PLACE_BELOW_MIDDLE_PX = 40

const getCenter = (place: LatLng) => getLatLngWithPixelOffset(place, 0, -PLACE_BELOW_MIDDLE_PX, ZOOM)

/** Moves the map when the place changes. */
function ShowPlace({ lat, lng }: LatLng) {
  const { map } = useMapInstance()
  useEffect(() => map?.moveCamera({ center: getCenter({ lat, lng }), zoom: ZOOM }), [map, lat, lng])
  return null
}

interface Props {
  place: LatLng
  provider?: MapProvider
  /** Drawn at the place. As the map can't be moved, this is plain HTML, which is shown before the map has loaded. */
  children?: ReactNode
}

/** A still map of the place where people meet. A tap shows the way there. */
export function MeetupMap({ place, provider, children }: Props) {
  const { t } = useTranslation()
  const hasPainted = useHasPainted()
  return (
    <div className={styles.box}>
      <UIErrorBoundarySilent>
        {hasPainted && (
          <MapContainer isPicture provider={provider} options={{ center: getCenter(place), zoom: ZOOM }}>
            <ShowPlace {...place} />
          </MapContainer>
        )}
      </UIErrorBoundarySilent>
      <DirectionsLink place={place} className={styles.reach} aria-label={t('GET_DIRECTIONS')} />
      <div className={styles.marker}>{children}</div>
    </div>
  )
}
