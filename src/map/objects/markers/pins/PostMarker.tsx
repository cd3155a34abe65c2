import { graphql } from 'react-relay'
import type { PostMarker_post$key } from '@/__generated__/PostMarker_post.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MapMarkerZIndex } from '../../../engine/markers/MapMarkerZIndex'
import { MarkerButton, type MarkerProps } from '../MarkerButton'
import { PinPicture } from './PinPicture'

/** The marker of a post: its first photo. */
export function PostMarker({ post, ...marker }: MarkerProps & { post: PostMarker_post$key }) {
  const { t } = useTranslation()
  const { location, photoUrls } = useFragmentData(
    graphql`
      fragment PostMarker_post on Post {
        photoUrls
        location {
          latitude
          longitude
        }
      }
    `,
    post,
  )
  return (
    <MarkerButton
      {...marker}
      name={t('MAP_MARKER_POST')}
      location={location}
      anchor="bottom"
      zIndex={MapMarkerZIndex.POST}
    >
      <PinPicture imageUrl={photoUrls[0]} shape="card" isSelected={marker.selected} />
    </MarkerButton>
  )
}
