import { Trans } from '@/core/i18n/Trans'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { TextLink } from '@/ui/links/TextLink'
import { SystemNotificationRow } from '../row/SystemNotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'

/** Moderation has warned the person. */
export function WarningNotification(props: NotificationProps) {
  const notification = useNotification(props.notification)
  return (
    <SystemNotificationRow notification={notification}>
      <Trans
        i18nKey="ACCOUNT_WARNING_NOTIFICATION"
        components={{ 0: <b />, 1: <TextLink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} /> }}
      />
    </SystemNotificationRow>
  )
}
