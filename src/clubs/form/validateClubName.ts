import type { TextKey } from '@/core/i18n/TextKey'

const MIN_NAME_LENGTH = 3

/** The backend also refuses names that are too long. */
export const validateClubName = (name: string): { isValid: boolean; error?: TextKey } =>
  name.trim().length < MIN_NAME_LENGTH
    ? { isValid: false, error: 'ERROR_CLUB_NAME_LENGTH' }
    : { isValid: true }
