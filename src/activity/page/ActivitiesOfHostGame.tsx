import { graphql } from 'react-relay'
import type { MapAndActivities_embed_page_Query } from '@/__generated__/MapAndActivities_embed_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { embeddedClientInfo } from '@/core/host/hostBridge'
import { RealityChannelRouteSync } from '../channels/RealityChannelRouteSync'
import { MapAndActivitiesPageMainContent } from './LazyMainContent'

/** Inside a game there is no other channel than its own. */
export function ActivitiesOfHostGame() {
  const game = embeddedClientInfo.Game ?? ''
  return (
    <QueryView<MapAndActivities_embed_page_Query>
      query={graphql`
        query MapAndActivities_embed_page_Query(
          $gameName: String!
          $activeQuillmarLiveEventsInput: ActiveQuillmarLiveEventInput!
        ) {
          realityChannelForEmbedGame(name: $gameName) {
            id
            name
            iconURL
            metadata {
              game
            }
          }
          activeQuillmarLiveEvents(input: $activeQuillmarLiveEventsInput) {
            ...MapAndActivitiesPageMainContent_activeQuillmarLiveEvents
          }
        }
      `}
      variables={{ gameName: game, activeQuillmarLiveEventsInput: { game } }}
    >
      {({ realityChannelForEmbedGame: channel, activeQuillmarLiveEvents }) => (
        <>
          <RealityChannelRouteSync possibleRealityChannels={channel ? [channel] : []} />
          <MapAndActivitiesPageMainContent
            isChannelHere={Boolean(channel)}
            activeQuillmarLiveEvents={activeQuillmarLiveEvents}
          />
        </>
      )}
    </QueryView>
  )
}
