import { graphql } from 'react-relay'
import type { ChannelNotificationSettings_channel$key } from '@/__generated__/ChannelNotificationSettings_channel.graphql'
import type { ChannelNotificationSettings_club$key } from '@/__generated__/ChannelNotificationSettings_club.graphql'
import { UpdateUserTextChannelSettingMutation } from '@/chat/conversation/settings/UpdateUserTextChannelSettingMutation'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { NotificationLevelPicker } from '@/notifications/levels/lazyLevelPicker'
import { NotificationLevel } from '@/notifications/levels/NotificationLevel'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import { useOfferedLevels } from './useOfferedLevels'

interface Props {
  club: ChannelNotificationSettings_club$key
  channel: ChannelNotificationSettings_channel$key
}

/** How much the person is notified about a group's text channel. While the group is muted, the channel is, too. */
export function ChannelNotificationSettings(props: Props) {
  const { t } = useTranslation()
  const club = useFragmentData(
    graphql`
      fragment ChannelNotificationSettings_club on Club {
        userSettings {
          isMuted
          notificationSetting
        }
      }
    `,
    props.club,
  )
  const { id, name, userSettings } = useFragmentData(
    graphql`
      fragment ChannelNotificationSettings_channel on Channel {
        id
        name
        userSettings {
          notificationSetting
          isMuted
        }
      }
    `,
    props.channel,
  )
  const saveSoon = useSaveSoon(
    UpdateUserTextChannelSettingMutation,
    ({ message }) =>
      logError(
        'UpdateUserTextChannelSettingsMutation',
        'updateUserTextChannelSettings',
        'ChannelNotificationSettings',
        message,
      ),
    id,
  )
  const isGroupMuted = club.userSettings?.isMuted ?? false
  return (
    <NotificationLevelPicker
      notificationOptions={[NotificationLevel.UNSET, ...useOfferedLevels()]}
      label={t('MUTE', { channelName: name })}
      description={t(isGroupMuted ? 'MUTED_COMMUNITY_DESC' : 'MUTED_ACTIVITIES')}
      menuLabel={t('TEXT_CHANNEL_NOTIFICATIONS')}
      isMuted={isGroupMuted || (userSettings?.isMuted ?? false)}
      disabled={isGroupMuted}
      notificationSetting={userSettings?.notificationSetting ?? NotificationLevel.UNSET}
      clubNotificationOption={club.userSettings?.notificationSetting}
      onChange={(settings) => saveSoon({ channelId: id, ...settings })}
    />
  )
}
