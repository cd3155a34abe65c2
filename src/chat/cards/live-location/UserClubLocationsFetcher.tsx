import { graphql } from 'react-relay'
import type { UserClubLocationsFetcher_Query } from '@/__generated__/UserClubLocationsFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { NoLocations } from './NoLocations'

const ViewClubLiveLocationsMap = lazyPart(
  () => import('@/location/sharing/live-map/ViewClubLiveLocationsMap'),
  UIDelayedSpinner,
)

interface Props {
  /** The map opens at this person's place. */
  userId: string
  clubId: string
  closeMap: () => void
}

/** Loads the people who are sharing their location with a group. */
export const UserClubLocationsFetcher = ({ userId, clubId, closeMap }: Props) => (
  <QueryView<UserClubLocationsFetcher_Query>
    query={graphql`
      query UserClubLocationsFetcher_Query($userId: ID!, $clubId: ID!) {
        me {
          id
        }
        userById(id: $userId) {
          ...LiveLocationsMap_userById
        }
        club(id: $clubId) {
          ...ViewClubLiveLocationsMap_club
        }
      }
    `}
    variables={{ userId, clubId }}
    // The map doesn't follow anybody, so with an older place it could open without the person.
    force
  >
    {({ me, userById, club }) =>
      userById && club ? (
        <ViewClubLiveLocationsMap userId={me?.id} userById={userById} club={club} closeMap={closeMap} />
      ) : (
        <NoLocations />
      )
    }
  </QueryView>
)
