import { useTranslation } from '../i18n/useTranslation'
import { type GraphQLError, getDisplayMessage, SORRY_SOMETHING_WENT_WRONG } from './graphQLErrors'

/** Returns a function that says why something failed, in the backend's own words if they are written for people. */
export function useRefusalText(): (error: GraphQLError) => string {
  const { t } = useTranslation()
  return (error) => {
    const message = getDisplayMessage(error)
    return message === SORRY_SOMETHING_WENT_WRONG ? t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN') : message
  }
}
