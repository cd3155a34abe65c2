import { useTranslation } from 'react-i18next'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { capitalizeWords } from '@/core/text/capitalize'
import { EDITION_LOGO_SVG } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UILink } from '@/ui/links/UILink'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './LandingPage.module.css'

/** What everybody sees who is not signed in. */
export function LandingPage() {
  const { t } = useTranslation()
  return (
    <main className={styles.page}>
      <header className={styles.welcome}>
        <h1>
          <UIText variant="h1" weight="extraBold" color="dark">
            {t('QUILLMAR')}
          </UIText>
        </h1>
        <UISpacer h={16} />
        <UIText variant="h3" weight="medium" color="dark">
          {t('CONNECT_WITH_FRIENDS_EXPLORE_THE_WORLD')}
        </UIText>
      </header>
      <footer className={styles.footer}>
        <p className={styles.help}>
          <UIText variant="h4" weight="medium" color="white">
            {t('NEED_HELP')}
          </UIText>
          <UILink href={EXTERNAL_LINKS.HELP_CENTER_URL} className={styles.support}>
            <UIText variant="h4" weight="medium" color="white">
              {capitalizeWords(t('GET_SUPPORT'))}
            </UIText>
          </UILink>
        </p>
        <UIImage src={EDITION_LOGO_SVG} alt="Logo" className={styles.edition} width={70} height={60} />
      </footer>
    </main>
  )
}
