import { graphql } from 'react-relay'
import type { ContentViolationNotification_notification$key } from '@/__generated__/ContentViolationNotification_notification.graphql'
import { useContentViolationInfo } from '@/accounts/removed-content/ContentViolationInfoContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { readMetadata } from '../page/readMetadata'
import { SystemNotificationRow } from '../page/SystemNotificationRow'

interface Props {
  notification: ContentViolationNotification_notification$key
}

/** Something of the person's was removed. A tap shows what and why, and how to appeal. */
export function ContentViolationNotification(props: Props) {
  const { setContentViolationToView } = useContentViolationInfo()
  const notification = useFragmentData(
    graphql`
      fragment ContentViolationNotification_notification on Notification {
        metadata
        ...SystemNotificationRow_notification
      }
    `,
    props.notification,
  )
  const { contentId, contentType } = readMetadata(notification.metadata)
  return (
    <SystemNotificationRow
      notification={notification}
      onClick={() => setContentViolationToView(contentId, contentType)}
    >
      <Trans i18nKey="CONTENT_VIOLATION_NOTIFICATION" components={{ LINK: <b /> }} />
    </SystemNotificationRow>
  )
}
