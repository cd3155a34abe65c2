import { graphql } from 'react-relay'
import type { Messages_page_Query } from '@/__generated__/Messages_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { lazyPart } from '@/core/loading/lazyPart'
import { TabPage } from './TabPage'

const MessagesPageView = lazyPart(() => import('@/chat/page/MessagesPageView'))

export const MessagesPage = () => (
  <TabPage content={MessagesPageView}>
    <QueryView<Messages_page_Query>
      query={graphql`
        query Messages_page_Query {
          me {
            ...MessagesPageView_me
          }
        }
      `}
      variables={{}}
    >
      {({ me }) => me && <MessagesPageView me={me} />}
    </QueryView>
  </TabPage>
)
