import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import styles from './NothingHere.module.css'

/** Without this, people could take an empty map for one that is still loading. */
export function NothingHere({ isShown }: { isShown: boolean }) {
  const { t } = useTranslation()
  return (
    <div role="status" className={styles.notice}>
      {isShown && (
        <UIText variant="bodyMd" color="dark">
          {t('NOTHING_ON_THIS_MAP')}
        </UIText>
      )}
    </div>
  )
}
