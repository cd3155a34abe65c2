import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UIButton } from '@/ui/buttons/UIButton'
import { QUILLMAR_SQUARE_BADGE_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UILink } from '@/ui/links/UILink'
import { UIText } from '@/ui/text/UIText'
import styles from './PublicDesktopHeader.module.css'

interface Props {
  openQRCodeDownloadDialog: () => void
}

export function PublicDesktopHeader({ openQRCodeDownloadDialog }: Props) {
  const { t } = useTranslation()
  return (
    <header className={styles.bar}>
      <UILink href={EXTERNAL_LINKS.QUILLMAR_WEB_SITE_URL} className={styles.logo}>
        <UIImage src={QUILLMAR_SQUARE_BADGE_IMAGE} className={styles.badge} />
        <UIText variant="headline" weight="extraBold">
          {t('QUILLMAR')}
        </UIText>
      </UILink>
      <nav className={styles.links}>
        <UILink href={EXTERNAL_LINKS.QUILLMAR_WEB_SITE_URL}>
          <UIText weight="bold">{t('HOME')}</UIText>
        </UILink>
        <UILink href={EXTERNAL_LINKS.HELP_CENTER_URL}>
          <UIText weight="bold">{t('SUPPORT')}</UIText>
        </UILink>
        <UIButton color="white" onClick={() => openQRCodeDownloadDialog()}>
          {t('DOWNLOAD')}
        </UIButton>
      </nav>
    </header>
  )
}
