import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { MessagesRoutes } from '@/core/navigation/routes/routePatterns'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PAGE_NAV_SPRING_CONFIG } from '@/ui/motion/springs'
import { UITabPane } from '@/ui/pages/UITabPane'
import { pageSlide } from '@/ui/slides/PageSlide'
import { PageSlides } from '@/ui/slides/PageSlides'
import { MessageRequestSettingsButton } from '../requests/MessageRequestSettingsButton'
import { AddFriendsButton } from './AddFriendsButton'
import styles from './MessagesPage.module.css'

export const MessagesPageMainContent = lazyPart(() => import('./MessagesPageMainContent'), UIDelayedSpinner)

const SLIDES = [
  pageSlide({
    id: 'message-requests',
    path: '/requests',
    title: 'MESSAGE_REQUESTS',
    Content: lazyPart(() => import('../requests/MessageRequestsView'), UIDelayedSpinner),
  }),
  pageSlide({
    id: 'current-dm',
    path: '/channel/:channelId',
    isList: true,
    Content: lazyPart(() => import('../conversation/DmChannelFetcher'), UIDelayedSpinner),
  }),
]

const renderButtons = () => (
  <div className={styles.buttons}>
    <AddFriendsButton />
    <MessageRequestSettingsButton />
  </div>
)

/** Loads with the app, so its parts bring their own queries. */
export const MessagesPage = () => (
  <PageSlides
    root={MessagesRoutes.recentMessages}
    slides={SLIDES}
    hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.messages.channelList.root}
    animationSpringConfig={PAGE_NAV_SPRING_CONFIG}
  >
    <UITabPane title={useTranslation().t('MESSAGES')} scrollable={false} renderHeaderEnd={renderButtons}>
      <MessagesPageMainContent />
    </UITabPane>
  </PageSlides>
)
