import { graphql } from 'react-relay'
import type { Messages_page_Query } from '@/__generated__/Messages_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { MessagesRoutes } from '@/core/navigation/routes/routePatterns'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PAGE_NAV_SPRING_CONFIG } from '@/ui/motion/springs'
import { UITabPane } from '@/ui/pages/UITabPane'
import { pageSlide } from '@/ui/slides/PageSlide'
import { PageSlides } from '@/ui/slides/PageSlides'

export const MessagesPageView = lazyPart(() => import('./MessagesPageView'), UIDelayedSpinner)

const SLIDES = [
  pageSlide({
    id: 'current-dm',
    path: '/channel/:channelId',
    Content: lazyPart(() => import('../conversation/DmChannelFetcher'), UIDelayedSpinner),
  }),
]

export const MessagesPage = () => (
  <PageSlides
    root={MessagesRoutes.recentMessages}
    slides={SLIDES}
    hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.messages.channelList.root}
    animationSpringConfig={PAGE_NAV_SPRING_CONFIG}
  >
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
  </PageSlides>
)
