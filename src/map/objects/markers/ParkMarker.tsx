import { graphql } from 'react-relay'
import type { ParkMarker_park$key } from '@/__generated__/ParkMarker_park.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MapMarkerZIndex } from '../../engine/markers/MapMarkerZIndex'
import { MapMarkerIcon } from './icon/MapMarkerIcon'
import { MarkerButton, type MarkerProps } from './MarkerButton'

export function ParkMarker({ park, ...marker }: MarkerProps & { park: ParkMarker_park$key }) {
  const { t } = useTranslation()
  const { location } = useFragmentData(
    graphql`
      fragment ParkMarker_park on Park {
        location {
          latitude
          longitude
        }
      }
    `,
    park,
  )
  return (
    <MarkerButton {...marker} name={t('MAP_MARKER_PARK')} location={location} zIndex={MapMarkerZIndex.PARK}>
      <MapMarkerIcon variant="park" isSelected={marker.selected} />
    </MarkerButton>
  )
}
