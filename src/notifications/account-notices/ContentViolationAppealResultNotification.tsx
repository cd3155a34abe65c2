import { type Appeal, readAppeal } from '@/accounts/removed-content/readAppeal'
import { Trans } from '@/core/i18n/Trans'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { SystemNotificationRow } from '../row/SystemNotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'

const AppealResultDialog = lazyPart(() => import('@/accounts/removed-content/AppealResultDialog'))

/** The person's appeal has been decided. A tap shows the result, if the app can for this kind of content. */
export function ContentViolationAppealResultNotification(props: NotificationProps) {
  const notification = useNotification(props.notification)
  const { open, dialog } = useDialog((appeal: Appeal, controls) => (
    <AppealResultDialog appeal={appeal} {...controls} />
  ))
  const appeal = readAppeal(notification.metadata)
  return (
    <>
      <SystemNotificationRow notification={notification} onClick={appeal && (() => open(appeal))}>
        <Trans i18nKey="CONTENT_VIOLATION_APPEAL_REVIEWED_RESULT" components={{ LINK: <b /> }} />
      </SystemNotificationRow>
      {dialog}
    </>
  )
}
