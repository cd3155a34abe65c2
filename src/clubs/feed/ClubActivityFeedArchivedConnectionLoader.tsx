import { graphql } from 'react-relay'
import type { ClubActivityFeedArchivedConnectionLoaderQuery } from '@/__generated__/ClubActivityFeedArchivedConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { FLARE_LOOKING_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureNote } from '@/ui/pages/PictureNote'
import { ClubFeedFailure } from './ClubFeedFailure'
import { ClubMeetupList } from './ClubMeetupList'

/** Loads the meetups of a group that are over, latest first. */
export function ClubActivityFeedArchivedConnectionLoader({ clubId }: { clubId: string }) {
  const { t } = useTranslation()
  return (
    <QueryView<ClubActivityFeedArchivedConnectionLoaderQuery>
      query={graphql`
        query ClubActivityFeedArchivedConnectionLoaderQuery($first: Int!, $after: String, $clubId: ID!) {
          me {
            ...ClubMeetupList_me
          }
          club(id: $clubId) {
            ...ClubMeetupList_club
            archivedFeed(first: $first, after: $after)
              @connection(key: "ClubActivityFeedArchivedConnectionLoader_archivedFeed") {
              edges {
                node {
                  ... on Event {
                    id
                  }
                  ...ClubActivityFeedActiveConnectionLoader_event
                    @arguments(clubId: $clubId)
                    @alias(as: "meetup")
                }
              }
            }
          }
        }
      `}
      variables={{ clubId, first: 50 }}
      fetchPolicy="store-and-network"
      force
    >
      {({ me, club }) =>
        me && club ? (
          <ClubMeetupList
            me={me}
            club={club}
            connection={club.archivedFeed}
            note={
              <PictureNote picture={<UIImage src={FLARE_LOOKING_IMAGE} width={200} />}>
                {t('PAST_MEETUPS_WILL_APPEAR_HERE')}
              </PictureNote>
            }
          />
        ) : (
          <ClubFeedFailure />
        )
      }
    </QueryView>
  )
}
