import type { TextKey } from '@/core/i18n/TextKey'
import { Trans } from '@/core/i18n/Trans'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UILink } from '../links/UILink'
import { UIText } from '../text/UIText'
import styles from './ContentHint.module.css'

interface Props {
  text: TextKey
  /** The values for the text's placeholders. */
  values?: Record<string, unknown>
}

/** Says below a field what is wrong with it. The text can link to the rules. */
export const ContentHint = ({ text, values }: Props) => (
  <div role="alert" className={styles.hint}>
    <UIText variant="h5" weight="medium" color="danger">
      <Trans
        i18nKey={text}
        values={values}
        components={{
          GUIDELINES: <UILink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} className={styles.link} />,
          SUPPORT: <UILink href={EXTERNAL_LINKS.SUPPORT_URL} className={styles.link} />,
        }}
      />
    </UIText>
  </div>
)
