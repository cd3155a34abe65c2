import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { Trans } from '@/core/i18n/Trans'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { getDmChannelMessagePath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { NotificationRow } from '../row/NotificationRow'
import { type NotificationProps, useNotification } from '../row/useNotification'

/** Somebody has mentioned the person in a conversation. A tap leads to the message. */
export function DirectMessageMentionNotification(props: NotificationProps) {
  const navigate = useNavigate()
  const notification = useNotification(props.notification)
  const { channelId, chatv2MessageId } = notification.metadata
  const open = () => {
    entryPointTracker.addEntryPoint(EntryPoint.NOTIFICATIONS_DM)
    navigate(getDmChannelMessagePath(channelId, chatv2MessageId), { state: GO_BACK_ON_CLOSE })
  }
  return (
    <NotificationRow notification={notification} onClick={channelId && chatv2MessageId ? open : undefined}>
      <Trans
        i18nKey="MENTIONED_YOU_IN_DM"
        values={{ user: notification.senderName }}
        components={{ USER: <b /> }}
      />
    </NotificationRow>
  )
}
