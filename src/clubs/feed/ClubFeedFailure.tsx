import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'

/** Shown in place of the meetups if the group does not exist, or not for this person. */
export const ClubFeedFailure = () => (
  <ErrorPanel errorMessage={useTranslation().t('SORRY_COULD_NOT_LOAD_GROUP')} />
)
