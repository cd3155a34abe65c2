import { graphql } from 'react-relay'
import type { DMSettings_channel$key } from '@/__generated__/DMSettings_channel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { PersonAvatar } from '@/ui/people/PersonAvatar'
import { ReportContext } from '@/ui/people/ReportContext'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { useReportUser } from '@/users/report/useReportUser'
import { useMessagesOptions } from '../../core/MessagesContext'
import { ConversationSettings, type SettingsControls } from './ConversationSettings'
import { RemoveConversationDialog } from './RemoveConversationDialog'
import { UnblockUserDialog } from './UnblockUserDialog'

const BlockUserDialog = lazyPart(() => import('@/users/blocked/BlockUserDialog'))

interface Props extends SettingsControls {
  channel: DMSettings_channel$key
}

/** What can be done with a conversation between two people, for a `UIDialogPane` without a header. */
export default function DMSettings({ close, jumpToMessage, updateAndRouteToDMList, ...refs }: Props) {
  const { id, userSettings, members } = useFragmentData(
    graphql`
      fragment DMSettings_channel on Channel {
        id
        userSettings {
          isMuted
        }
        members {
          ...personFields @relay(mask: false)
          isBlocked
        }
      }
    `,
    refs.channel,
  )
  const { t } = useTranslation()
  const { viewUser } = useUserProfileDialog()
  const reportUser = useReportUser()
  const getName = usePersonName()
  const { onBlockUser } = useMessagesOptions()

  // Nobody is left when the other person's account is deleted.
  const [other] = members
  const username = other ? getName(other) : ''
  const isMuted = userSettings?.isMuted ?? false
  const blocking = useDialog((userId: string, { close, ...controls }) => (
    <BlockUserDialog
      {...controls}
      userId={userId}
      displayName={username}
      onClose={close}
      onBlock={(isBlocked) => {
        close()
        if (isBlocked) onBlockUser?.(other!)
      }}
    />
  ))
  const unblocking = useDialog((userId: string, controls) => (
    <UnblockUserDialog {...controls} userId={userId} username={username} />
  ))
  const archiving = useDialog((_, controls) => (
    <RemoveConversationDialog
      {...controls}
      channelId={id}
      onRemove={updateAndRouteToDMList}
      onFail={controls.close}
    />
  ))

  return (
    <>
      <ConversationSettings
        channelId={id}
        title={username}
        name={username}
        isMuted={isMuted}
        muteTitle={username && t(isMuted ? 'UNMUTE_GROUP' : 'MUTE_GROUP', { groupName: username })}
        picture={<PersonAvatar person={other ?? {}} size={120} />}
        close={close}
        jumpToMessage={jumpToMessage}
      >
        {({ pinnedRow, muteRow }) => (
          <UIMenuGroup>
            {other && (
              <UIMenuItem
                name={t('VIEW_PROFILE')}
                onClick={() => viewUser(other.id, ReportContext.DM_SETTINGS, { onClickMessage: close })}
              />
            )}
            {pinnedRow}
            {muteRow}
            {other && (
              <UIMenuItem
                name={t(other.isBlocked ? 'UNBLOCK_USERNAME' : 'BLOCK_USERNAME', { username })}
                onClick={() => (other.isBlocked ? unblocking : blocking).open(other.id)}
              />
            )}
            {other && (
              <UIMenuItem
                name={t('REPORT_USERNAME', { username })}
                onClick={() => reportUser(other, ReportContext.DM_SETTINGS)}
              />
            )}
            <UIMenuItem name={t('ARCHIVE_CONVERSATION')} onClick={() => archiving.open()} />
          </UIMenuGroup>
        )}
      </ConversationSettings>
      {blocking.dialog}
      {unblocking.dialog}
      {archiving.dialog}
    </>
  )
}
