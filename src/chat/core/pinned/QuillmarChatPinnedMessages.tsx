import { graphql } from 'react-relay'
import type { QuillmarChatPinnedMessages_Query } from '@/__generated__/QuillmarChatPinnedMessages_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { PinnedMessageList } from './PinnedMessageList'

interface Props {
  channelId: string
  /** The club, if this is one of a club's channels. */
  clubId?: string
  /** Shows a message in the chat by its server id. */
  jumpToMessage: (chatv2MessageId: string) => void
}

/** What is pinned in a channel. */
export const QuillmarChatPinnedMessages = ({ channelId, clubId = '', jumpToMessage }: Props) => (
  <QueryView<QuillmarChatPinnedMessages_Query>
    query={graphql`
      query QuillmarChatPinnedMessages_Query(
        $input: PinnedMessagesInChannelInput!
        $hasClubId: Boolean!
        $clubId: ID!
      ) {
        pinnedMessagesInChannel(input: $input) {
          messages {
            ...historyMessageToChatMessage_wrapper
          }
        }
      }
    `}
    variables={{ input: { channelId }, hasClubId: Boolean(clubId), clubId }}
    // Others pin messages, too, of which the response cache knows nothing.
    force
  >
    {({ pinnedMessagesInChannel }) => (
      <PinnedMessageList
        channelId={channelId}
        wrappers={(pinnedMessagesInChannel?.messages ?? []).flatMap((wrapper) => wrapper ?? [])}
        jumpToMessage={jumpToMessage}
      />
    )}
  </QueryView>
)
