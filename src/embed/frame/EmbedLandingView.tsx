import { Welcome } from '@/accounts/landing/Welcome'
import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { PrimaryBlockButton } from '@/ui/actions/PrimaryBlockButton'
import { classNames } from '@/ui/classNames'
import { EDITION_LOGO_SVG } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './EmbedLandingView.module.css'

/** The landing page inside a game, for a player without a session. Only the game can sign them in. */
export function EmbedLandingView() {
  const { t } = useTranslation()
  return (
    <main className={classNames('start-page', styles.page)}>
      <Welcome />
      <div className={styles.entry}>
        <UIText weight="bold" color="dark">
          {t('THE_FIRE_NEEDS_TO_BE_RELIT')}
        </UIText>
        <UISpacer h={12} />
        <PrimaryBlockButton text={t('BACK_TO_GAME')} onClick={() => AppInterop.logout()} />
      </div>
      <UIImage src={EDITION_LOGO_SVG} alt="Logo" className={styles.edition} width={70} height={60} />
    </main>
  )
}
