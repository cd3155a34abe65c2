import { graphql } from 'react-relay'
import type { DirectMessageMentionNotification_notification$key } from '@/__generated__/DirectMessageMentionNotification_notification.graphql'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getDmChannelMessagePath } from '@/core/navigation/routes/messagePaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { usePersonName } from '@/ui/people/usePersonName'
import { NotificationRow } from '../page/NotificationRow'
import { readMetadata } from '../page/readMetadata'

interface Props {
  notification: DirectMessageMentionNotification_notification$key
}

/** Somebody has mentioned the person in a conversation. A tap leads to the message. */
export function DirectMessageMentionNotification(props: Props) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const getName = usePersonName()
  const notification = useFragmentData(
    graphql`
      fragment DirectMessageMentionNotification_notification on Notification {
        metadata
        sender {
          username
          displayName
        }
        ...NotificationRow_notification
      }
    `,
    props.notification,
  )
  const { channelId, chatv2MessageId } = readMetadata(notification.metadata)
  const open = () => {
    entryPointTracker.addEntryPoint(EntryPoint.NOTIFICATIONS_DM)
    navigate(getDmChannelMessagePath(channelId, chatv2MessageId), { state: LEAVE_BY_STEP_BACK })
  }
  return (
    <NotificationRow notification={notification} onClick={channelId && chatv2MessageId ? open : undefined}>
      <b>{getName(notification.sender!)}</b> {t('MENTIONED_YOU_IN_DM')}
    </NotificationRow>
  )
}
