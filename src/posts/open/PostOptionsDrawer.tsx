import flag from 'ionicons/svg/flag-outline.svg?raw'
import share from 'ionicons/svg/share-social-outline.svg?raw'
import trash from 'ionicons/svg/trash-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'

interface Props {
  isOpen: boolean
  close: () => void
  /** Whether the post is the person's own. */
  isCreator: boolean
  /** Undefined for a post that is not for everyone. */
  handleShare?: () => void
  handleDeletePost: () => void
  handleReportPost: () => void
}

/** What people can do with a post. It stays open beneath any dialog it leads to, so that they can come back. */
export function PostOptionsDrawer({
  isOpen,
  close,
  isCreator,
  handleShare,
  handleDeletePost,
  handleReportPost,
}: Props) {
  const { t } = useTranslation()
  return (
    <ActionSheet title={t('MORE_OPTIONS')} isOpen={isOpen} close={close}>
      {handleShare && (
        <ActionSheetItem icon={share} onClick={handleShare}>
          {t('SHARE')}
        </ActionSheetItem>
      )}
      {isCreator ? (
        <ActionSheetItem icon={trash} color="danger" onClick={handleDeletePost}>
          {t('DELETE_POST')}
        </ActionSheetItem>
      ) : (
        <ActionSheetItem icon={flag} onClick={handleReportPost}>
          {t('REPORT_POST')}
        </ActionSheetItem>
      )}
    </ActionSheet>
  )
}
