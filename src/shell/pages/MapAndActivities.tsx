import { graphql } from 'react-relay'
import type { MapAndActivities_embed_page_Query } from '@/__generated__/MapAndActivities_embed_page_Query.graphql'
import type { MapAndActivities_page_Query } from '@/__generated__/MapAndActivities_page_Query.graphql'
import { RealityChannelRouteSync } from '@/activity/channels/RealityChannelRouteSync'
import { useSelectedRealityChannel } from '@/activity/channels/SelectedRealityChannelContext'
import { QueryView } from '@/core/graphql/QueryView'
import { embeddedClientInfo } from '@/core/host/hostBridge'
import { lazyView } from '@/core/loading/lazyView'
import type { MapBounds } from '@/map/geometry/bounds'

const MapAndActivitiesPageMainContent = lazyView(
  () => import('@/activity/page/MapAndActivitiesPageMainContent'),
)

interface Props {
  bounds: MapBounds
  /** Empty for all games. */
  game: string
}

export function ActivitiesAround({ bounds, game }: Props) {
  const { selectedRealityChannelId } = useSelectedRealityChannel()
  return (
    <QueryView<MapAndActivities_page_Query>
      query={graphql`
        query MapAndActivities_page_Query(
          $realityChannelsInLatLngBoundsInput: RealityChannelsInLatLngBoundsInput!
          $activeQuillmarLiveEventsInput: ActiveQuillmarLiveEventInput!
        ) {
          realityChannelsInLatLngBounds(input: $realityChannelsInLatLngBoundsInput) {
            id
            name
            iconURL
            metadata {
              game
            }
            ...MapAndActivitiesPageMainContent_selectedRealityChannel
          }
          activeQuillmarLiveEvents(input: $activeQuillmarLiveEventsInput) {
            ...MapAndActivitiesPageMainContent_activeQuillmarLiveEvents
          }
        }
      `}
      variables={{
        realityChannelsInLatLngBoundsInput: { bounds },
        activeQuillmarLiveEventsInput: { game },
      }}
      keepsData
    >
      {({ realityChannelsInLatLngBounds: channels, activeQuillmarLiveEvents }) => (
        <>
          <RealityChannelRouteSync possibleRealityChannels={channels} />
          <MapAndActivitiesPageMainContent
            selectedRealityChannel={channels.find(({ id }) => id === selectedRealityChannelId) ?? null}
            activeQuillmarLiveEvents={activeQuillmarLiveEvents}
          />
        </>
      )}
    </QueryView>
  )
}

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
            ...MapAndActivitiesPageMainContent_selectedRealityChannel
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
            selectedRealityChannel={channel ?? null}
            activeQuillmarLiveEvents={activeQuillmarLiveEvents}
          />
        </>
      )}
    </QueryView>
  )
}
