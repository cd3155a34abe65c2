import { graphql } from 'react-relay'
import type { PublicEventMarker_event$key } from '@/__generated__/PublicEventMarker_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MapMarkerZIndex } from '@/map/engine/markers/MapMarkerZIndex'
import { MapMarkerIcon } from '@/map/objects/markers/icon/MapMarkerIcon'
import { MarkerButton, type MarkerProps } from '@/map/objects/markers/MarkerButton'
import { getHostRole } from '../getHostRole'
import styles from './PublicEventMarker.module.css'

export function PublicEventMarker({
  event,
  ...marker
}: MarkerProps & { event: PublicEventMarker_event$key }) {
  const { t } = useTranslation()
  const { name, badgeGrants, mapObjectLocation } = useFragmentData(
    graphql`
      fragment PublicEventMarker_event on PublicEvent {
        name
        badgeGrants
        mapObjectLocation {
          latitude
          longitude
        }
      }
    `,
    event,
  )
  return (
    <MarkerButton
      {...marker}
      name={`${t('MAP_MARKER_MEETUP')}: ${name}`}
      location={mapObjectLocation}
      zIndex={MapMarkerZIndex.EVENT}
    >
      <MapMarkerIcon
        variant="public_event"
        isSelected={marker.selected}
        alias={getHostRole(badgeGrants)}
        className={styles.icon}
      />
    </MarkerButton>
  )
}
