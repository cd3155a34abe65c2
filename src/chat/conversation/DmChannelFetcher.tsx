import { useState } from 'react'
import { graphql } from 'react-relay'
import type {
  DmChannelFetcher_Query,
  DmChannelFetcher_Query$data,
} from '@/__generated__/DmChannelFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getDmChannelPath } from '@/core/navigation/routes/messagePaths'
import { useRouter } from '@/core/navigation/useRouter'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { ChannelChatView } from './ChannelChatView'

interface Props {
  channelId: string
  close: () => void
}

/** The page of a conversation. */
export default function DmChannelFetcher(props: Props) {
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
      variables={{ channelId: props.channelId }}
      fetchPolicy="store-and-network"
    >
      {({ me, channel }, isLoading) =>
        me && <Conversation {...props} me={me} channel={channel} isLoading={isLoading} />
      }
    </QueryView>
  )
}

interface ConversationProps extends Props {
  me: NonNullable<DmChannelFetcher_Query$data['me']>
  channel: DmChannelFetcher_Query$data['channel']
  isLoading: boolean
}

/** Shows a conversation until the person is no longer in it, and then says so. */
function Conversation({ channelId, me, channel, isLoading, close }: ConversationProps) {
  const { t } = useTranslation()
  const { location } = useRouter()
  useTopicRefresh(useMyTopicId())
  const [lastSeen, setLastSeen] = useState(channel)
  if (channel && channel !== lastSeen) setLastSeen(channel)
  // Somebody who has just left it needn't read that it is gone. It stays as it was until it has slid away.
  const isClosing = location.pathname !== getDmChannelPath(channelId)
  const shown = channel ?? (isClosing ? lastSeen : null)
  if (shown) return <ChannelChatView me={me} channel={shown} close={close} />
  // Somebody may have added the person again.
  if (isLoading) return <UIDelayedSpinner />
  return <ErrorPanel errorMessage={t('CONVERSATION_NO_LONGER_AVAILABLE')} close={close} />
}
