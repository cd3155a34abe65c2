import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import type { TextKey } from '@/core/i18n/TextKey'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UILink } from '@/ui/links/UILink'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './ResetAccountData.module.css'

const RULES = [
  'ORVENDA_ID_NAMING_LENGTH',
  'ORVENDA_ID_NO_SPECIAL_CHARACTERS',
  'ORVENDA_ID_NO_SPACES',
] as const

const GUIDELINES = {
  LINK: <UILink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} className={styles.link} />,
}

function NamingRules() {
  const { t } = useTranslation()
  return (
    <>
      <UIText variant="subtitle1" weight="bold" color="danger">
        {t('ORVENDA_ID_NAMING_REQUIREMENTS')}
      </UIText>
      <UISpacer h={4} />
      <ul className={styles.rules}>
        {RULES.map((rule) => (
          <li key={rule}>
            <UIText variant="subtitle1" weight="medium">
              {t(rule)}
            </UIText>
          </li>
        ))}
        <li>
          <UIText variant="h4" weight="medium">
            <Trans i18nKey="RESET_UPDATE_ORVENDA_ID_ABIDE_BY" components={GUIDELINES} />
          </UIText>
        </li>
      </ul>
    </>
  )
}

const getTextKey = (code: number): TextKey => {
  if (code === GraphQLErrorCode.ORVENDA_ID_UNAVAILABLE) return 'ERROR_EDIT_ORVENDA_ID_UNAVAILABLE'
  if (code === GraphQLErrorCode.ORVENDA_ID_INAPPROPRIATE_1014) return 'ERROR_EDIT_INAPPROPRIATE_NAME'
  return 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'
}

/** Says what is wrong with a name, given one of `GraphQLErrorCode`. */
export function AccountResetIdErrorText({ error }: { error: number }) {
  switch (error) {
    case GraphQLErrorCode.ORVENDA_ID_INVALID_1010:
    case GraphQLErrorCode.ORVENDA_ID_INVALID_1012:
    case GraphQLErrorCode.ORVENDA_ID_INVALID_1013:
    case GraphQLErrorCode.INVALID_USERNAME:
      return <NamingRules />
  }
  return (
    <UIText variant="subtitle1" weight="bold" color="danger">
      <Trans i18nKey={getTextKey(error)} components={GUIDELINES} />
    </UIText>
  )
}
