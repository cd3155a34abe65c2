import type { TextKey } from '@/core/i18n/TextKey'
import { Trans } from '@/core/i18n/Trans'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UILink } from '@/ui/links/UILink'
import { UIText } from '@/ui/text/UIText'
import styles from './ContentHint.module.css'

interface Props {
  text: TextKey
  /** What is filled in there. */
  values?: Record<string, unknown>
}

/** Below a field that the backend has refused: why, and where the rules stand. */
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
