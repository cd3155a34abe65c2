import egg from 'ionicons/svg/egg.svg?raw'
import exit from 'ionicons/svg/exit-outline.svg?raw'
import help from 'ionicons/svg/help-circle-outline.svg?raw'
import people from 'ionicons/svg/people-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'

interface Props extends DialogControls {
  onClickViewAllPlayersInChat: () => void
  /** "View all players in chat", unless something else fits better. */
  viewAllPlayersOptionLabel?: string
  onClickLeaveChat: () => void
  /** Offered only in the chat of a raid's lobby. */
  onClickViewRaidDetails?: () => void
  onClickNeedRaidMatchmakingHelp?: () => void
  onClickHowToInviteTrainers?: () => void
}

/** What people can do in the chat of a place or of a raid's lobby, besides talking. */
export function EphemeralChatOptionsDrawer({
  onClickViewAllPlayersInChat,
  viewAllPlayersOptionLabel,
  onClickLeaveChat,
  onClickViewRaidDetails,
  onClickNeedRaidMatchmakingHelp,
  onClickHowToInviteTrainers,
  ...controls
}: Props) {
  const { t } = useTranslation()
  const renderOption = (icon: string, label: string, choose: (() => void) | undefined) =>
    choose && (
      <ActionSheetItem
        icon={icon}
        onClick={() => {
          choose()
          controls.close()
        }}
      >
        {label}
      </ActionSheetItem>
    )
  return (
    <ActionSheet {...controls} title={t('MORE_OPTIONS')}>
      {renderOption(egg, t('VIEW_RAID_DETAILS'), onClickViewRaidDetails)}
      {renderOption(
        people,
        viewAllPlayersOptionLabel ?? t('VIEW_ALL_PLAYERS_IN_CHAT'),
        onClickViewAllPlayersInChat,
      )}
      {renderOption(help, t('I_NEED_HELP'), onClickNeedRaidMatchmakingHelp)}
      {renderOption(help, t('HOW_TO_INVITE_TRAINERS'), onClickHowToInviteTrainers)}
      {renderOption(exit, t('LEAVE_CHAT'), onClickLeaveChat)}
    </ActionSheet>
  )
}
