import { graphql } from 'react-relay'
import type { NotificationsPage_Query } from '@/__generated__/NotificationsPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { lazyPart } from '@/core/loading/lazyPart'
import { TabPage } from './TabPage'

const NotificationsPageMainContent = lazyPart(
  () => import('@/notifications/page/NotificationsPageMainContent'),
)

export const NotificationsPage = () => (
  <TabPage content={NotificationsPageMainContent}>
    <QueryView<NotificationsPage_Query>
      query={graphql`
        query NotificationsPage_Query {
          me {
            ...NotificationsPageMainContent_me
          }
        }
      `}
      variables={{}}
    >
      {({ me }) => me && <NotificationsPageMainContent me={me} />}
    </QueryView>
  </TabPage>
)
