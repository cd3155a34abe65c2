import { graphql } from 'react-relay'
import type { GenericMessageListItem_Query } from '@/__generated__/GenericMessageListItem_Query.graphql'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LazyCard } from '../LazyCard'
import { GenericMessageListItemFragment } from './GenericMessageListItemFragment'
import type { MapObjectCardProps } from './MapObjectSnapshot'
import { SHARE_CARD_HEIGHT } from './ShareCard'

/** Something that the people who run a game have put on the map, as it is now. */
export default function GenericMessageListItem({ snapshot: { id } }: MapObjectCardProps) {
  const { t } = useTranslation()
  return (
    <LazyCard<GenericMessageListItem_Query>
      query={graphql`
        query GenericMessageListItem_Query($ids: [ID!]!) {
          mapObjectsById(ids: $ids) {
            id
            generic {
              id
              ...GenericMessageListItemFragment_generic
            }
          }
        }
      `}
      variables={{ ids: [id] }}
      height={SHARE_CARD_HEIGHT}
      unavailable={t('SORRY_THIS_ITEM_IS_NO_LONGER_AVAILABLE')}
    >
      {({ mapObjectsById: [mapObject] }) =>
        mapObject?.generic && <GenericMessageListItemFragment generic={mapObject.generic} mapObjectId={id} />
      }
    </LazyCard>
  )
}
