import { SORRY_SOMETHING_WENT_WRONG } from '@/core/graphql/graphQLErrors'
import { t } from '@/core/i18n/useTranslation'

/** Translates the apology for a response without a reason. Offline, a text that says so replaces general apologies. */
export function explainFailure(text: string): string {
  const apology = t('SORRY_SOMETHING_WENT_WRONG')
  const known = text === SORRY_SOMETHING_WENT_WRONG ? apology : text
  const isGeneral = known === apology || known === t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')
  return isGeneral && !navigator.onLine ? t('OFFLINE') : known
}
