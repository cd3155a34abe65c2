import { graphql } from 'react-relay'
import type { PostMessageListItem_Query } from '@/__generated__/PostMessageListItem_Query.graphql'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LazyCard } from '../LazyCard'
import type { MapObjectCardProps } from './MapObjectSnapshot'
import { PostMessageListItemFragment } from './PostMessageListItemFragment'
import { SHARE_CARD_HEIGHT } from './ShareCard'

/** A post that was shared, as it is now. */
export default function PostMessageListItem({ snapshot: { id }, senderId }: MapObjectCardProps) {
  const { t } = useTranslation()
  return (
    <LazyCard<PostMessageListItem_Query>
      query={graphql`
        query PostMessageListItem_Query($ids: [ID!]!) {
          mapObjectsById(ids: $ids) {
            id
            isHidden
            post {
              id
              ...PostMessageListItemFragment_post
            }
          }
        }
      `}
      variables={{ ids: [id] }}
      height={SHARE_CARD_HEIGHT}
      unavailable={t('SORRY_THIS_POST_IS_NO_LONGER_AVAILABLE')}
    >
      {({ mapObjectsById: [mapObject] }) =>
        mapObject?.post && (
          <PostMessageListItemFragment
            post={mapObject.post}
            mapObjectId={id}
            senderId={senderId}
            isUnderReview={mapObject.isHidden}
          />
        )
      }
    </LazyCard>
  )
}
