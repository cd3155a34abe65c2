import type { PropsWithChildren } from 'react'
import { graphql } from 'react-relay'
import type { ConnectedToGatewayTesting_Query } from '@/__generated__/ConnectedToGatewayTesting_Query.graphql'
import { QueryView } from '../graphql/QueryView'
import { PushGatewayProvider } from './PushGatewayProvider'

/** Lets the components in a test receive the signed-in person's pushes. */
export const ConnectedToGateway = ({ children }: PropsWithChildren) => (
  <QueryView<ConnectedToGatewayTesting_Query>
    query={graphql`
      query ConnectedToGatewayTesting_Query {
        defaultNamespace
        chatV2Namespace
        me {
          pushgatewayToken
          topicId
        }
      }
    `}
    variables={{}}
  >
    {({ defaultNamespace, chatV2Namespace, me }) => (
      <PushGatewayProvider
        pushGatewayAuthKey={me!.pushgatewayToken!}
        pushGatewayDefaultNamespace={defaultNamespace}
        pushGatewayChatv2Namespace={chatV2Namespace}
        myTopicId={me!.topicId!}
      >
        {children}
      </PushGatewayProvider>
    )}
  </QueryView>
)
