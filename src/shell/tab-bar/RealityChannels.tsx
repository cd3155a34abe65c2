import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type {
  preloader_RealityChannelSelection_Query,
  preloader_RealityChannelSelection_Query$data,
} from '@/__generated__/preloader_RealityChannelSelection_Query.graphql'
import { useSelectedRealityChannel } from '@/activity/channels/SelectedRealityChannelContext'
import { EMPTY_BOUNDS } from '@/core/geo/bounds'
import type { QueryFallbacks } from '@/core/graphql/QueryFallbackContext'
import { QueryView } from '@/core/graphql/QueryView'

export type RealityChannelList = preloader_RealityChannelSelection_Query$data['realityChannelsInLatLngBounds']

interface Props extends QueryFallbacks {
  children: (channels: RealityChannelList) => ReactNode
}

/** The channels that a person can choose from. They are asked for once, however often this is drawn. */
export function RealityChannels({ children, ...fallbacks }: Props) {
  // At the first start, `SelectedRealityChannelProvider` is asking for the same list.
  if (useSelectedRealityChannel().isDeterminingRealityChannel) return fallbacks.loading
  return (
    <QueryView<preloader_RealityChannelSelection_Query>
      query={graphql`
        query preloader_RealityChannelSelection_Query($input: RealityChannelsInLatLngBoundsInput!) {
          realityChannelsInLatLngBounds(input: $input) {
            id
            name
            iconURL
            metadata {
              game
              displayRank
            }
          }
        }
      `}
      variables={{ input: { bounds: EMPTY_BOUNDS } }}
      fetchPolicy="store-or-network"
      {...fallbacks}
    >
      {({ realityChannelsInLatLngBounds }) => children(realityChannelsInLatLngBounds)}
    </QueryView>
  )
}
