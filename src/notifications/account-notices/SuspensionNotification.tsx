import { useAccountViolations } from '@/accounts/moderation/AccountViolationsContext'
import { Trans } from '@/core/i18n/Trans'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { formatDateTime } from '@/core/time/formatDateTime'
import { TextLink } from '@/ui/links/TextLink'
import { SystemNotificationRow } from '../row/SystemNotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'

/** The account was suspended. A tap shows why, and a tap on the link in the text also opens the guidelines. */
export function SuspensionNotification(props: NotificationProps) {
  const { setIsSuspended } = useAccountViolations()
  const notification = useNotification(props.notification)
  const { latestExpirationTimestamp, reasons } = notification.metadata
  const suspendedUntil =
    latestExpirationTimestamp && formatDateTime(latestExpirationTimestamp, 'shortNumericDate')
  return (
    <SystemNotificationRow
      notification={notification}
      hasLink
      onClick={() => setIsSuspended(latestExpirationTimestamp, reasons)}
    >
      <Trans
        i18nKey={
          suspendedUntil ? 'ACCOUNT_SUSPENSION_NOTIFICATION' : 'ACCOUNT_SUSPENSION_NOTIFICATION_WITHOUT_END'
        }
        values={{ suspendedUntil }}
        components={{ TITLE: <b />, LINK: <TextLink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} /> }}
      />
    </SystemNotificationRow>
  )
}
