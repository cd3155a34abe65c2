import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UILink } from '@/ui/links/UILink'
import { prefersReducedMotion } from '@/ui/motion/motion'
import { UIText } from '@/ui/text/UIText'
import { AccountSetupIdError } from './AccountSetupIdError'
import styles from './AccountSetupIdErrorText.module.css'

const RULES = [
  'ORVENDA_ID_NAMING_LENGTH',
  'ORVENDA_ID_NO_SPECIAL_CHARACTERS',
  'ORVENDA_ID_NO_SPACES',
] as const

/** Scrolls to the error, which may be below the edge of the screen or behind the phone's keyboard. */
const bringIntoView = (element: HTMLElement | null): void =>
  element?.scrollIntoView({ behavior: prefersReducedMotion() ? 'instant' : 'smooth', block: 'nearest' })

/** Says why an id was refused, and what the rules are. */
export function AccountSetupIdErrorText({ error }: { error: AccountSetupIdError }) {
  const { t } = useTranslation()
  const isInvalid = error === AccountSetupIdError.INVALID
  return (
    <div ref={bringIntoView} role="alert" className={styles.error}>
      <UIText variant="subtitle1" weight="bold">
        {t(isInvalid ? 'ORVENDA_ID_NAMING_REQUIREMENTS' : 'ORVENDA_ID_ALREADY_EXISTS')}
      </UIText>
      {isInvalid && (
        <ul className={styles.rules}>
          {RULES.map((rule) => (
            <li key={rule}>
              <UIText variant="subtitle1">{t(rule)}</UIText>
            </li>
          ))}
          <li>
            <UIText variant="subtitle1">
              <Trans
                i18nKey="ORVENDA_ID_ABIDE_BY"
                components={{
                  LINK: <UILink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} className={styles.link} />,
                }}
              />
            </UIText>
          </li>
        </ul>
      )}
    </div>
  )
}
