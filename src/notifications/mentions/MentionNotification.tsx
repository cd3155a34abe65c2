import { graphql } from 'react-relay'
import type { MentionNotification_notification$key } from '@/__generated__/MentionNotification_notification.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getChannelMessagePath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { usePersonName } from '@/ui/people/usePersonName'
import { NotificationRow } from '../page/NotificationRow'
import { readMetadata } from '../page/readMetadata'

interface Props {
  notification: MentionNotification_notification$key
}

/** Somebody has mentioned the person in a channel of a group. A tap leads to the message. */
export function MentionNotification(props: Props) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const getName = usePersonName()
  const notification = useFragmentData(
    graphql`
      fragment MentionNotification_notification on Notification {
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
  const { clubId, clubName, channelId, chatv2MessageId } = readMetadata(notification.metadata)
  const open = () =>
    navigate(getChannelMessagePath(clubId, channelId, chatv2MessageId), { state: LEAVE_BY_STEP_BACK })
  return (
    <NotificationRow
      notification={notification}
      onClick={clubId && channelId && chatv2MessageId ? open : undefined}
    >
      <b>{getName(notification.sender!)}</b>{' '}
      <Trans
        i18nKey="MENTIONED_YOU_IN_CLUB"
        values={{ clubName: clubName || t('A_GROUP') }}
        components={{ 1: <b /> }}
      />
    </NotificationRow>
  )
}
