import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { Messages_page_Query } from '@/__generated__/Messages_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { lazyPart } from '@/core/loading/lazyPart'
import { UITabPane } from '@/ui/pages/UITabPane'

export const MessagesPageView = lazyPart(() => import('./MessagesPageView'))

export const MessagesPage = () => (
  <UITabPane title={useTranslation().t('MESSAGES')}>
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
  </UITabPane>
)
