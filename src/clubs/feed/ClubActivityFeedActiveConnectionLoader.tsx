import { useEffect } from 'react'
import { graphql } from 'react-relay'
import type { ClubActivityFeedActiveConnectionLoaderQuery } from '@/__generated__/ClubActivityFeedActiveConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EventDetailsProvider, loadAnnouncedMeetups } from '@/meetups/card/lazyCards'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { ClubActivityFeedPageMainContent } from './ClubActivityFeedPageMainContent'

interface Props {
  clubId: string
}

/** Loads a group with its meetups, the newest first. */
export default function ClubActivityFeedActiveConnectionLoader({ clubId }: Props) {
  const { t } = useTranslation()
  useEffect(() => void loadAnnouncedMeetups(), [])

  const renderFailure = (retry?: () => void) => (
    <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} reload={retry} />
  )
  return (
    <QueryView<ClubActivityFeedActiveConnectionLoaderQuery>
      query={graphql`
        query ClubActivityFeedActiveConnectionLoaderQuery($first: Int!, $after: String, $clubId: ID!) {
          me {
            ...ClubActivityFeedPageMainContent_me
          }
          club(id: $clubId) {
            ...ClubActivityFeedPageMainContent_club
            activeFeed(first: $first, after: $after)
              @connection(key: "ClubActivityFeedActiveConnectionLoader_activeFeed") {
              edges {
                node {
                  id
                  ... on Event {
                    eventTime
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
      // A cached answer would lack what was created while nobody here listened.
      force
      failure={renderFailure}
    >
      {({ me, club }) =>
        me && club ? (
          <EventDetailsProvider>
            <ClubActivityFeedPageMainContent me={me} club={club} connection={club.activeFeed} />
          </EventDetailsProvider>
        ) : (
          renderFailure()
        )
      }
    </QueryView>
  )
}
