import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getChannelMessagePath } from '@/core/navigation/routes/clubPaths'
import { NotificationRow } from '../page/NotificationRow'
import { type NotificationProps, useNotification } from '../page/useNotification'

/** Somebody has mentioned the person in a channel of a group. A tap leads to the message. */
export function MentionNotification(props: NotificationProps) {
  const { t } = useTranslation()
  const notification = useNotification(props.notification)
  const { clubId, clubName, channelId, chatv2MessageId } = notification.metadata
  return (
    <NotificationRow
      notification={notification}
      path={
        clubId && channelId && chatv2MessageId && getChannelMessagePath(clubId, channelId, chatv2MessageId)
      }
    >
      <b>{notification.senderName}</b>{' '}
      <Trans
        i18nKey="MENTIONED_YOU_IN_CLUB"
        values={{ clubName: clubName || t('A_GROUP') }}
        components={{ 1: <b /> }}
      />
    </NotificationRow>
  )
}
