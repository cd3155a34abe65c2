import { graphql } from 'react-relay'
import type { MessageRequestsView_me$key } from '@/__generated__/MessageRequestsView_me.graphql'
import type { MessageRequestsView_Query } from '@/__generated__/MessageRequestsView_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'

/** The page of the conversations that strangers would like to begin. */
export default function MessageRequestsView() {
  return (
    <QueryView<MessageRequestsView_Query>
      query={graphql`
        query MessageRequestsView_Query {
          me {
            ...MessageRequestsView_me
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
    >
      {({ me }) => me && <Requests me={me} />}
    </QueryView>
  )
}

function Requests(props: { me: MessageRequestsView_me$key }) {
  const { pendingMessageRequests } = useFragmentData(
    graphql`
      fragment MessageRequestsView_me on User {
        pendingMessageRequests {
          id
          channel {
            id
            members {
              id
              username
              displayName
              avatarUrl
              badges {
                badgeType
                alias
              }
            }
          }
        }
      }
    `,
    props.me,
  )
  return pendingMessageRequests.map(({ id, channel }) => (
    <p key={id}>{channel?.members.map(({ displayName }) => displayName).join(', ')}</p>
  ))
}
