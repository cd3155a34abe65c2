import { graphql } from 'react-relay'
import type { UserBlockedUsersSettings_Query } from '@/__generated__/UserBlockedUsersSettings_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { BlockedUserList } from './BlockedUserList'

const UserBlockedUsersSettings = () => (
  <QueryView<UserBlockedUsersSettings_Query>
    query={graphql`
      query UserBlockedUsersSettings_Query {
        me {
          ...BlockedUserList_me
        }
      }
    `}
    variables={{}}
    fetchPolicy="store-and-network"
  >
    {({ me }) => me && <BlockedUserList me={me} />}
  </QueryView>
)

export default UserBlockedUsersSettings
