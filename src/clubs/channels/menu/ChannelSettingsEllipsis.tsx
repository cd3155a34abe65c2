import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import flag from 'ionicons/svg/flag-outline.svg?raw'
import notifications from 'ionicons/svg/notifications-outline.svg?raw'
import personAdd from 'ionicons/svg/person-add-outline.svg?raw'
import pin from 'ionicons/svg/pin-outline.svg?raw'
import settings from 'ionicons/svg/settings-outline.svg?raw'
import { graphql } from 'react-relay'
import type { ChannelSettingsEllipsis_channel$key } from '@/__generated__/ChannelSettingsEllipsis_channel.graphql'
import type { ChannelSettingsEllipsis_club$key } from '@/__generated__/ChannelSettingsEllipsis_club.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { buildClubChannelDeepLink } from '@/core/navigation/deep-links/buildClubChannelDeepLink'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { ClubInvitePane } from '../../invitations/lazyInvitePane'
import { ChannelNotificationSettings } from '../../levels/ChannelNotificationSettings'
import { ClubPermission } from '../../roles/ClubPermission'
import { useClubPermissions } from '../../roles/ClubPermissionsContext'
import styles from './ChannelSettingsEllipsis.module.css'
import { useReportChannel } from './useReportChannel'

const QuillmarChatPinnedMessages = lazyPart(async () => ({
  default: (await import('@/chat/core/pinned/QuillmarChatPinnedMessages')).QuillmarChatPinnedMessages,
}))
const ChannelSettingsPane = lazyPart(() => import('./ChannelSettingsPane'))

interface Props {
  club: ChannelSettingsEllipsis_club$key
  channel: ChannelSettingsEllipsis_channel$key
  /** Shows a message of the channel by its server id. */
  jumpToMessage: (chatv2MessageId: string) => void
  /** Leads back to the group. */
  close: () => void
}

/** The button in the header of a text channel, and everything that it opens. */
export function ChannelSettingsEllipsis({ jumpToMessage, close, ...refs }: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { hasPermission } = useClubPermissions()
  const club = useFragmentData(
    graphql`
      fragment ChannelSettingsEllipsis_club on Club {
        id
        ...ChannelNotificationSettings_club
      }
    `,
    refs.club,
  )
  const channel = useFragmentData(
    graphql`
      fragment ChannelSettingsEllipsis_channel on Channel {
        id
        name
        avatarUrl
        ...ChannelSettingsPane_channel
        ...ChannelNotificationSettings_channel
      }
    `,
    refs.channel,
  )
  const { id, name, avatarUrl } = channel
  const report = useReportChannel({ channelId: id, channelName: name, avatarUrl, onReportSuccess: close })

  const pinned = useDialog((_, controls) => (
    <UIDialogPane {...controls} headerText={t('PINNED_MESSAGES')} scrollable>
      <QuillmarChatPinnedMessages
        channelId={id}
        clubId={club.id}
        jumpToMessage={(messageId) => {
          controls.close()
          jumpToMessage(messageId)
        }}
      />
    </UIDialogPane>
  ))
  const settingsPane = useDialog((_, controls) => (
    <ChannelSettingsPane {...controls} clubId={club.id} channel={channel} />
  ))
  const notificationPane = useDialog((_, controls) => (
    <UIDialogPane {...controls} headerText={t('TEXT_CHANNEL_NOTIFICATIONS')} scrollable>
      <ChannelNotificationSettings club={club} channel={channel} />
    </UIDialogPane>
  ))
  const invitation = useDialog((_, controls) => (
    <UIDialogPane {...controls} disableDefaultHeader>
      <ClubInvitePane clubId={club.id} link={buildClubChannelDeepLink(club.id, id)} close={controls.close} />
    </UIDialogPane>
  ))

  const menu = useDialog((_, controls) => {
    const leaveFor = (open: () => void) => () => {
      controls.close()
      open()
    }
    return (
      <ActionSheet {...controls} title={`#${name}`}>
        {hasFeatureFlag(FeatureFlag.PINNING_MESSAGES_ENABLED) && (
          <ActionSheetItem icon={pin} onClick={leaveFor(pinned.open)}>
            {t('VIEW_PINNED_MESSAGES')}
          </ActionSheetItem>
        )}
        {hasPermission(ClubPermission.MANAGE_CHANNELS) && (
          <ActionSheetItem icon={settings} onClick={leaveFor(settingsPane.open)}>
            {t('TEXT_CHANNEL_SETTINGS')}
          </ActionSheetItem>
        )}
        <ActionSheetItem icon={notifications} onClick={leaveFor(notificationPane.open)}>
          {t('TEXT_CHANNEL_NOTIFICATIONS')}
        </ActionSheetItem>
        <ActionSheetItem icon={flag} onClick={leaveFor(report)}>
          {t('REPORT_CHANNEL_TITLE')}
        </ActionSheetItem>
        <ActionSheetItem icon={personAdd} onClick={leaveFor(invitation.open)}>
          {t('INVITE_TO_CHANNEL')}
        </ActionSheetItem>
      </ActionSheet>
    )
  })
  return (
    <>
      <HeaderEnd>
        <UIIconButton
          icon={ellipsis}
          size={23}
          color="dark"
          aria-label={t('SETTINGS')}
          className={styles.button}
          onClick={() => menu.open()}
        />
      </HeaderEnd>
      {menu.dialog}
      {pinned.dialog}
      {settingsPane.dialog}
      {notificationPane.dialog}
      {invitation.dialog}
    </>
  )
}
