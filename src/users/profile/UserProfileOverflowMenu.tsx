import ban from 'ionicons/svg/ban.svg?raw'
import close from 'ionicons/svg/close.svg?raw'
import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import flag from 'ionicons/svg/flag-outline.svg?raw'
import personRemove from 'ionicons/svg/person-remove.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import type { ReportContext } from '@/ui/people/ReportContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { TestIds } from '@/ui/test-ids'
import BlockUserDialog from '../blocked/BlockUserDialog'
import { useUnblockUser } from '../blocked/useUnblockUser'
import RemoveFriendDialog from '../friends/RemoveFriendDialog'
import { type ReportableUser, useReportUser } from '../report/useReportUser'
import styles from './UserProfileOverflowMenu.module.css'

interface Props {
  user: ReportableUser & { readonly isBlocked: boolean; readonly isMyFriend: boolean }
  reportContext?: ReportContext
}

/** Less common actions for a profile, behind a button in the corner. */
export function UserProfileOverflowMenu({ user, reportContext }: Props) {
  const { t } = useTranslation()
  const { id, isBlocked, isMyFriend } = user
  const name = usePersonName()(user)
  const unblockUser = useUnblockUser()
  const reportUser = useReportUser()

  const menu = useDialog((_, controls) => (
    <ActionSheet title={name} {...controls}>
      {isMyFriend && (
        <ActionSheetItem
          icon={personRemove}
          color="danger"
          dataTestId={TestIds.ProfileDrawerRemoveFriendBtnId}
          onClick={removal.open}
        >
          {t('REMOVE_FRIEND')}
        </ActionSheetItem>
      )}
      {isBlocked ? (
        <ActionSheetItem
          icon={ban}
          dataTestId={TestIds.ProfileDrawerUnblockBtnId}
          onClick={() => unblockUser(id).then(controls.close)}
        >
          {t('UNBLOCK')}
        </ActionSheetItem>
      ) : (
        <ActionSheetItem
          icon={ban}
          color="danger"
          dataTestId={TestIds.ProfileDrawerBlockBtnId}
          onClick={blocking.open}
        >
          {t('BLOCK')}
        </ActionSheetItem>
      )}
      <ActionSheetItem
        icon={flag}
        dataTestId={TestIds.ProfileDrawerReportUserBtnId}
        onClick={() => reportUser(user, reportContext)}
      >
        {t('REPORT')}
      </ActionSheetItem>
      <ActionSheetItem
        icon={close}
        color="medium"
        dataTestId={TestIds.ProfileDrawerCancelBtnId}
        onClick={controls.close}
      >
        {t('CANCEL')}
      </ActionSheetItem>
    </ActionSheet>
  ))
  const removal = useDialog((_, { close, ...controls }) => (
    <RemoveFriendDialog
      {...controls}
      userId={id}
      username={name}
      onClose={close}
      onRemoveFriend={menu.close}
    />
  ))
  const blocking = useDialog((_, { close, ...controls }) => (
    <BlockUserDialog
      {...controls}
      userId={id}
      displayName={name}
      onClose={close}
      onBlock={() => {
        close()
        menu.close()
      }}
    />
  ))
  return (
    <>
      <HeaderEnd>
        <UIIconButton
          icon={ellipsis}
          size={24}
          color="dark"
          aria-label={t('MORE_OPTIONS')}
          className={styles.button}
          dataTestId={TestIds.UserProfileEllipsesId}
          onClick={() => menu.open()}
        />
      </HeaderEnd>
      {menu.dialog}
      {removal.dialog}
      {blocking.dialog}
    </>
  )
}
