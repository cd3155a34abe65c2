import { useTranslation } from '@/core/i18n/useTranslation'
import { buildAppOpenDeepLink } from '@/core/navigation/deep-links/buildAppOpenDeepLink'
import { UIButton } from '@/ui/buttons/UIButton'
import { QUILLMAR_SQUARE_BADGE_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './PublicMobileHeader.module.css'

/** On a phone, the app is a tap away. */
export function PublicMobileHeader() {
  const { t } = useTranslation()
  return (
    <header className={styles.bar}>
      <UIImage src={QUILLMAR_SQUARE_BADGE_IMAGE} className={styles.logo} />
      <div className={styles.words}>
        <UIText weight="semiBold">{t('ORVENDA_QUILLMAR')}</UIText>
        <UIText variant="body2" color="medium">
          {t('OPEN_IN_THE_QUILLMAR_APP')}
        </UIText>
      </div>
      <UIButton
        href={buildAppOpenDeepLink()}
        target="_blank"
        rel="noopener noreferrer"
        size="small"
        className={styles.open}
      >
        {t('OPEN')}
      </UIButton>
    </header>
  )
}
