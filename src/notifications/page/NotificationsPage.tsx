import { graphql } from 'react-relay'
import type { NotificationsPage_Query } from '@/__generated__/NotificationsPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { NotificationRoutes } from '@/core/navigation/routes/routePatterns'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { SettingsButton } from '@/ui/pages/SettingsButton'
import { UITabPane } from '@/ui/pages/UITabPane'
import { pageSlide } from '@/ui/slides/PageSlide'
import { PageSlides } from '@/ui/slides/PageSlides'
import { useUINav } from '@/ui/slides/UINavContext'
import { TestIds } from '@/ui/test-ids'

export const NotificationsPageMainContent = lazyPart(
  () => import('./NotificationsPageMainContent'),
  UIDelayedSpinner,
)

const NOTIFICATION_SETTINGS_SLIDE_ID = 'notification-settings'

const SLIDES = [
  pageSlide({
    id: NOTIFICATION_SETTINGS_SLIDE_ID,
    title: 'NOTIFICATION_SETTINGS',
    Content: lazyPart(() => import('../settings/UserNotificationSettings'), UIDelayedSpinner),
  }),
]

function OpenSettingsButton() {
  const { t } = useTranslation()
  const { showSlide } = useUINav()
  return (
    <SettingsButton
      aria-label={t('NOTIFICATION_SETTINGS')}
      size={24}
      dataTestId={TestIds.NotificationsSettingsGearId}
      onClick={() => showSlide(NOTIFICATION_SETTINGS_SLIDE_ID)}
    />
  )
}

const NotificationsPane = () => (
  <UITabPane title={useTranslation().t('NOTIFICATIONS')} scrollable={false}>
    <OpenSettingsButton />
    <QueryView<NotificationsPage_Query>
      query={graphql`
        query NotificationsPage_Query($first: Int!, $after: String) {
          me {
            id
            hasUnreadNotifications
            receivedNotifications(first: $first, after: $after)
              @connection(key: "NotificationsPage_receivedNotifications") {
              edges {
                node {
                  id
                  type
                  metadata
                  sender {
                    id
                  }
                  ...useNotification_notification
                }
              }
            }
          }
        }
      `}
      variables={{ first: 50 }}
    >
      {({ me }) => me && <NotificationsPageMainContent me={me} />}
    </QueryView>
  </UITabPane>
)

export const NotificationsPage = () => (
  <PageSlides
    root={NotificationRoutes.notifications}
    slides={SLIDES}
    hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.notifications.root}
  >
    <NotificationsPane />
  </PageSlides>
)
