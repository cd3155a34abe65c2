import { graphql } from 'react-relay'
import type { SuspensionNotification_notification$key } from '@/__generated__/SuspensionNotification_notification.graphql'
import { useAccountViolations } from '@/accounts/moderation/AccountViolationsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { formatDateTime } from '@/core/time/formatDateTime'
import { TextLink } from '@/ui/links/TextLink'
import { readMetadata } from '../page/readMetadata'
import { SystemNotificationRow } from '../page/SystemNotificationRow'

/** The account was suspended. A tap shows why, and a tap on the link in the text the guidelines, too. */
export function SuspensionNotification(props: { notification: SuspensionNotification_notification$key }) {
  const { setIsSuspended } = useAccountViolations()
  const notification = useFragmentData(
    graphql`
      fragment SuspensionNotification_notification on Notification {
        metadata
        ...SystemNotificationRow_notification
      }
    `,
    props.notification,
  )
  const { latestExpirationTimestamp, reasons } = readMetadata(notification.metadata)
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
