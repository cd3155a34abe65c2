import { graphql } from 'react-relay'
import type { WarningNotification_notification$key } from '@/__generated__/WarningNotification_notification.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { TextLink } from '@/ui/links/TextLink'
import { SystemNotificationRow } from '../page/SystemNotificationRow'

/** Moderation has warned the person. */
export function WarningNotification(props: { notification: WarningNotification_notification$key }) {
  const notification = useFragmentData(
    graphql`
      fragment WarningNotification_notification on Notification {
        ...SystemNotificationRow_notification
      }
    `,
    props.notification,
  )
  return (
    <SystemNotificationRow notification={notification}>
      <Trans
        i18nKey="ACCOUNT_WARNING_NOTIFICATION"
        components={{ 0: <b />, 1: <TextLink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} /> }}
      />
    </SystemNotificationRow>
  )
}
