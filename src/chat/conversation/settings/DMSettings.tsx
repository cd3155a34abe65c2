import { graphql } from 'react-relay'
import type { DMSettings_channel$key } from '@/__generated__/DMSettings_channel.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIPane } from '@/ui/pages/UIPane'
import { ReportContext } from '@/ui/people/ReportContext'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { UINav } from '@/ui/slides/UINav'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavPane } from '@/ui/slides/UINavPane'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { useReportUser } from '@/users/report/useReportUser'
import { QuillmarChatPinnedMessages } from '../../core/pinned/QuillmarChatPinnedMessages'
import { ArchiveConversationDialog } from './ArchiveConversationDialog'
import styles from './DMSettings.module.css'
import { MuteToggle } from './MuteToggle'
import { UnblockUserDialog } from './UnblockUserDialog'

const BlockUserDialog = lazyPart(() => import('@/users/blocked/BlockUserDialog'))

interface Props {
  channel: DMSettings_channel$key
  close: () => void
  /** Shows a message of the conversation by its server id. */
  jumpToMessage: (chatv2MessageId: string) => void
  /** Called after the conversation was archived. */
  updateAndRouteToDMList?: () => void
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
          id
          username
          displayName
          avatarUrl
          isBlocked
        }
      }
    `,
    refs.channel,
  )
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { viewUser } = useUserProfileDialog()
  const reportUser = useReportUser()
  const getName = usePersonName()

  // Nobody is left when the other one's account is deleted.
  const [other] = members
  const username = other ? getName(other) : ''
  const isMuted = userSettings?.isMuted ?? false
  const nameMuting = (isMuted: boolean) => {
    if (username) return t(isMuted ? 'UNMUTE_GROUP' : 'MUTE_GROUP', { groupName: username })
    return t(isMuted ? 'UNMUTE_CONVERSATION' : 'MUTE_CONVERSATION')
  }

  const pinned = useDialog((_, controls) => (
    <UIDialogPane {...controls} headerText={t('PINNED_MESSAGES')} scrollable>
      <QuillmarChatPinnedMessages
        channelId={id}
        jumpToMessage={(messageId) => {
          controls.close()
          close()
          jumpToMessage(messageId)
        }}
      />
    </UIDialogPane>
  ))
  const blocking = useDialog((userId: string, { close, ...controls }) => (
    <BlockUserDialog {...controls} userId={userId} displayName={username} onClose={close} onBlock={close} />
  ))
  const unblocking = useDialog((userId: string, controls) => (
    <UnblockUserDialog {...controls} userId={userId} username={username} />
  ))
  const archiving = useDialog((_, controls) => (
    <ArchiveConversationDialog {...controls} channelId={id} onArchive={updateAndRouteToDMList} />
  ))

  return (
    <>
      <UINav
        enableSwipebackOnSlides
        enableHardwareBack
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.messages.channel['root|settings']}
      >
        <UINavSlides>
          <UINavSlide slideId="MUTE">
            {({ hideLastSlide }) => (
              <UINavPane title={nameMuting(isMuted)} onClickBack={hideLastSlide}>
                <MuteToggle channelId={id} title={nameMuting(false)} isMuted={isMuted} />
              </UINavPane>
            )}
          </UINavSlide>
        </UINavSlides>
        <UINavOutlet>
          {({ showSlide }) => (
            <UIPane title={username} onClickBack={close}>
              <div className={styles.menu}>
                <UIAvatar
                  avatarUrl={other?.avatarUrl}
                  name={username}
                  size={120}
                  allowRandomBgColor
                  className={styles.avatar}
                />
                <UIMenuGroup>
                  {other && (
                    <UIMenuItem
                      name={t('VIEW_PROFILE')}
                      onClick={() => viewUser(other.id, ReportContext.DM_SETTINGS, { onClickMessage: close })}
                    />
                  )}
                  {hasFeatureFlag(FeatureFlag.PINNING_MESSAGES_ENABLED) && (
                    <UIMenuItem name={t('VIEW_PINNED_MESSAGES')} onClick={() => pinned.open()} />
                  )}
                  <UIMenuItem
                    name={t(isMuted ? 'UNMUTE_CONVERSATION' : 'MUTE_CONVERSATION')}
                    onClick={() => showSlide('MUTE')}
                  />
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
              </div>
            </UIPane>
          )}
        </UINavOutlet>
      </UINav>
      {pinned.dialog}
      {blocking.dialog}
      {unblocking.dialog}
      {archiving.dialog}
    </>
  )
}
