import { graphql } from 'react-relay'
import type { DmChannelFetcher_Query } from '@/__generated__/DmChannelFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { ChannelChatView } from './ChannelChatView'

interface Props {
  channelId: string
  close: () => void
}

/** The page of a conversation. */
export default function DmChannelFetcher({ channelId, close }: Props) {
  return (
    <QueryView<DmChannelFetcher_Query>
      query={graphql`
        query DmChannelFetcher_Query($channelId: ID!) {
          me {
            ...ChannelChatView_me
          }
          channel(id: $channelId) {
            ...ChannelChatView_channel
          }
        }
      `}
      variables={{ channelId }}
      fetchPolicy="store-and-network"
    >
      {({ me, channel }) => me && channel && <ChannelChatView me={me} channel={channel} close={close} />}
    </QueryView>
  )
}
