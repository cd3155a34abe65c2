import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIImage } from '@/ui/images/UIImage'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import styles from './ExperienceMediaShareAttachmentPreview.module.css'

interface Props {
  /** Missing while the photo can't be shown. */
  url: string | undefined
  /** Whether there is no photo that could be sent. */
  isMissing: boolean
  hasFailed: boolean
  retry: () => void
}

/** The photo that will be sent, or what has become of it. */
export function ExperienceMediaShareAttachmentPreview({ url, isMissing, hasFailed, retry }: Props) {
  const { t } = useTranslation()
  const renderNote = () => (
    <UIText variant="body2" color="medium">
      {t(isMissing ? 'SOMETHING_WENT_WRONG' : 'ERROR_UPLOADING_POST')}
    </UIText>
  )
  return (
    <div className={styles.preview} role="status">
      {url ? (
        <UIImage src={url} alt={t('PHOTO')} loading="lazy" className={styles.picture} />
      ) : isMissing || hasFailed ? (
        renderNote()
      ) : (
        <UISpinner />
      )}
      {!url && hasFailed && (
        <UIButton color="secondary" size="small" onClick={retry}>
          {t('RETRY')}
        </UIButton>
      )}
    </div>
  )
}
