import { graphql } from 'react-relay'
import type { DmChannelFetcher_Query } from '@/__generated__/DmChannelFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { ChannelChatView } from './ChannelChatView'

interface Props {
  channelId: string
  close: () => void
}

/** The page of a conversation. */
export default function DmChannelFetcher({ channelId, close }: Props) {
  const { t } = useTranslation()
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
      {({ me, channel }) =>
        me && channel ? (
          <ChannelChatView me={me} channel={channel} close={close} />
        ) : (
          <ErrorPanel errorMessage={t('CANNOT_CONNECT_TO_CHAT')} close={close} />
        )
      }
    </QueryView>
  )
}
