import { graphql } from 'react-relay'
import type { PublicParkMarker_park$key } from '@/__generated__/PublicParkMarker_park.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MapMarkerZIndex } from '@/map/engine/markers/MapMarkerZIndex'
import { ParkTreeIcon } from '@/map/objects/markers/icon/ParkTreeIcon'
import { MarkerButton, type MarkerProps } from '@/map/objects/markers/MarkerButton'
import { classNames } from '@/ui/classNames'
import styles from './PublicParkMarker.module.css'

export function PublicParkMarker({ park, ...marker }: MarkerProps & { park: PublicParkMarker_park$key }) {
  const { t } = useTranslation()
  const { poiName, location } = useFragmentData(
    graphql`
      fragment PublicParkMarker_park on Park {
        poiName
        location {
          latitude
          longitude
        }
      }
    `,
    park,
  )
  return (
    <MarkerButton
      {...marker}
      name={`${t('MAP_MARKER_PARK')}: ${poiName}`}
      location={location}
      zIndex={MapMarkerZIndex.PARK}
    >
      <span className={classNames(styles.disc, marker.selected && styles.selected)}>
        <ParkTreeIcon width={19} height={19} />
      </span>
    </MarkerButton>
  )
}
