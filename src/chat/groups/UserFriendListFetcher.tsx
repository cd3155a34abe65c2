import { graphql } from 'react-relay'
import type { UserFriendListFetcher_Query } from '@/__generated__/UserFriendListFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import type { FriendPickerProps } from '../core/MessagesContext'
import { UserFriendListFragment } from './UserFriendListFragment'

/** The friends with whom somebody can begin a conversation. */
export const UserFriendListFetcher = (props: FriendPickerProps) => (
  <QueryView<UserFriendListFetcher_Query>
    query={graphql`
      query UserFriendListFetcher_Query {
        me {
          ...UserFriendListFragment_me
        }
      }
    `}
    variables={{}}
    fetchPolicy="store-and-network"
    force
  >
    {({ me }) => me && <UserFriendListFragment {...props} me={me} />}
  </QueryView>
)
