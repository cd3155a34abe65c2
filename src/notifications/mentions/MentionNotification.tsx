import { Trans } from '@/core/i18n/Trans'
import { getChannelMessagePath } from '@/core/navigation/routes/clubPaths'
import { NotificationRow } from '../row/NotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'

/** Somebody has mentioned the person in a channel of a group. A tap leads to the message. */
export function MentionNotification(props: NotificationProps) {
  const notification = useNotification(props.notification)
  const { clubId, clubName, channelId, chatv2MessageId } = notification.metadata
  return (
    <NotificationRow
      notification={notification}
      path={
        clubId && channelId && chatv2MessageId && getChannelMessagePath(clubId, channelId, chatv2MessageId)
      }
    >
      <Trans
        i18nKey={clubName ? 'MENTIONED_YOU_IN_CLUB' : 'MENTIONED_YOU_IN_A_GROUP'}
        values={{ user: notification.senderName, clubName }}
        components={{ USER: <b />, CLUB: <b /> }}
      />
    </NotificationRow>
  )
}
