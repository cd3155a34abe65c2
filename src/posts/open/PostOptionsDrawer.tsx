import flag from 'ionicons/svg/flag-outline.svg?raw'
import share from 'ionicons/svg/share-social-outline.svg?raw'
import trash from 'ionicons/svg/trash-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'

interface Props {
  isOpen: boolean
  close: () => void
  /** The post is the person's own. */
  isCreator: boolean
  /** Missing for a post that is not for everyone. */
  handleShare?: () => void
  handleDeletePost: () => void
  handleReportPost: () => void
}

/** What can be done about a post. It stays open beneath what asks for more, so that people can come back to it. */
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
