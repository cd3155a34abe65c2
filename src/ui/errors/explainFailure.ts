import { SORRY_SOMETHING_WENT_WRONG } from '@/core/graphql/graphQLErrors'
import { t } from '@/core/i18n/useTranslation'

/** Without a network, a general apology says so instead. The one that comes for a response without a reason is translated. */
export function explainFailure(text: string): string {
  const apology = t('SORRY_SOMETHING_WENT_WRONG')
  const known = text === SORRY_SOMETHING_WENT_WRONG ? apology : text
  const isGeneral = known === apology || known === t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')
  return isGeneral && !navigator.onLine ? t('OFFLINE') : known
}
