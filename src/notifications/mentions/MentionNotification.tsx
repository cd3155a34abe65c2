import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import { getChannelMessagePath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { NotificationRow } from '../page/NotificationRow'
import { type NotificationProps, useNotification } from '../page/useNotification'

/** Somebody has mentioned the person in a channel of a group. A tap leads to the message. */
export function MentionNotification(props: NotificationProps) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const notification = useNotification(props.notification)
  const { clubId, clubName, channelId, chatv2MessageId } = notification.metadata
  const open = () =>
    navigate(getChannelMessagePath(clubId, channelId, chatv2MessageId), { state: LEAVE_BY_STEP_BACK })
  return (
    <NotificationRow
      notification={notification}
      onClick={clubId && channelId && chatv2MessageId ? open : undefined}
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
