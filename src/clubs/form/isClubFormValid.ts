import type { ClubFormState } from './ClubFormState'
import { validateClubName } from './validateClubName'

/** Whether the form is complete. */
export const isClubFormValid = ({ clubName, clubLocation, clubGameAssociation }: ClubFormState): boolean =>
  validateClubName(clubName).isValid && clubLocation !== undefined && clubGameAssociation !== undefined
