import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { DmConnectionLoader_channel$data } from '@/__generated__/DmConnectionLoader_channel.graphql'
import type { DmConnectionLoaderQuery } from '@/__generated__/DmConnectionLoaderQuery.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import type { QueryOptions } from '@/core/graphql/useQueryState'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'
import { useOnReturn } from '@/core/state/useOnReturn'
import { type PagedItems, PagedList } from '@/ui/lists/PagedList'
import { useIsPresent } from '../core/presence/useIsPresent'

/** What a list knows about a conversation. Its row reads the rest. */
export type ListedConversation = Omit<DmConnectionLoader_channel$data, ' $fragmentType'>

graphql`
  fragment DmConnectionLoader_channel on Channel {
    id
    type
    members {
      id
    }
    ...useConversation_channel
    ...ConversationRow_channel
    ...ChannelChatView_channel
  }
`

/** About as high as a conversation's row is, in px. */
const ROW_HEIGHT = 80

type Me = NonNullable<DmConnectionLoaderQuery['response']['me']>

interface Props extends Pick<QueryOptions, 'fetchPolicy'> {
  disablePagination?: boolean
  children: (list: PagedItems<ListedConversation>, me: Me) => ReactNode
}

/**
 * The person's conversations, newest first. The record store keeps a single copy of this list for everything that shows
 * it, so all of them ask for the same fields: what a row needs, and what the conversation shows first, so that it opens
 * at once. `ConversationListener` keeps the list up to date as far as pushes report changes. For the rest, each return
 * to the list loads it again, along with the number that the tab's mark depends on.
 */
export const DmConnectionLoader = ({ fetchPolicy = 'store-and-network', ...props }: Props) => (
  <QueryView<DmConnectionLoaderQuery>
    query={graphql`
      query DmConnectionLoaderQuery($first: Int!, $after: String) {
        unreadDirectMessagesCount
        me {
          ...MessagesPageMainContent_me
          ...ChannelChatView_me
          ...MessageRequestsView_me
          dmChannelsConnection(first: $first, after: $after)
            @connection(key: "DmConnectionLoader_dmChannelsConnection") {
            edges {
              node {
                ...DmConnectionLoader_channel @relay(mask: false)
              }
            }
          }
        }
      }
    `}
    variables={{ first: 50 }}
    fetchPolicy={fetchPolicy}
    // A response from before the last push would bring back the old order.
    force
  >
    {({ me }) => me && <Conversations {...props} me={me} />}
  </QueryView>
)

function Conversations({ me, disablePagination, children }: Omit<Props, 'fetchPolicy'> & { me: Me }) {
  useOnReturn(useIsPresent(), useTopicRefresh(useMyTopicId()))
  return (
    <PagedList
      connection={me.dmChannelsConnection}
      disablePagination={disablePagination}
      rowHeight={ROW_HEIGHT}
    >
      {(list) => children(list, me)}
    </PagedList>
  )
}
