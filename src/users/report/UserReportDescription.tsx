import { Trans } from '@/core/i18n/Trans'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UILink } from '@/ui/links/UILink'
import { UIText } from '@/ui/text/UIText'
import styles from './UserReportDescription.module.css'

/** Says what a report about a person is for. */
export const UserReportDescription = () => (
  <UIText variant="h4" weight="medium" color="dark">
    <Trans
      i18nKey="REPORT_USER_DESCRIPTION"
      components={{ LINK: <UILink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} className={styles.link} /> }}
    />
  </UIText>
)
