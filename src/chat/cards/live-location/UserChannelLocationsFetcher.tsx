import { graphql } from 'react-relay'
import type { UserChannelLocationsFetcher_Query } from '@/__generated__/UserChannelLocationsFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { NoLocations } from './NoLocations'

const ViewChannelLiveLocationsMap = lazyPart(
  () => import('@/location/sharing/live-map/ViewChannelLiveLocationsMap'),
  UIDelayedSpinner,
)

interface Props {
  /** The map opens at this person's place. */
  userId: string
  channelId: string
  closeMap: () => void
}

/** Loads the people who are sharing their location with a conversation. */
export const UserChannelLocationsFetcher = ({ userId, channelId, closeMap }: Props) => (
  <QueryView<UserChannelLocationsFetcher_Query>
    query={graphql`
      query UserChannelLocationsFetcher_Query($userId: ID!, $channelId: ID!) {
        me {
          id
        }
        userById(id: $userId) {
          ...LiveLocationsMap_userById
        }
        channel(id: $channelId) {
          ...ViewChannelLiveLocationsMap_channel
        }
      }
    `}
    variables={{ userId, channelId }}
    // The map doesn't follow anybody, so with an older place it could open without the person.
    force
  >
    {({ me, userById, channel }) =>
      userById && channel ? (
        <ViewChannelLiveLocationsMap
          userId={me?.id}
          userById={userById}
          channel={channel}
          closeMap={closeMap}
        />
      ) : (
        <NoLocations />
      )
    }
  </QueryView>
)
