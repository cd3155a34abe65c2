import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import { MessageAction } from '../../row/MessageAction'
import styles from './EditorFailure.module.css'

/** Says that the editor could not be loaded. What has been typed stays in the plain field. */
export function EditorFailure({ retry }: { retry: () => void }) {
  const { t } = useTranslation()
  return (
    <div role="alert" className={styles.failure}>
      <UIText variant="subtitle2" color="medium">
        {t('SORRY_SOMETHING_WENT_WRONG')}
      </UIText>
      <MessageAction onClick={retry}>{t('RETRY')}</MessageAction>
    </div>
  )
}
