import { graphql } from 'react-relay'
import type { UserManageFriendsPage_Query } from '@/__generated__/UserManageFriendsPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { FriendsPane } from './FriendsPane'

/** The person's friends, as a slide. */
export default function UserManageFriendsPage() {
  return (
    <QueryView<UserManageFriendsPage_Query>
      query={graphql`
        query UserManageFriendsPage_Query {
          me {
            ...useFriendsList_me
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
    >
      {({ me }) => me && <FriendsPane me={me} />}
    </QueryView>
  )
}
