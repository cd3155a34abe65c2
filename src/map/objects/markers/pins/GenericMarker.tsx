import { graphql } from 'react-relay'
import type { GenericMarker_generic$key } from '@/__generated__/GenericMarker_generic.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MapMarkerZIndex } from '../../../engine/markers/MapMarkerZIndex'
import { MarkerButton, type MarkerProps } from '../MarkerButton'
import { PinPicture } from './PinPicture'

/** The marker of something that the people who run a game have put on the map. */
export function GenericMarker({ generic, ...marker }: MarkerProps & { generic: GenericMarker_generic$key }) {
  const { t } = useTranslation()
  const { location, mapIconUrl } = useFragmentData(
    graphql`
      fragment GenericMarker_generic on Generic {
        mapIconUrl
        location {
          latitude
          longitude
        }
      }
    `,
    generic,
  )
  return (
    <MarkerButton
      {...marker}
      name={t('MAP_MARKER_GENERIC')}
      location={location}
      anchor="bottom"
      zIndex={MapMarkerZIndex.GENERIC}
    >
      <PinPicture imageUrl={mapIconUrl} shape="disc" isSelected={marker.selected} />
    </MarkerButton>
  )
}
