import { Trans } from '@/core/i18n/Trans'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { SystemNotificationRow } from '../row/SystemNotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'

const AppealReceivedDialog = lazyPart(() => import('@/accounts/removed-content/AppealReceivedDialog'))

/** The person's appeal against the removal of something has arrived. */
export function ContentViolationAppealReceivedNotification(props: NotificationProps) {
  const notification = useNotification(props.notification)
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
