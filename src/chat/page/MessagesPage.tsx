import { graphql } from 'react-relay'
import type { Messages_page_Query } from '@/__generated__/Messages_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UITabPane } from '@/ui/pages/UITabPane'

export const MessagesPageView = lazyPart(() => import('./MessagesPageView'), UIDelayedSpinner)

export const MessagesPage = () => (
  <UITabPane title={useTranslation().t('MESSAGES')} scrollable={false}>
    <QueryView<Messages_page_Query>
      query={graphql`
        query Messages_page_Query($first: Int!, $after: String) {
          me {
            dmChannelsConnection(first: $first, after: $after)
              @connection(key: "MessagesPage_dmChannelsConnection") {
              edges {
                node {
                  id
                  ...ConversationRow_channel
                }
              }
            }
          }
        }
      `}
      variables={{ first: 50 }}
    >
      {({ me }) => <MessagesPageView connection={me?.dmChannelsConnection} />}
    </QueryView>
  </UITabPane>
)
