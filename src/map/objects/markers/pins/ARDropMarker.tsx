import { graphql } from 'react-relay'
import type { ARDropMarker_webAR$key } from '@/__generated__/ARDropMarker_webAR.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MapMarkerZIndex } from '../../../engine/markers/MapMarkerZIndex'
import { MarkerButton, type MarkerProps } from '../MarkerButton'
import { PinPicture } from './PinPicture'

/** The marker of a scene to see through the camera. */
export function ARDropMarker({ webAR, ...marker }: MarkerProps & { webAR: ARDropMarker_webAR$key }) {
  const { t } = useTranslation()
  const { location, iconURL } = useFragmentData(
    graphql`
      fragment ARDropMarker_webAR on WebAR {
        iconURL
        location {
          latitude
          longitude
        }
      }
    `,
    webAR,
  )
  return (
    <MarkerButton
      {...marker}
      name={t('MAP_MARKER_AR_DROP')}
      location={location}
      anchor="bottom"
      zIndex={MapMarkerZIndex.AR_DROP}
    >
      <PinPicture imageUrl={iconURL} shape="disc" isSelected={marker.selected} />
    </MarkerButton>
  )
}
