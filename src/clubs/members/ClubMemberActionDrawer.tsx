import ban from 'ionicons/svg/ban.svg?raw'
import chatbubbles from 'ionicons/svg/chatbubbles.svg?raw'
import close from 'ionicons/svg/close.svg?raw'
import person from 'ionicons/svg/person.svg?raw'
import shield from 'ionicons/svg/shield-half.svg?raw'
import type { ClubMembers_me$data } from '@/__generated__/ClubMembers_me.graphql'
import type { ClubModerationControl_club$key } from '@/__generated__/ClubModerationControl_club.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { CrownIcon } from '@/ui/icons/CrownIcon'
import { PersonClockIcon } from '@/ui/icons/PersonClockIcon'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { ReportContext } from '@/ui/people/ReportContext'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { useClubModerationControl } from '../moderation/useClubModerationControl'
import { ClubPermission } from '../roles/ClubPermission'
import { useClubPermissions } from '../roles/ClubPermissionsContext'
import { isClubAdmin, isClubChatModerator, outranksInClub } from '../roles/clubRoles'
import type { ListedMember } from './ClubMemberGroups'

interface Props extends DialogControls {
  me: ClubMembers_me$data
  club: ClubModerationControl_club$key
  member: ListedMember
}

/** What the current user can do with a member. */
export function ClubMemberActionDrawer({ me, club, member, ...controls }: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { hasPermission } = useClubPermissions()
  const { viewUser } = useUserProfileDialog()
  const { dialog, ...moderation } = useClubModerationControl(club)
  const { id, badges, clubRank } = member
  const displayName = usePersonName()(member)
  const { isSuperAdmin } = me
  const outranks = isSuperAdmin || (clubRank !== undefined && outranksInClub(me, { clubRank }))
  const canMakeAdmin = hasPermission(ClubPermission.MANAGE_ROLES) && outranks
  const isAdmin = isClubAdmin(member)
  const isChatModerator = isClubChatModerator(member)
  const act = (prompt: typeof moderation.promptBanUser) => () =>
    prompt({ id, displayName, badges }, controls.close)

  return (
    <ActionSheet
      {...controls}
      title={displayName}
      hardwareBackPriority={
        HARDWARE_BACK_PRIORITIES.appRoot.pages.clubs['headerPane|nav|club-member-action-dialog']
      }
    >
      <ActionSheetItem
        icon={person}
        onClick={() => {
          viewUser(id, ReportContext.CLUB_MEMBERS)
          controls.close()
        }}
      >
        {t('VIEW_PROFILE')}
      </ActionSheetItem>
      {canMakeAdmin && (
        <ActionSheetItem
          icon={shield}
          color={isAdmin ? 'danger' : 'dark'}
          onClick={act(isAdmin ? moderation.promptRemoveAdmin : moderation.promptMakeAdmin)}
        >
          {t(isAdmin ? 'REMOVE_AS_ADMIN' : 'MAKE_ADMIN')}
        </ActionSheetItem>
      )}
      {canMakeAdmin && hasFeatureFlag(FeatureFlag.ENABLE_CHAT_MODERATOR) && (
        <ActionSheetItem
          icon={chatbubbles}
          color={isChatModerator ? 'danger' : 'dark'}
          onClick={act(
            isChatModerator ? moderation.promptRemoveChatModerator : moderation.promptMakeChatModerator,
          )}
        >
          {t(isChatModerator ? 'REMOVE_AS_CHAT_MODERATOR' : 'MAKE_CHAT_MODERATOR')}
        </ActionSheetItem>
      )}
      {hasPermission(ClubPermission.TRANSFER_OWNERSHIP) && (
        <ActionSheetItem icon={<CrownIcon />} onClick={act(moderation.promptTransferOwnership)}>
          {t('TRANSFER_OWNERSHIP')}
        </ActionSheetItem>
      )}
      {hasPermission(ClubPermission.MANAGE_BANS) && outranks && (
        <ActionSheetItem icon={ban} color="danger" onClick={act(moderation.promptBanUser)}>
          {t('BAN_FROM_GROUP')}
        </ActionSheetItem>
      )}
      {isSuperAdmin && (
        <ActionSheetItem icon={<PersonClockIcon />} onClick={act(moderation.promptSuspendUser)}>
          {t('SUSPEND_FROM_QUILLMAR')}
        </ActionSheetItem>
      )}
      <ActionSheetItem icon={close} color="medium" onClick={controls.close}>
        {t('CANCEL')}
      </ActionSheetItem>
      {dialog}
    </ActionSheet>
  )
}
