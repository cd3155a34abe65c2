import { graphql } from 'react-relay'
import type { ContentViolationAppealReceivedNotification_notification$key } from '@/__generated__/ContentViolationAppealReceivedNotification_notification.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { SystemNotificationRow } from '../page/SystemNotificationRow'

const AppealReceivedDialog = lazyPart(() => import('@/accounts/removed-content/AppealReceivedDialog'))

interface Props {
  notification: ContentViolationAppealReceivedNotification_notification$key
}

/** The person's appeal against the removal of something has arrived. */
export function ContentViolationAppealReceivedNotification(props: Props) {
  const notification = useFragmentData(
    graphql`
      fragment ContentViolationAppealReceivedNotification_notification on Notification {
        ...SystemNotificationRow_notification
      }
    `,
    props.notification,
  )
  const { open, dialog } = useDialog((_, controls) => <AppealReceivedDialog {...controls} />)
  return (
    <>
      <SystemNotificationRow notification={notification} onClick={() => open()}>
        <Trans i18nKey="CONTENT_VIOLATION_APPEAL_RECEIVED" components={{ LINK: <b /> }} />
      </SystemNotificationRow>
      {dialog}
    </>
  )
}
