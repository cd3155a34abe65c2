import { useTranslation } from '@/core/i18n/useTranslation'
import { UIMenuGroup } from '@/ui/menus/UIMenuGroup'
import { UIMenuItem } from '@/ui/menus/UIMenuItem'
import { useUINav } from '@/ui/slides/UINavContext'
import styles from './InviteToGroupRow.module.css'

/** The id of the dialog's slide with the person's groups. */
export const INVITE_TO_GROUP = 'INVITE_TO_GROUP'

/** Leads to the groups to which the person can invite somebody. */
export function InviteToGroupRow() {
  const { t } = useTranslation()
  const { showSlide } = useUINav()
  return (
    <div className={styles.groups}>
      <UIMenuGroup label={t('GROUPS')}>
        <UIMenuItem name={t('INVITE_TO_GROUP')} onClick={() => showSlide(INVITE_TO_GROUP)} />
      </UIMenuGroup>
    </div>
  )
}
