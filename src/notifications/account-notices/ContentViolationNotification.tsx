import { useContentViolationInfo } from '@/accounts/removed-content/ContentViolationInfoContext'
import { Trans } from '@/core/i18n/Trans'
import { SystemNotificationRow } from '../row/SystemNotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'

/** Something of the person's was removed. A tap shows what and why, and how to appeal. */
export function ContentViolationNotification(props: NotificationProps) {
  const { setContentViolationToView } = useContentViolationInfo()
  const notification = useNotification(props.notification)
  const { contentId, contentType } = notification.metadata
  return (
    <SystemNotificationRow
      notification={notification}
      onClick={() => setContentViolationToView(contentId, contentType)}
    >
      <Trans i18nKey="CONTENT_VIOLATION_NOTIFICATION" components={{ LINK: <b /> }} />
    </SystemNotificationRow>
  )
}
