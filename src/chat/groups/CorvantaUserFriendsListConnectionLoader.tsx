import { graphql, useRelayEnvironment } from 'react-relay'
import type { CorvantaUserFriendsListConnectionLoaderQuery } from '@/__generated__/CorvantaUserFriendsListConnectionLoaderQuery.graphql'
import type { CorvantaUserFriendsListFragment_Query } from '@/__generated__/CorvantaUserFriendsListFragment_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { QueryView } from '@/core/graphql/QueryView'
import { PagedList } from '@/ui/lists/PagedList'
import { PeoplePicker } from '@/ui/pickers/PeoplePicker'
import { toPerson } from '@/users/friends/toPerson'
import type { FriendPickerProps } from '../core/MessagesContext'
import { MAX_DM_RECIPIENTS } from './MAX_DM_RECIPIENTS'

graphql`
  fragment CorvantaUserFriendsListConnectionLoader_entry on FriendsListEntry {
    userId
    username
    displayname
    avatarUrl
    user {
      ...personFields @relay(mask: false)
    }
  }
`

/** All friends with whom a player can begin a conversation, page by page. The backend searches them. */
export default function CorvantaUserFriendsListConnectionLoader({
  hiddenUserIds,
  updateSelectedUserIds,
}: FriendPickerProps) {
  const environment = useRelayEnvironment()
  const findUsers = async (queryName: string, signal: AbortSignal) => {
    const { friendsByName } = await fetchData<CorvantaUserFriendsListFragment_Query>(
      environment,
      graphql`
        query CorvantaUserFriendsListFragment_Query($queryName: String!) {
          friendsByName(queryName: $queryName) {
            ...CorvantaUserFriendsListConnectionLoader_entry @relay(mask: false)
          }
        }
      `,
      { queryName },
      { signal },
    )
    return friendsByName.map(toPerson)
  }
  return (
    <QueryView<CorvantaUserFriendsListConnectionLoaderQuery>
      query={graphql`
        query CorvantaUserFriendsListConnectionLoaderQuery($first: Int!, $after: String) {
          me {
            friendsListConnection(first: $first, after: $after)
              @connection(key: "CorvantaUserFriendsListConnectionLoader_friendsListConnection") {
              edges {
                node {
                  ...CorvantaUserFriendsListConnectionLoader_entry @relay(mask: false)
                }
              }
            }
          }
        }
      `}
      variables={{ first: 50 }}
      fetchPolicy="store-and-network"
      force
    >
      {({ me }) =>
        me && (
          <PagedList connection={me.friendsListConnection}>
            {({ connectionItems, renderListViewport }) => (
              <PeoplePicker
                users={connectionItems.map(toPerson)}
                hiddenUserIds={hiddenUserIds}
                maximumSelectionAmount={MAX_DM_RECIPIENTS}
                onUsersUpdated={updateSelectedUserIds}
                findUsers={findUsers}
                renderListViewport={renderListViewport}
              />
            )}
          </PagedList>
        )
      }
    </QueryView>
  )
}
