import { graphql } from 'react-relay'
import type { NotificationsPage_Query } from '@/__generated__/NotificationsPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UITabPane } from '@/ui/pages/UITabPane'

export const NotificationsPageMainContent = lazyPart(
  () => import('./NotificationsPageMainContent'),
  UIDelayedSpinner,
)

export const NotificationsPage = () => (
  <UITabPane title={useTranslation().t('NOTIFICATIONS')} scrollable={false}>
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
                  ...ClubInviteNotification_notification
                  ...FriendInviteNotification_notification
                  ...FriendInviteAcceptedNotification_notification
                  ...QuillmarInviteAcceptedNotification_notification
                  ...MentionNotification_notification
                  ...DirectMessageMentionNotification_notification
                  ...MessageRequestNotification_notification
                  ...EventInviteNotification_notification
                  ...EventSoonNotification_notification
                  ...WarningNotification_notification
                  ...SuspensionNotification_notification
                  ...ContentViolationNotification_notification
                  ...ContentViolationAppealReceivedNotification_notification
                  ...ContentViolationAppealResultNotification_notification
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
