import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'

/** Stands in place of the meetups of a group that does not exist, or not for this person. */
export const ClubFeedFailure = () => (
  <ErrorPanel errorMessage={useTranslation().t('SORRY_COULD_NOT_LOAD_GROUP')} />
)
