import chevronDown from 'ionicons/svg/chevron-down.svg?raw'
import lock from 'ionicons/svg/lock-closed.svg?raw'
import { type ReactNode, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { BadgeStarIcon } from '@/ui/icons/BadgeStarIcon'
import { TwoPeopleIcon } from '@/ui/icons/TwoPeopleIcon'
import { FieldLabel } from '@/ui/inputs/FieldLabel'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { DrawerRow } from '@/ui/pickers/DrawerRow'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { CommentsPermission } from './CommentsPermission'
import styles from './CommentsPermissionSelector.module.css'

interface Props {
  selectedCommentsPermission: string
  selectCommentsPermissionOption: (permission: CommentsPermission) => void
  /** Renders a different label above the field. */
  renderLabel?: () => ReactNode
  rootClassname?: string
  inputRootClassname?: string
  drawerRootClassname?: string
}

function renderIcon(permission: CommentsPermission): ReactNode {
  if (permission === CommentsPermission.NO_ONE) return <UIIcon icon={lock} size={20} color="dark" />
  const Icon = permission === CommentsPermission.ORGANIZERS_ONLY ? BadgeStarIcon : TwoPeopleIcon
  return <Icon width={20} height={20} className={styles.icon} />
}

/** The field in which a host chooses who may comment on the meetup. */
export function CommentsPermissionSelector({
  selectedCommentsPermission,
  selectCommentsPermissionOption,
  renderLabel,
  rootClassname,
  inputRootClassname,
  drawerRootClassname,
}: Props) {
  const { t } = useTranslation()
  const [isDrawerOpen, setIsDrawerOpen] = useState(false)
  const isClosed = selectedCommentsPermission === CommentsPermission.NO_ONE
  const displayName = isClosed
    ? t('COMMENTS_DISABLED')
    : t(selectedCommentsPermission, { defaultValue: t('ALL_INVITED') })
  return (
    <div className={rootClassname}>
      {renderLabel?.() ?? <FieldLabel>{t('MEETUP_COMMENTS')}</FieldLabel>}
      <button
        type="button"
        aria-haspopup="dialog"
        aria-label={`${t('MEETUP_COMMENTS')}, ${displayName}`}
        className={classNames(styles.field, inputRootClassname)}
        onClick={() => setIsDrawerOpen(true)}
      >
        <UIText variant="h4" weight="bold" color="dark">
          {displayName}
        </UIText>
        <UIIcon icon={chevronDown} size={16} color="medium" />
      </button>
      <ActionSheet
        title={t('MEETUP_COMMENT_PERMISSIONS_TITLE')}
        isOpen={isDrawerOpen}
        close={() => setIsDrawerOpen(false)}
        rootClassName={drawerRootClassname}
      >
        {Object.values(CommentsPermission).map((permission) => (
          <DrawerRow
            key={permission}
            title={t(permission)}
            renderIcon={() => renderIcon(permission)}
            isSelected={permission === selectedCommentsPermission}
            onClick={() => selectCommentsPermissionOption(permission)}
          />
        ))}
      </ActionSheet>
    </div>
  )
}
