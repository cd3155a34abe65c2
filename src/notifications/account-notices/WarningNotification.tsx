import { Trans } from '@/core/i18n/Trans'
import { SystemNotificationRow } from '../page/SystemNotificationRow'
import { type NotificationProps, useNotification } from '../page/useNotification'
import { GuidelinesLink } from './GuidelinesLink'

/** Moderation has warned the person. */
export function WarningNotification(props: NotificationProps) {
  const notification = useNotification(props.notification)
  return (
    <SystemNotificationRow notification={notification}>
      <Trans i18nKey="ACCOUNT_WARNING_NOTIFICATION" components={{ 0: <b />, 1: <GuidelinesLink /> }} />
    </SystemNotificationRow>
  )
}
