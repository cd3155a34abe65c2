import { withHelpCenterLanguage } from '@/core/i18n/outsideLinks'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { toCapitals } from '@/core/text/toCapitals'
import { UILink } from '@/ui/links/UILink'
import { UIText } from '@/ui/text/UIText'
import styles from './LoginFooterLinks.module.css'

/** Links to privacy and help, at the foot of the dialogs that lead to the app. */
export function LoginFooterLinks() {
  const { t } = useTranslation()
  return (
    <div className={styles.links}>
      <UILink href={withHelpCenterLanguage(EXTERNAL_LINKS.PRIVACY_POLICY_URL)}>
        <UIText variant="body2" color="medium">
          {toCapitals(t('PRIVACY'))}
        </UIText>
      </UILink>
      <UILink href={EXTERNAL_LINKS.HELP_CENTER_URL}>
        <UIText variant="body2" color="medium">
          {t('HELP')}
        </UIText>
      </UILink>
    </div>
  )
}
