import type { TextKey } from '@/core/i18n/TextKey'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { classNames } from '../classNames'
import { UILink } from '../links/UILink'
import { UIText } from '../text/UIText'
import { NamingRequirement } from './NamingRequirement'
import styles from './NamingRequirements.module.css'

const MIN_NAME_LENGTH = 3
const MAX_NAME_LENGTH = 15

const NAMING_REQUIREMENT_KEYS: Record<NamingRequirement, TextKey> = {
  CHARACTER_LENGTH: 'NAMING_REQUIREMENTS_CHARACTER_LENGTH',
  SPACES: 'NAMING_REQUIREMENTS_NO_SPACES',
  SPECIAL_CHARACTERS: 'NAMING_REQUIREMENTS_NO_SPECIAL_CHARACTERS',
  ABIDE_BY_GUIDELINES: 'GUIDELINES_ABIDE_BY',
}

interface Props {
  /** 15 by default. */
  maxCharacters?: number
  /** 3 by default. */
  minCharacers?: number
  /** Listed between the rules about length and guidelines, which always show. */
  additionalNamingRequirements?: readonly NamingRequirement[]
  className?: string
}

/** The rules for a name, to show below its field when the backend has refused one. */
export function NamingRequirements({
  maxCharacters,
  minCharacers,
  additionalNamingRequirements = [],
  className,
}: Props) {
  const { t } = useTranslation()
  const lengths = { min: minCharacers || MIN_NAME_LENGTH, max: maxCharacters || MAX_NAME_LENGTH }
  const requirements = new Set([
    NamingRequirement.CHARACTER_LENGTH,
    ...additionalNamingRequirements,
    NamingRequirement.GUIDELINES,
  ])

  return (
    <div className={classNames(styles.root, className)}>
      <UIText variant="h5" color="danger" weight="bold">
        {t('NAMING_REQUIREMENTS')}
      </UIText>
      <ul className={styles.list}>
        {[...requirements].map((requirement) => {
          const key = NAMING_REQUIREMENT_KEYS[requirement]
          const isAboutGuidelines = requirement === NamingRequirement.GUIDELINES
          return (
            key && (
              <li key={requirement}>
                <UIText variant="h5" color="danger" weight={isAboutGuidelines ? 'regular' : 'medium'}>
                  {isAboutGuidelines ? (
                    <Trans
                      i18nKey={key}
                      components={{
                        LINK: <UILink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} className={styles.link} />,
                        SUPPORT: <UILink href={EXTERNAL_LINKS.SUPPORT_URL} className={styles.link} />,
                      }}
                    />
                  ) : (
                    t(key, lengths)
                  )}
                </UIText>
              </li>
            )
          )
        })}
      </ul>
    </div>
  )
}
