import { graphql } from 'react-relay'
import type { MapAndActivities_embed_page_Query } from '@/__generated__/MapAndActivities_embed_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { RealityChannelRouteSync } from '../channels/RealityChannelRouteSync'
import { ActivitiesPlaceholder } from './ActivitiesPlaceholder'
import { MapAndActivitiesPageMainContent } from './LazyMainContent'
import { getHostGameVariables } from './pageVariables'

/** Inside a game there is no other channel than its own. */
const ActivitiesOfHostGame = () => (
  <QueryView<MapAndActivities_embed_page_Query>
    query={graphql`
      query MapAndActivities_embed_page_Query($gameName: String!) @raw_response_type {
        realityChannelForEmbedGame(name: $gameName) {
          id
          name
          iconURL
          metadata {
            game
          }
          ...MapAndActivitiesPageMainContent_selectedRealityChannel
        }
        me {
          ...MapAndActivitiesPageMainContent_me
        }
      }
    `}
    variables={getHostGameVariables()}
    loading={<ActivitiesPlaceholder />}
  >
    {({ realityChannelForEmbedGame: channel, me }, isLoading) => {
      const channels = channel ? [channel] : []
      return (
        <RealityChannelRouteSync possibleRealityChannels={channels}>
          {me && (
            <MapAndActivitiesPageMainContent
              me={me}
              possibleRcs={channels}
              selectedRealityChannel={channel}
              isLoading={isLoading}
              reload={(refresh) => refresh()}
            />
          )}
        </RealityChannelRouteSync>
      )
    }}
  </QueryView>
)

export default ActivitiesOfHostGame
