import type { ReactNode } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { UIDialogPane } from '@/ui/pages/UIDialogPane'
import { UIPane } from '@/ui/pages/UIPane'
import { UINav } from '@/ui/slides/UINav'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavPane } from '@/ui/slides/UINavPane'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { TestIds } from '@/ui/test-ids'
import { QuillmarChatPinnedMessages } from '../../core/pinned/QuillmarChatPinnedMessages'
import styles from './ConversationSettings.module.css'
import { MuteToggle } from './MuteToggle'

interface Menu {
  /** The row that leads to the pinned messages. */
  pinnedRow: ReactNode
  /** The row that leads to the switch that mutes the conversation. */
  muteRow: ReactNode
  showSlide: (slideId: string) => void
}

/** What the settings of every conversation get from the pane around them. */
export interface SettingsControls {
  close: () => void
  /** Shows a message of the conversation by its server id. */
  jumpToMessage: (chatv2MessageId: string) => void
  /** Called after the conversation has left the person's list. */
  updateAndRouteToDMList?: () => void
}

interface Props extends Omit<SettingsControls, 'updateAndRouteToDMList'> {
  channelId: string
  title: string
  /** The name that the switch for muting the conversation uses, if the conversation has one. */
  name: string
  isMuted: boolean
  /** The heading above the switch. By default, it is the name of its row. */
  muteTitle?: string
  picture: ReactNode
  renderHeaderEnd?: () => ReactNode
  /** Further pages that the menu leads to, each a `UINavSlide`. */
  slides?: ReactNode
  /** Draws the `UIMenuGroup`, with the rows of every conversation in their places. */
  children: (menu: Menu) => ReactNode
}

/** The frame of a conversation's settings, with what all conversations have in common. */
export function ConversationSettings({
  channelId,
  title,
  name,
  isMuted,
  muteTitle,
  picture,
  renderHeaderEnd,
  close,
  jumpToMessage,
  slides,
  children,
}: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const muteText = t(isMuted ? 'UNMUTE_CONVERSATION' : 'MUTE_CONVERSATION')

  const pinned = useDialog((_, controls) => (
    <UIDialogPane {...controls} headerText={t('PINNED_MESSAGES')} scrollable>
      <QuillmarChatPinnedMessages
        channelId={channelId}
        jumpToMessage={(messageId) => {
          controls.close()
          close()
          jumpToMessage(messageId)
        }}
      />
    </UIDialogPane>
  ))

  return (
    <>
      <UINav
        enableSwipebackOnSlides
        enableHardwareBack
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.messages.channel['root|settings']}
      >
        <UINavSlides>
          {slides}
          <UINavSlide slideId="MUTE_CONVERSATION">
            {({ hideLastSlide }) => (
              <UINavPane title={muteTitle || muteText} onClickBack={hideLastSlide}>
                <MuteToggle
                  channelId={channelId}
                  title={name ? t('MUTE_GROUP', { groupName: name }) : t('MUTE_CONVERSATION')}
                  isMuted={isMuted}
                />
              </UINavPane>
            )}
          </UINavSlide>
        </UINavSlides>
        <UINavOutlet>
          {({ showSlide }) => (
            <UIPane title={title} onClickBack={close} renderHeaderEnd={renderHeaderEnd}>
              <div className={styles.menu}>
                <div className={styles.picture}>{picture}</div>
                {children({
                  pinnedRow: hasFeatureFlag(FeatureFlag.PINNING_MESSAGES_ENABLED) && (
                    <UIMenuItem
                      name={t('VIEW_PINNED_MESSAGES')}
                      dataTestId={TestIds.ViewPinnedMsgMenuId}
                      onClick={() => pinned.open()}
                    />
                  ),
                  muteRow: (
                    <UIMenuItem
                      name={muteText}
                      dataTestId={TestIds.MuteConversationMenuId}
                      onClick={() => showSlide('MUTE_CONVERSATION')}
                    />
                  ),
                  showSlide,
                })}
              </div>
            </UIPane>
          )}
        </UINavOutlet>
      </UINav>
      {pinned.dialog}
    </>
  )
}
